/*
 * Shows a reward box and plays its opening once. Init has to come first: it sets both pictures,
 * holds the animation still and ties feedback to its triggers. Open then starts the animation, and
 * a routine waits for its end before it tells the caller.
 */
using System.Collections;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.GlobalReward;

/// <summary>A box of two parts, so that its lid can fly off.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class RewardBox : Component
{
    public Image Top { get; init; } = null!;

    public Image Bot { get; init; } = null!;

    public Animator Ani { get; init; } = null!;

    public AnimationTrigger AniTrigger { get; init; } = null!;

    public void Init(Picture? top, Picture? bot)
    {
        (Top.Picture, Bot.Picture) = (top, bot);
        // Held still until Open, or the lid could fly off as soon as the box appears.
        Ani.Enabled = false;
        AniTrigger.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Box_Open));
        AniTrigger.AddAction(2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Box_Disappear));
    }

    public void Open(Action callback)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.GlobalReward_Box_Reward_View_Open);
        Ani.Enabled = true;
        StartRoutine(Co_Open(callback));
    }

    private IEnumerator Co_Open(Action callback)
    {
        // Gives the animator, only just enabled, a frame to move on before its time is read; 1
        // means played to the end.
        yield return null;
        while (Ani.NormalizedTime < 1) yield return null;
        Ani.Enabled = false;
        callback();
    }
}
