namespace Ostrel.Util;

/// <summary>What came of a request.</summary>
/// <param name="Status">0 when nobody answered.</param>
/// <param name="Text">What was answered, also by a service that refused.</param>
/// <param name="Error">Why it failed; empty when it didn't.</param>
public sealed record WebAnswer(int Status, string Text, string Error)
{
    public bool IsSuccess => Error.Length == 0;
}
