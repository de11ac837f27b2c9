using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.Core.AppUpdateNotify;

/// <summary>Asks the player to get a newer version, or insists on it.</summary>
public static class AppUpdateNotifyManager
{
    private const string VIEW_PREFAB_PATH = "AppUpdateNotify/AppUpdateNotifyPopupView";

    public enum EResult
    {
        Update = 0,
        NotNow = 1,
        FailedToShow = 2,
        AlreadyShowing = 3,
    }

    public static bool IsVisiblePopup => Current.IsVisible;

    private static State Current => Host.Current.Get<State>();

    /// <summary>Whether a device is left alone, as the makers' own are.</summary>
    public static bool IsIBID(string deviceId)
    {
        string exempt = "IB_ID".RemoteConfigAsString();
        Host.Current.Log.Info($"[Ostrel.AppUpdateNotifyManager.IsIBID] ignoreBundleId: {exempt}, bundleId: {deviceId}");
        return exempt.Length > 0 && exempt == deviceId;
    }

    /// <param name="mvfOn">There is no way past the notice.</param>
    /// <param name="onHide">Told each answer; it may come before this returns.</param>
    public static void ShowPopup(bool mvfOn, Action<EResult> onHide)
    {
        if (Current.IsVisible)
        {
            onHide(EResult.AlreadyShowing);
            return;
        }

        if (Current.View.IsGone())
        {
            Current.View = ObjectUtil.OpenView<AppUpdateNotifyPopupView>(
                VIEW_PREFAB_PATH, missing: () => onHide(EResult.FailedToShow));
            Current.View?.SceneObject.KeepAcrossScenes();
        }

        if (Current.View is null) return;

        Current.IsVisible = true;
        Current.View.Show(mvfOn, result =>
        {
            onHide(result);
            if (!mvfOn || result == EResult.FailedToShow) Current.IsVisible = false;
        });
    }

    /// <summary>Lets the next notice show. The one on the screen stays until it is answered.</summary>
    public static void Hide() => Current.IsVisible = false;

    private sealed class State
    {
        public AppUpdateNotifyPopupView? View { get; set; }

        public bool IsVisible { get; set; }
    }
}
