using Ostrel.Util;

namespace Ostrel.Core.ABTestHelper;

/// <summary>Brings up the service that takes the game's events, and would take tests from it.</summary>
public static class CustomEventABTestHelper
{
    private static readonly LogClassPrinter Printer = new("CustomEventABTestHelper", "#5588ff");

    public static bool IsInited => App.Services.CustomEvents.IsInitialized;

    /// <summary>Starts it. It may be ready only later.</summary>
    public static void Init()
    {
        var printer = Printer.GetFuncPrinter(nameof(Init));
        printer.Begin();
        App.Services.CustomEvents.Start();
        printer.End($"result: {IsInited}");
    }

    /// <param name="doneCallback">Told whether any setting changed: none does.</param>
    public static void UpdateRemoveConfig(Action<bool>? doneCallback)
    {
        var printer = Printer.GetFuncPrinter(nameof(UpdateRemoveConfig));
        printer.Begin();
        printer.End("The tests of this service aren't used");
        doneCallback?.Invoke(false);
    }
}
