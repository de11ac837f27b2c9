using Engine;
using Engine.UI;
using Ostrel.BuildTools;

namespace Ostrel.Util;

/// <summary>Lines over the game for developers, one for each key.</summary>
public sealed class ScreenLogPrinter : SingletonBase<ScreenLogPrinter>
{
    private readonly List<PrinterHandler> _handlers = [];
    private ScreenLogView? _printer;
    private bool _useDebugLogScreen = true;

    public ScreenLogPrinter()
    {
        if (BuildSetting.IS_DEV) Show();
    }

    /// <summary>Whether the lines are seen. A build for players shows none until this is switched off and on.</summary>
    public bool UseDebugLogScreen
    {
        get => _useDebugLogScreen;
        set
        {
            if (_useDebugLogScreen == value) return;
            _useDebugLogScreen = value;
            if (value) Show();
            else ObjectUtil.SafeDestroy(_printer);
        }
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
        var place = new RectTransform();
        var screen = new SceneObject("DISDebugScreenPrinter", place: place);
        screen.KeepAcrossScenes();
        place.Order = int.MaxValue;
        _printer = screen.Add<ScreenLogView>();
        _printer.Handlers = _handlers;
    }
}
