namespace Engine.Device;

/// <summary>What the game knows of the player's computer, and what it may ask of it.</summary>
public sealed class DeviceInfo
{
    private const string IdKey = "device_id";

    private readonly Host _host;
    private readonly IMachine _machine;

    internal DeviceInfo(Host host, IMachine machine) => (_host, _machine) = (host, machine);

    public ELanguage Language => _machine.Language;

    public string Model => _machine.Model;

    public string OperatingSystem => _machine.OperatingSystem;

    /// <summary>In megabytes.</summary>
    public int Memory => _machine.Memory;

    /// <summary>In megahertz; 0 when nobody can tell.</summary>
    public int ProcessorFrequency => _machine.ProcessorFrequency;

    /// <summary>In megabytes; 0 when nobody can tell.</summary>
    public int GraphicsMemory => _machine.GraphicsMemory;

    /// <summary>How fine the screen is.</summary>
    public int DotsPerInch => _machine.DotsPerInch;

    public string Clipboard
    {
        get => _machine.Clipboard;
        set => _machine.Clipboard = value;
    }

    /// <summary>Tells this installation from all others, and stays the same. It says nothing about the computer.</summary>
    public string UniqueId
    {
        get
        {
            var kept = _host.Preferences;
            if (kept.GetText(IdKey) is { Length: > 0 } known) return known;
#pragma warning disable RS0030 // No two installations may share it, so it can't come from a seed.
            string made = Guid.NewGuid().ToString("N");
#pragma warning restore RS0030
            kept.Set(IdKey, made);
            return made;
        }
    }

    /// <summary>Opens a web page. Any other kind of address is refused, wherever it came from.</summary>
    public bool OpenLink(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp))
            return Open(uri);
        _host.Log.Error($"[Engine.Device.OpenLink] \"{address}\" is no web address");
        return false;
    }

    /// <summary>Opens a mail for the player to send.</summary>
    public bool OpenMail(Mail mail)
    {
        if (mail.ToUri() is { } address) return Open(address);
        _host.Log.Error($"[Engine.Device.OpenMail] \"{mail.To}\" is no mail address");
        return false;
    }

    private bool Open(Uri address)
    {
        try
        {
            _machine.Open(address);
            return true;
        }
        catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception or PlatformNotSupportedException)
        {
            _host.Log.Error($"[Engine.Device.Open] {address.Scheme}: {e.Message}");
            return false;
        }
    }
}
