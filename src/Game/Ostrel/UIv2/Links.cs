namespace Engine;

/// <summary>Opens addresses outside the game. They may come from a server, so only web pages and composed mails pass.</summary>
public sealed class Links
{
    private readonly Action<string>? _open;
    private readonly Log _log;

    internal Links(Action<string>? open, Log log)
    {
        _open = open;
        _log = log;
    }

    public void Open(string address) => Open(address, Uri.UriSchemeHttps, Uri.UriSchemeHttp);

    /// <summary>Opens a "mailto:" that the game itself composed.</summary>
    public void OpenMail(string mail) => Open(mail, Uri.UriSchemeMailto);

    private void Open(string address, params ReadOnlySpan<string> schemes)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !schemes.Contains(uri.Scheme))
            _log.Error($"[Engine.Links.Open] refused \"{address}\"");
        else if (_open is null)
            _log.Info($"[Engine.Links.Open] nothing here opens {uri.AbsoluteUri}");
        else
            _open(uri.AbsoluteUri);
    }
}
