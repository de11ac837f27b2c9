using System.Collections;
using System.Globalization;
using Ostrel.Util;

namespace Ostrel.Core.DevTester;

/// <summary>
/// Seconds of play that the makers' database adds up over many runs. Until it has told how many there are, nothing is written: a
/// network that fails for a moment must not take away what was counted before.
/// </summary>
/// <param name="name">For the log.</param>
/// <param name="address">Where it is kept.</param>
internal sealed class PlayTimeCounter(string name, string address)
{
    private long? _before;
    private long _played;

    public IEnumerator Co_Read() => WebUtil.Co_Send(HttpMethod.Get, address, null, answer =>
    {
        if (!answer.IsSuccess) Tell($"Failed to get current {name} playTime: {answer.Error}");
        else if (DevTesterManager.IsNothing(answer.Text)) _before = 0;
        else if (long.TryParse(answer.Text.Trim(), NumberStyles.None, CultureInfo.InvariantCulture, out long seconds)) _before = seconds;
        else Tell($"Failed to parse {name} playTime: {answer.Text}");
        if (_before is not null) Tell($"Current {name} playTime: {_before}");
    });

    /// <summary>Counts them also while they can't be written, and catches up later.</summary>
    public IEnumerator Co_Add(int seconds)
    {
        _played += seconds;
        if (_before is null) yield return Co_Read();
        if (_before is not { } before) yield break;
        long sum = before + _played;
        var text = WebUtil.Json(sum.ToString(CultureInfo.InvariantCulture));
        yield return WebUtil.Co_Send(HttpMethod.Put, address, text, answer => Tell(
            answer.IsSuccess ? $"Updated {name} playTime: {sum}" : $"Failed to update {name} playTime: {answer.Error}"));
    }

    private static void Tell(string text) => DevTesterManager.Printer.Log("Co_UpdatePlayTime", text);
}
