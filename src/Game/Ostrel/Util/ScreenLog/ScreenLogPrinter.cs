using Engine;
using Engine.UI;
using Ostrel.BuildTools;

namespace Ostrel.Util;

/// <summary>Lines over the game for developers, one for each key.</summary>
public sealed class ScreenLogPrinter : SingletonBase<ScreenLogPrinter>
{
    private readonly List<PrinterHandler> _handlers = [];
    private ScreenLogView? _view;
    private bool _useDebugLogScreen = true;
    private int _fontSize = 25;

    public ScreenLogPrinter() => Init();

    /// <summary>What it writes, from the top down.</summary>
    public IReadOnlyList<PrinterHandler> Handlers => _handlers;

    /// <summary>In pixels.</summary>
    public int FontSize
    {
        get => _fontSize;
        set
        {
            _fontSize = value;
            foreach (var handler in _handlers) handler.Layout = null;
        }
    }

    /// <summary>From one line to the next, as a share of the screen's height.</summary>
    public float SpacingNormal { get; set; } = 0.025f;

    /// <summary>Whether the lines are seen. A build for players shows none until this is switched off and on.</summary>
    public bool UseDebugLogScreen
    {
        get => _useDebugLogScreen;
        set
        {
            if (_useDebugLogScreen == value) return;
            _useDebugLogScreen = value;
            if (value) Show();
            else ObjectUtil.SafeDestroy(_view);
        }
    }

    /// <summary>Shows the lines to developers.</summary>
    public void Init()
    {
        if (BuildSetting.IS_DEV) Show();
    }

    public PrinterHandler GetPrinterHandler(string key)
    {
        if (_handlers.Find(handler => handler.Key == key) is { } found) return found;
        var made = new PrinterHandler(key);
        _handlers.Add(made);
        return made;
    }

    private void Show()
    {
        if (!_useDebugLogScreen || !_view.IsGone()) return;
        var place = new RectTransform();
        var screen = new SceneObject("DISDebugScreenPrinter", place: place);
        screen.KeepAcrossScenes();
        place.Order = int.MaxValue;
        _view = screen.Add<ScreenLogView>();
        _view.Lines = this;
    }
}
