using System.Collections;
using Coilrun.Skin;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>A skin that has come out of the shadow. A video makes it the player's own.</summary>
public sealed class SkinOfferView : SkinOfferView_Base, IAutoPlayable
{
    private const float BeforeNoThanks = 2; // seconds

    private Action? _onLeave;
    private Action? _onClaim;

    /// <summary>Set by the template like what follows.</summary>
    public SkinStage Stage { get; init; } = null!;

    public CanvasGroup CanvasGroup { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    /// <param name="skinItem">What is offered.</param>
    /// <param name="onNothanks">He declined, and the view has gone. Either this or the next one is called once.</param>
    /// <param name="onClaim">He wants it. The view stays until what comes next covers it.</param>
    public void Init(SkinItem skinItem, Action onNothanks, Action onClaim)
    {
        (_onLeave, _onClaim) = (onNothanks, onClaim);
        BTN_Claim.SceneObject.SetActive(false);
        BTN_NoThanks.SceneObject.SetActive(false);
        Stage.Show(skinItem, RIMG_Preview);
        StartRoutine(Co_Show());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Claim) Claim();
        else TemporaryViewHelper.FadeAway(this);
    }

    protected override void OnDestroyed() => _onLeave?.Invoke();

    private void Claim()
    {
        StopRoutines();
        CanvasGroup.IsInteractable = false;
        _onLeave = null;
        _onClaim?.Invoke();
    }

    private IEnumerator Co_Show()
    {
        yield return Stage.Co_Reveal(Animator, IMG_Halo.Transform, GO_Title.Transform, RIMG_Preview.Transform, CanvasGroup);
        BTN_Claim.SceneObject.SetActive(true);
        yield return CoroutineUtil.WaitForSeconds(BeforeNoThanks);
        BTN_NoThanks.SpringUp();
    }
}
