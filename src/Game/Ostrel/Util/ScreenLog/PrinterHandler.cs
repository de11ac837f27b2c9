using Engine.Lettering;

namespace Ostrel.Util;

/// <summary>A line on the screen. Whoever holds it sets its text.</summary>
public sealed class PrinterHandler(string key)
{
    private string _log = "";

    public string Key => key;

    public string Log
    {
        get => _log;
        set
        {
            if (_log == value) return;
            _log = value;
            Layout = null;
        }
    }

    /// <summary>Its glyphs, once they are set.</summary>
    internal TextLayout? Layout { get; set; }
}
