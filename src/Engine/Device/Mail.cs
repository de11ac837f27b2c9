namespace Engine.Device;

/// <summary>A mail that the player can send from the own mail program.</summary>
public sealed record Mail(string To, string Subject, string Body)
{
    /// <exception cref="UriFormatException">There is no such address.</exception>
    internal Uri ToUri() =>
        new($"mailto:{Uri.EscapeDataString(To).Replace("%40", "@")}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}");
}
