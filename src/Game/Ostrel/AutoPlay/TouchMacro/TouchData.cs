using System.Globalization;

namespace Ostrel.AutoPlay.TouchMacro;

/// <summary>A recorded touch.</summary>
/// <param name="TouchType">What it did.</param>
/// <param name="Time">Seconds of the game since it started.</param>
/// <param name="Position">In pixels of the game's screen.</param>
public sealed record TouchData(ETouchType TouchType, float Time, TouchData.Place Position)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"[{TouchType}]:{Time}:{Position}");

    public readonly record struct Place(float X, float Y)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({X:F2}, {Y:F2})");
    }
}
