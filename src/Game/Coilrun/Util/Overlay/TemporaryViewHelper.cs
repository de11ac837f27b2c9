using Engine;
using Engine.Overlay;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>
/// Raises the short overlays that any feature may need. Whoever waits for one hears of its end even when it can't be shown.
/// </summary>
public static class TemporaryViewHelper
{
    private const string PATH_DIMD = "Util/DimdView";
    private const string PATH_BANNER = "Util/BannerAdaptView";
    private const string PATH_FADE = "Util/FadeView";
    private const string PATH_BLOCKER = "Util/TouchBlocker";
    private const string PATH_INVOKER = "Util/TouchInvoker";
    private const string PATH_GAUGE = "Util/UISimpleGauge_Ice";
    private const string PATH_PROGRESS = "Util/SimpleProgressBar";
    private const string PATH_NOTIFY = "Util/SimpleNotifyView";
    private const string PATH_COUNTDOWN = "Util/CountDownView";
    private const string PATH_AD_BREAK = "Util/AdBreakCountView";

    public static DimdView? CreateDimdView() => Load<DimdView>(PATH_DIMD);

    public static BannerAdaptView? CreateBannerAdaptView() =>
        Load<BannerAdaptView>(PATH_BANNER) ?? Miss<BannerAdaptView>($"{PATH_BANNER}에 프리팹이 없습니다.");

    public static void ShowFade(bool fadeIn, float duration, Action? callback)
    {
        if (LoadFade() is not { } fade) callback?.Invoke();
        else if (fadeIn) fade.FadeIn(duration, callback);
        else fade.FadeOut(duration, callback);
    }

    /// <param name="onIn">Called when the screen is covered: the moment to change what lies below.</param>
    /// <param name="onOut">Called when all can be seen again.</param>
    public static void ShowFadeInOut(Action? onIn, Action? onOut)
    {
        if (LoadFade() is { } fade)
        {
            fade.FadeInOut(onIn, onOut);
            return;
        }

        onIn?.Invoke();
        onOut?.Invoke();
    }

    public static TouchBlocker? CreateTouchBlocker() =>
        Load<TouchBlocker>(PATH_BLOCKER) ?? Miss<TouchBlocker>($"{PATH_BLOCKER} 경로에서 프리팹을 찾을 수 없습니다.");

    public static void CloseTouchBlocker(TouchBlocker? touchBlocker) => ObjectUtil.SafeDestroy(touchBlocker);

    /// <summary>Calls once when a press lands anywhere but on the target.</summary>
    public static TouchInvoker? CreateTouchInvoker(SceneObject target, Action? onTouch)
    {
        var invoker = Load<TouchInvoker>(PATH_INVOKER) ?? Miss<TouchInvoker>($"{PATH_INVOKER} 경로에서 프리팹을 찾을 수 없습니다.");
        invoker?.Init(target, onTouch);
        return invoker;
    }

    public static UISimpleGauge? Create_SimpleGauge_Ice(
        Transform parentTF, float duration, Func<bool> isStop, Action? doneCallback)
    {
        var gauge = ObjectUtil.LoadAndInstantiate<UISimpleGauge>(PATH_GAUGE, parentTF);
        if (gauge is null)
        {
            Miss<UISimpleGauge>($"{PATH_GAUGE} 경로에서 프리팹을 찾을 수 없습니다.");
            // Without the gauge, time alone ends what it would have shown.
            parentTF.Invoke(CoroutineUtil.WaitForSeconds(duration), doneCallback);
        }

        gauge?.Init(duration, isStop, doneCallback);
        return gauge;
    }

    public static SimpleProgressBar? Create_SimpleProgressBar(Transform parentTF) =>
        ObjectUtil.LoadAndInstantiate<SimpleProgressBar>(PATH_PROGRESS, parentTF);

    public static void ShowSimpleNotifyView(Picture? icon, string text, Action? callback)
    {
        if (Load<SimpleNotifyView>(PATH_NOTIFY) is { } view)
        {
            view.Show(icon, text, callback);
            return;
        }

        Miss<SimpleNotifyView>($"{PATH_NOTIFY} 경로에서 프리팹을 찾을 수 없습니다.");
        callback?.Invoke();
    }

    public static void ShowCountDownView(Action? callback)
    {
        if (Load<CountDownView>(PATH_COUNTDOWN) is { } view)
        {
            view.Init(callback);
            return;
        }

        Miss<CountDownView>($"{PATH_COUNTDOWN}에 프리팹이 없습니다.");
        callback?.Invoke();
    }

    public static void ShowAdBreakCountView(Action? callback)
    {
        if (Load<AdBreakCountView>(PATH_AD_BREAK) is { } view)
        {
            view.Init(callback);
            return;
        }

        Miss<AdBreakCountView>($"{PATH_AD_BREAK}에 프리팹이 없습니다.");
        callback?.Invoke();
    }

    private static FadeView? LoadFade() => Load<FadeView>(PATH_FADE) ?? Miss<FadeView>($"FadeView {PATH_FADE}에 프리팹이 없습니다.");

    private static T? Load<T>(string path)
        where T : class => ObjectUtil.LoadAndInstantiate<T>(path, null);

    private static T? Miss<T>(string text)
        where T : class
    {
        Host.Current.Log.Error(text);
        return null;
    }
}
