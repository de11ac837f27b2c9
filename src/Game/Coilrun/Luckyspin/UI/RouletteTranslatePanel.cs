using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Luckyspin.UI;

/// <summary>Lets the usual wheel flip over: on its back is the special one.</summary>
public sealed class RouletteTranslatePanel : RouletteTranslatePanel_Base
{
    private const float AppearTime = 0.25f; // seconds
    private const float TranslateTime = 2.5f;

    /// <summary>Set by the template like what follows.</summary>
    public RouletteBoard Before { get; init; } = null!;

    public RouletteBoard After { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    /// <summary>Runs what the movement tells on its way.</summary>
    public AnimationTrigger Trigger { get; init; } = null!;

    public void Init(ILuckyspinRouletteInst beforeInst, ILuckyspinRouletteInst afterInst)
    {
        Before.Init(beforeInst);
        After.Init(afterInst);
        Trigger.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Luckyspin_Switch_To_Special_Bounce));
        Trigger.AddAction(2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Luckyspin_Switch_To_Special_Show_X2));
    }

    /// <param name="localRotation">How the usual wheel stands.</param>
    /// <param name="doneCallback">Called when the special one can take its place.</param>
    public IEnumerator Co_TranslateRoulette(Quaternion localRotation, Action doneCallback)
    {
        SceneObject.SetActive(true);
        Before.PiecesRootLocalRotation = localRotation;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Luckyspin_Switch_To_Special_Start);
        Animator.Play("RouletteTranslatePanel_Appear");
        yield return CoroutineUtil.WaitForSeconds(AppearTime);
        Animator.Play("RouletteTranslatePanel_Translate");
        yield return CoroutineUtil.WaitForSeconds(TranslateTime);
        SceneObject.SetActive(false);
        doneCallback();
    }
}
