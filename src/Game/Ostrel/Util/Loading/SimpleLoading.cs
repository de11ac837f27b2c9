/*
 * Gives static access to one loading view, which View loads on first use and keeps in a Holder got
 * from the current host. The Show and Hide methods pass through View and so may load it. The two
 * visibility properties only look at the Holder and never load anything.
 */
using Engine;

namespace Ostrel.Util;

/// <summary>Covers the screen while something is on its way: wholly, or with a turning icon.</summary>
public static class SimpleLoading
{
    private const string VIEW_PATH = "Ostrel/SimpleLoadingView";

    public static bool IsVisibleFullOfScreen => Host.Current.Get<Holder>().View is { IsVisibleFullOfScreen: true };

    public static bool IsVisiblePartsOfScreen => Host.Current.Get<Holder>().View is { IsVisiblePartsOfScreen: true };

    /// <summary>Makes it ready before it is needed.</summary>
    public static void Init() => View();

    public static void ShowFullOfScreen(Action? doneCallback = null)
    {
        // Without a view the callback still runs, at once, so a caller that waits for it can go
        // on.
        if (View() is { } view) view.ShowFullOfScreen(doneCallback);
        else doneCallback?.Invoke();
    }

    public static void HideFullOfScreen(Action? doneCallback = null)
    {
        if (View() is { } view) view.HideFullOfScreen(doneCallback);
        else doneCallback?.Invoke();
    }

    public static void ShowPartsOfScreen() => View()?.ShowPartsOfScreen();

    public static void HidePartsOfScreen() => View()?.HidePartsOfScreen();

    private static SimpleLoadingView? View()
    {
        var holder = Host.Current.Get<Holder>();
        // A view that is gone is loaded anew, and after a failed load the next call tries again.
        if (!holder.View.IsGone()) return holder.View;
        holder.View = ObjectUtil.LoadAndInstantiate<SimpleLoadingView>(VIEW_PATH, null);
        if (holder.View is null) Host.Current.Log.Error("[SimpleLoading.InitView] 뷰 프리팹을 로드하지 못했습니다.");
        holder.View?.SceneObject.KeepAcrossScenes();
        return holder.View;
    }

    private sealed class Holder
    {
        public SimpleLoadingView? View { get; set; }
    }
}
