namespace Engine.Device;

/// <summary>A mail that the player can send from the own mail program.</summary>
public sealed record Mail(string To, string Subject, string Body)
{
    /// <summary>None when nobody can have the address it goes to.</summary>
    internal Uri? ToUri()
    {
        string to = Uri.EscapeDataString(To).Replace("%40", "@");
        return Uri.TryCreate($"mailto:{to}?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}", UriKind.Absolute, out var uri)
            ? uri
            : null;
    }
}
