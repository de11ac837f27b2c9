using Engine;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;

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
    private const float FadeTime = 0.15f; // seconds, as popups need to go

    public static DimdView? CreateDimdView() => ObjectUtil.LoadAndInstantiate<DimdView>(PATH_DIMD, null);

    public static BannerAdaptView? CreateBannerAdaptView() =>
        ObjectUtil.OpenView<BannerAdaptView>(PATH_BANNER);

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
        ObjectUtil.OpenView<TouchBlocker>(PATH_BLOCKER);

    public static void CloseTouchBlocker(TouchBlocker? touchBlocker) => ObjectUtil.SafeDestroy(touchBlocker);

    /// <summary>Nothing can be pressed until the answer is there, such as that of an ad.</summary>
    /// <returns>What ends it.</returns>
    public static Action HoldScreen()
    {
        var blocker = CreateTouchBlocker();
        SimpleLoading.ShowPartsOfScreen();
        return () =>
        {
            SimpleLoading.HidePartsOfScreen();
            CloseTouchBlocker(blocker);
        };
    }

    /// <summary>Calls once when a press lands anywhere but on the target.</summary>
    public static TouchInvoker? CreateTouchInvoker(SceneObject target, Action? onTouch)
    {
        var invoker = ObjectUtil.OpenView<TouchInvoker>(PATH_INVOKER);
        invoker?.Init(target, onTouch);
        return invoker;
    }

    public static UISimpleGauge? Create_SimpleGauge_Ice(
        Transform parentTF, float duration, Func<bool> isStop, Action? doneCallback)
    {
        var gauge = ObjectUtil.LoadAndInstantiate<UISimpleGauge>(PATH_GAUGE, parentTF);
        if (gauge is null)
        {
            Host.Current.Log.Error($"{PATH_GAUGE} 경로에서 프리팹을 찾을 수 없습니다.");
            // Without the gauge, time alone ends what it would have shown.
            parentTF.Invoke(CoroutineUtil.WaitForSeconds(duration), doneCallback);
        }

        gauge?.Init(duration, isStop, doneCallback);
        return gauge;
    }

    public static SimpleProgressBar? Create_SimpleProgressBar(Transform parentTF) =>
        ObjectUtil.LoadAndInstantiate<SimpleProgressBar>(PATH_PROGRESS, parentTF);

    /// <summary>A line that says why nothing happens, and goes by itself.</summary>
    public static void ShowToast(string key, params object[] values)
    {
        SimpleToastMessage.Show(key.Locale(values));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Toast_Message_Show);
    }

    public static void ShowSimpleNotifyView(Picture? icon, string text, Action? callback)
    {
        var view = ObjectUtil.OpenView<SimpleNotifyView>(PATH_NOTIFY);
        if (view is null) callback?.Invoke();
        else view.Show(icon, text, callback);
    }

    public static void ShowCountDownView(Action? callback)
    {
        var view = ObjectUtil.OpenView<CountDownView>(PATH_COUNTDOWN);
        if (view is null) callback?.Invoke();
        else view.Init(callback);
    }

    public static void ShowAdBreakCountView(Action? callback)
    {
        var view = ObjectUtil.OpenView<AdBreakCountView>(PATH_AD_BREAK);
        if (view is null) callback?.Invoke();
        else view.Init(callback);
    }

    /// <summary>Removes a whole screen at once. What stood on it fades, as popups do, over what lies behind and can be used already.</summary>
    public static void FadeAway(Component? view, float seconds = FadeTime)
    {
        if (view.IsGone()) return;
        if (view is { SceneObject.ActiveInHierarchy: true, Transform: RectTransform place })
        {
            var rest = CreateRest(view, place);
            foreach (var part in place.Children.ToArray()) part.SetParent(rest.Transform, keepWorldPlace: false);
            var group = rest.Add<CanvasGroup>();
            group.Invoke(group.Co_FadeOut(seconds), rest.Destroy);
        }

        view.SceneObject.Destroy();
    }

    /// <summary>The same for a part of a screen, or one that is kept for another time: it may be gone or hidden at once.</summary>
    public static void FadeImageOf(Component? view, float seconds = FadeTime)
    {
        if (view is not { SceneObject.ActiveInHierarchy: true, Transform: RectTransform place }) return;
        var rest = CreateRest(view, place);
        rest.Transform.SetParent(place.Parent, keepWorldPlace: false);
        var image = rest.Add<Afterimage>();
        image.Take(place, seconds);
        // Not by itself: with the screen around it hidden it would never go.
        App.Coroutine(SimpleLerp.Co_Invoke(seconds, () => ObjectUtil.SafeDestroy(image)));
    }

    private static SceneObject CreateRest(Component view, RectTransform place)
    {
        var room = new AreaTransform { IsFree = true };
        var rest = new SceneObject($"{view.Name} (gone)", place: room);
        room.Order = place.Order;
        return rest;
    }

    private static FadeView? LoadFade() => ObjectUtil.OpenView<FadeView>(PATH_FADE);
}
