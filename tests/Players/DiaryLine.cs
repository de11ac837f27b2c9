using System.Globalization;

namespace Players;

/// <summary>One thing that a game wrote down.</summary>
/// <param name="Time">By the player's clock.</param>
/// <param name="Service">Who was told.</param>
/// <param name="Name">What happened.</param>
/// <param name="Values">More about it.</param>
public sealed record DiaryLine(DateTime Time, string Service, string Name, IReadOnlyDictionary<string, string> Values)
{
    public long Number(string key) => long.Parse(Values[key], CultureInfo.InvariantCulture);
}
