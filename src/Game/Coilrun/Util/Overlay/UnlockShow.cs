using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Presents something that has just opened or was won, and lets it fly to where it can be found. It stands beside an animator.</summary>
public sealed class UnlockShow : BehaviourBase
{
    private const string UnlockState = "Unlock";
    private const float FlightTime = 0.5f; // seconds
    private const float ShrinkTime = 0.45f;

    private Action? _doneCallback;

    /// <summary>What flies. Set by the template like what follows.</summary>
    public Image Icon { get; init; } = null!;

    /// <summary>From where it flies there to the point that bends its way.</summary>
    public Vector3 Detour { get; init; }

    /// <param name="view">Goes at the end.</param>
    /// <param name="targetTF">Where it flies.</param>
    /// <param name="doneCallback">Called once, also when the view is taken away.</param>
    public void Play(SceneObject view, Transform targetTF, Action doneCallback)
    {
        _doneCallback = doneCallback;
        var trigger = Get<AnimationTrigger>();
        trigger?.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Menu_Unlock_Lock_Disappear));
        trigger?.AddAction(2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Menu_Unlock_Icon_Appear));
        StartRoutine(Co_Show(view, targetTF));
    }

    protected override void OnDisabled()
    {
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
    }

    private IEnumerator Co_Show(SceneObject view, Transform targetTF)
    {
        if (Get<Animator>() is { } animator)
        {
            animator.Play(UnlockState);
            yield return AnimationUtil.Co_CheckCurrentStateEnd(animator, null);
        }

        var icon = Icon.Place;
        var (start, target, curve) = (icon.Position, targetTF.Position, AnimationCurveHelper.Preset.EaseOut);
        StartRoutine(SimpleLerp.Co_LerpSize(icon, icon.Size, icon.Size / 2, curve, ShrinkTime));
        yield return SimpleLerp.Co_LerpPosition_Bezier(icon, start, target + Detour, target, FlightTime, curve);
        view.Destroy();
    }
}
