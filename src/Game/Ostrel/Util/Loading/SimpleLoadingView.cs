/*
 * Fades a full cover and a partial one with a spinning icon. Showing the full cover first hides
 * the partial one, and the partial one doesn't start while the full one is up. Full fades share
 * one tween and one pending callback, both replaced by Fade; partial fades share one routine
 * handle.
 */
using Engine;
using Engine.Motion;

namespace Ostrel.Util;

/// <summary>Both forms of the loading screen. Only one of them shows at a time.</summary>
public sealed class SimpleLoadingView : SimpleLoadingView_Base
{
    private const float FadeTime = 0.25f; // seconds
    private const float PartsFadeTime = 0.15f;
    private const float TurnTime = 1;

    private Tween? _fade;
    private Action? _doneCallback;
    private Tween? _turn;
    private Routine? _coFadeParts;

    /// <summary>
    /// Changes when a fade starts, not when it ends, so it is already false while the cover fades
    /// out.
    /// </summary>
    public bool IsVisibleFullOfScreen { get; private set; }

    public bool IsVisiblePartsOfScreen { get; private set; }

    public void ShowFullOfScreen(Action? doneCallback)
    {
        HidePartsOfScreen();
        if (IsVisibleFullOfScreen) doneCallback?.Invoke();
        else Fade(isShown: true, doneCallback);
    }

    public void HideFullOfScreen(Action? doneCallback)
    {
        if (IsVisibleFullOfScreen) Fade(isShown: false, doneCallback);
        else doneCallback?.Invoke();
    }

    public void ShowPartsOfScreen()
    {
        if (IsVisibleFullOfScreen || IsVisiblePartsOfScreen) return;
        IsVisiblePartsOfScreen = true;
        CVG_Parts.SceneObject.SetActive(true);
        CVG_Parts.Show();
        this.SwapCoroutine(ref _coFadeParts, CVG_Parts.Co_FadeIn(PartsFadeTime));
        _turn = IMG_Icon.SpinTo(new(0, 0, -360), TurnTime).Loop(ELoop.Incremental);
    }

    public void HidePartsOfScreen()
    {
        if (!IsVisiblePartsOfScreen) return;
        IsVisiblePartsOfScreen = false;
        _turn?.Stop();
        this.ReleaseCoroutine(ref _coFadeParts);
        // The object stays active until the fade-out ends. The handle goes into the same field as
        // the fade-in's, where the next ShowPartsOfScreen passes it to SwapCoroutine.
        _coFadeParts = this.Invoke(CVG_Parts.Co_FadeOut(PartsFadeTime), () => CVG_Parts.SceneObject.SetActive(false));
    }

    // Whoever waits for a fade that another one cuts short hears of it at once.
    private void Fade(bool isShown, Action? doneCallback)
    {
        IsVisibleFullOfScreen = isShown;
        _fade?.Stop();
        var cutShort = _doneCallback;
        _doneCallback = doneCallback;
        cutShort?.Invoke();
        CVG_Full.SceneObject.SetActive(true);
        // Starts from the current alpha, so a fade that reverses another midway doesn't jump.
        _fade = Tween.Number(CVG_Full.Alpha, isShown ? 1 : 0, FadeTime, alpha => CVG_Full.Alpha = alpha).TiedTo(this).OnDone(() =>
        {
            CVG_Full.SceneObject.SetActive(isShown);
            var done = _doneCallback;
            // Cleared before the call: a callback that starts another fade would otherwise be
            // taken for one cut short and be called again.
            _doneCallback = null;
            done?.Invoke();
        });
    }
}
