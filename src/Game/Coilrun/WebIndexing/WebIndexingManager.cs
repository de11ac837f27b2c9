using Ostrel.LaunchOps.Analytics;
using Ostrel.Util;
using Ostrel.WebIndexing;

namespace Coilrun.WebIndexing;

/// <summary>Would ask the player whether his device takes part. It can't, so whoever waits for his answer goes on at once.</summary>
public sealed class WebIndexingManager : SingletonBase<WebIndexingManager>
{
    public static bool IsWebIndexingOptIn => WebIndexingHelper.DeviceStatusEnum == WebIndexingHelper.EDeviceStatus.Agreed;

    public void Show(bool isOpenFromShop, Action? callback) => callback?.Invoke();

    /// <summary>Asks whoever wants to take part, and reports how it stands then.</summary>
    public void ShowAgreeView(Action? done) => Show(isOpenFromShop: false, () => Report(done));

    /// <summary>Ends it for whoever takes part, and reports how it stands then.</summary>
    public void CancelAgree(Action? done) => TryDisagree(() => Report(done));

    public void TryAgree(Action? onDone) => WebIndexingHelper.TryOptIn(_ => onDone?.Invoke());

    public void TryDisagree(Action? onDone) => WebIndexingHelper.TryOptOut(_ => onDone?.Invoke());

    private static void Report(Action? done)
    {
        done?.Invoke();
        AnalyticsHelper.Setting.SendEvent_WebindexingToggleStatus(IsWebIndexingOptIn);
    }
}
