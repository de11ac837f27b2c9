using Coilrun.Skin;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.SkinShop;

/// <summary>A new skin in all its glory, and one button: to wear it, or to put it with the others.</summary>
public sealed class SkinRewardView : SkinRewardView_Base, IAutoPlayable
{
    // Of whoever leaves without pressing anything too, such as by closing the game.
    private Action? _onLeave;
    private Action? _onEquip;

    /// <summary>Set by the template like what follows.</summary>
    public SkinStage Stage { get; init; } = null!;

    public CanvasGroup CanvasGroup { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Equip.IsActiveAndEnabled ? BTN_Equip : BTN_TapToClaim;

    /// <param name="isShowEquip">Offers to wear it.</param>
    /// <param name="skinItem">What was won.</param>
    /// <param name="onTapToClaim">The player has seen it. Either this or the next one is called once, when the view has gone.</param>
    /// <param name="onEquip">He wants to wear it.</param>
    public void Init(bool isShowEquip, SkinItem skinItem, Action onTapToClaim, Action onEquip)
    {
        (_onLeave, _onEquip) = (onTapToClaim, onEquip);
        Host.Quitting += SceneObject.Destroy;
        BTN_Equip.SceneObject.SetActive(isShowEquip);
        LBL_EquipInfo.SceneObject.SetActive(isShowEquip);
        BTN_TapToClaim.SceneObject.SetActive(!isShowEquip);
        LBL_TaptoclaimInfo.SceneObject.SetActive(!isShowEquip);
        Stage.Show(skinItem, RIMG_Preview);
        StartRoutine(Stage.Co_Reveal(Animator, IMG_Halo.Transform, GO_Title.Transform, RIMG_Preview.Transform, CanvasGroup));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Equip) _onLeave = _onEquip;
        TemporaryViewHelper.FadeAway(this);
    }

    protected override void OnDestroyed()
    {
        Host.Quitting -= SceneObject.Destroy;
        _onLeave?.Invoke();
    }
}
