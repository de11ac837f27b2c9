using System.Collections;
using Engine;
using Ostrel.Core;
using Ostrel.Util;
using Services.WebIndexing;

namespace Ostrel.WebIndexing;

/// <summary>
/// The way to the service that would look at the web through the player's device. As long as no device is supported, every
/// answer is no, and comes at once.
/// </summary>
public static class WebIndexingHelper
{
    private static readonly LogClassPrinter Printer = new("WebIndexingHelper", "#7ac7a5");

    public enum EDeviceStatus
    {
        NoSelections = 0,
        Agreed = 1,
        Disagreed = 2,
        NotSupportedDevice = 3,
    }

    /// <summary>The service was started.</summary>
    public static bool IsInited => Current.IsInited;

    public static bool IsSupportedDevice => Service.IsSupported;

    public static EDeviceStatus DeviceStatusEnum => Service switch
    {
        { IsSupported: false } => EDeviceStatus.NotSupportedDevice,
        { HasAgreed: { } hasAgreed } => hasAgreed ? EDeviceStatus.Agreed : EDeviceStatus.Disagreed,
        _ => EDeviceStatus.NoSelections,
    };

    private static IWebIndexing Service => App.Services.WebIndexing;

    private static State Current => Host.Current.Get<State>();

    /// <param name="done">Told whether the service runs.</param>
    public static void TryInit(Action<bool> done)
    {
        if (IsInited) done(true);
        else Reserve(nameof(TryInit), Start, done);
    }

    /// <param name="done">Told whether the player takes part now.</param>
    public static void TryOptIn(Action<bool> done) => Reserve(nameof(TryOptIn), Service.OptIn, done);

    /// <param name="done">Told whether he is out of it now.</param>
    public static void TryOptOut(Action<bool> done) => Reserve(nameof(TryOptOut), Service.OptOut, done);

    public static void NotifyConsentShown() => Service.NotifyConsentShown();

    private static bool Start()
    {
        Service.Start();
        return Current.IsInited = true;
    }

    // The service is called in the next frame. Whoever asks for the same meanwhile is refused.
    private static void Reserve(string name, Func<bool> call, Action<bool> done)
    {
        if (!IsSupportedDevice) Printer.Warning(name, "지원하지 않는 기기 입니다.");
        else if (!Current.Reserved.Contains(name) && App.Coroutine(Co_Call(name, call, done)) is not null) return;
        done(false);
    }

    private static IEnumerator Co_Call(string name, Func<bool> call, Action<bool> done)
    {
        Current.Reserved.Add(name);
        yield return null;
        Current.Reserved.Remove(name);
        done(call());
    }

    private sealed class State
    {
        public bool IsInited { get; set; }

        public HashSet<string> Reserved { get; } = [];
    }
}
