using System.Collections;
using Engine;
using Engine.Motion;

namespace Coilrun.Util;

/// <summary>How long the movements of an animator take.</summary>
public static class AnimationUtil
{
    /// <summary>In seconds.</summary>
    public static float GetCurrentStateLength(Animator animator) => animator.Clip?.Length ?? 0;

    /// <summary>In seconds; 0 for a name that no clip has.</summary>
    public static float GetClipLength(Animator animator, string animationName) =>
        animator.Clips?.Find(animationName)?.Length ?? 0;

    public static IEnumerator Co_CheckCurrentStateEnd(Animator animator, Action? callback)
    {
        float length = GetCurrentStateLength(animator);
        if (length > 0) yield return Wait.Seconds(length);
        callback?.Invoke();
    }
}
