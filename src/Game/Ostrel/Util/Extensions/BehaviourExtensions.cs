using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.Util;

/// <summary>Calls after a wait, and routines that take each other's place. What waits ends with the component's object.</summary>
public static partial class BehaviourExtensions
{
    private const float SpringTime = 0.25f; // seconds
    private const float FadeTime = 0.15f;

    /// <summary>Calls something in the next frame.</summary>
    public static Routine? Invoke(this Component src, Action? callback) => src.StartRoutine(Co_Invoke(null, callback));

    /// <summary>Calls something once a routine has run to its end.</summary>
    public static Routine? Invoke(this Component src, IEnumerator enumerator, Action? callback) =>
        src.StartRoutine(Co_Invoke(enumerator, callback));

    public static Routine? Invoke(this Component src, Wait instruction, Action? callback) =>
        src.StartRoutine(Co_Invoke(instruction, callback));

    /// <summary>Stops the routine of the handle and puts a new one, or none, in its place.</summary>
    public static void SwapCoroutine(this Component src, ref Routine? handle, IEnumerator? routine)
    {
        handle?.Stop();
        handle = routine is null ? null : src.StartRoutine(routine);
    }

    public static void ReleaseCoroutine(this Component src, ref Routine? handle) => src.SwapCoroutine(ref handle, null);

    public static Routine? StopAllAndStartCoroutine(this Component src, IEnumerator routine)
    {
        src.StopRoutines();
        return src.StartRoutine(routine);
    }

    /// <summary>Calls a method after a time; the same one that still waits is cancelled first.</summary>
    public static void CancelAndInvoke(this Component src, Action method, float time)
    {
        var calls = DelayedCalls.Of(src);
        calls.Cancel(src, method.Method.Name);
        calls.Schedule(src, method.Method.Name, time, method);
    }

    /// <summary>Calls a method after a time; all that still wait on the component are cancelled first.</summary>
    public static void CancelAllAndInvoke(this Component src, Action method, float time)
    {
        var calls = DelayedCalls.Of(src);
        calls.CancelAll(src);
        calls.Schedule(src, method.Method.Name, time, method);
    }

    /// <summary>How a button comes when its turn has come, and whatever else appears on a screen that stands already.</summary>
    public static Tween SpringUp(this Component part, double seconds = SpringTime)
    {
        part.StopTweens();
        // It may still be on its way out.
        if (part.Get<CanvasGroup>() is { } group)
        {
            group.StopRoutines();
            group.Show();
        }

        part.SceneObject.SetActive(true);
        part.Transform.LocalScale = Vector3.Zero;
        return part.ScaleTo(1, seconds).Ease(EEase.OutBack);
    }

    /// <summary>The same for what is too large to spring.</summary>
    public static void FadeIn(this Component part)
    {
        part.SceneObject.SetActive(true);
        var group = GroupOf(part);
        group.StartRoutine(group.Co_FadeIn(FadeTime));
    }

    /// <summary>How both go again. They take no press meanwhile.</summary>
    public static void FadeOut(this Component part, Action? callback = null)
    {
        var group = GroupOf(part);
        if (part.SceneObject.ActiveInHierarchy) group.Invoke(group.Co_FadeOut(FadeTime), End);
        else End();

        void End()
        {
            part.SceneObject.SetActive(false);
            group.Show();
            callback?.Invoke();
        }
    }

    public static void Show(this CanvasGroup group, bool blocksRaycasts = true, bool interactable = true) =>
        (group.Alpha, group.BlocksPointer, group.IsInteractable) = (1, blocksRaycasts, interactable);

    public static void Hide(this CanvasGroup group, bool blocksRaycasts = false, bool interactable = false) =>
        (group.Alpha, group.BlocksPointer, group.IsInteractable) = (0, blocksRaycasts, interactable);

    public static IEnumerator Co_FadeIn(this CanvasGroup group, float seconds)
    {
        for (float come = 0; come < 1; come += Host.Current.Clock.UnscaledDeltaTime / seconds)
        {
            group.Alpha = come;
            yield return null;
        }

        group.Alpha = 1;
    }

    /// <summary>Lets it vanish; what lies below can be pressed at once.</summary>
    public static IEnumerator Co_FadeOut(this CanvasGroup group, float seconds)
    {
        (group.IsInteractable, group.BlocksPointer) = (false, false);
        // Not a tween: entering the lobby ends those, and it would stay. Nor by the time of a match, which may stand still.
        for (float gone = 0; gone < 1; gone += Host.Current.Clock.UnscaledDeltaTime / seconds)
        {
            // Slowly at first: what comes in its place isn't there yet, and both would show what lies behind.
            group.Alpha = 1 - EEase.InOutSine.Evaluate(gone);
            yield return null;
        }
    }

    /// <summary>Lets what keeps its place come or go, from however much of it shows now.</summary>
    public static void Fade(this CanvasGroup group, bool isShown)
    {
        group.StopTweens();
        group.FadeTo(isShown ? 1 : 0, FadeTime);
        group.BlocksPointer = isShown;
    }

    private static CanvasGroup GroupOf(Component part) => part.Get<CanvasGroup>() ?? part.SceneObject.Add<CanvasGroup>();

    private static IEnumerator Co_Invoke(object? wait, Action? callback)
    {
        yield return wait;
        callback?.Invoke();
    }
}
