/*
 * Listens to the ad network's reports, passes over formats other than native, and turns clicks and
 * paid revenue into event names for the registered handlers.
 */
using Ostrel.Core;
using Ostrel.Util;
using Services.Ads;

namespace Ostrel.Ads.Native;

/// <summary>Tells whoever registered, by name, what happens to the ads that the game shows by itself.</summary>
public sealed class NativeAdsCallback : SingletonBase<NativeAdsCallback>
{
    private Action<string>? _onNativeEvent;

    /// <summary>
    /// Subscribes as the singleton is created, so reports from before that reach no handler.
    /// </summary>
    public NativeAdsCallback() => App.Services.Ads.Reported += OnReported;

    public void RegisterNativeEvent(Action<string> handler) => _onNativeEvent += handler;

    public void UnregisterNativeEvent(Action<string> handler) => _onNativeEvent -= handler;

    public void OnNativeEvent(string eventName) => _onNativeEvent?.Invoke(eventName);

    private void OnReported(AdReport report)
    {
        if (report.Format != EAdFormat.Native) return;
        if (report.Event == EAdEvent.Clicked) OnNativeEvent("OnAdClicked");
        else if (report.Event == EAdEvent.RevenuePaid) OnNativeEvent("OnAdPaidEvent");
    }
}
