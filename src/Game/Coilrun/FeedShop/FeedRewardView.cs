using System.Collections;
using System.Numerics;
using Coilrun.Preview;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>Presents a look of feed that the player has just got.</summary>
public sealed class FeedRewardView : FeedRewardView_Base, IAutoPlayable
{
    private const string PATH_PREVIEW = "Preview/FeedPreview";
    private const double HaloTime = 0.4; // seconds
    private const double TitleTime = 0.5;
    private const double PreviewTime = 0.6;
    private const float ButtonDelay = 0.5f;

    private Action? _onGone;
    private Action? _onEquip;

    Button? IAutoPlayable.NextButton => BTN_Equip.IsActiveAndEnabled ? BTN_Equip : BTN_TapToClaim;

    /// <param name="isShowEquip">Whether the player is asked to use it, or only told of it.</param>
    /// <param name="row">The look.</param>
    /// <param name="onTapToClaim">Called when the view has gone, unless the other one is.</param>
    /// <param name="onEquip">He wants to use it, and the view has gone.</param>
    public void Init(bool isShowEquip, FeedShopData row, Action? onTapToClaim, Action onEquip)
    {
        (_onGone, _onEquip) = (onTapToClaim, onEquip);
        var preview = ObjectUtil.OpenView<FeedPreview>(PATH_PREVIEW, Transform);
        preview?.RefreshFeed(row.feed_id);
        RIMG_Preview.Texture = preview?.RT;
        TMP_Name.Locale = row.name;
        BTN_Equip.SceneObject.SetActive(isShowEquip);
        TMP_EquipHint.SceneObject.SetActive(isShowEquip);
        BTN_TapToClaim.SceneObject.SetActive(!isShowEquip);
        StartRoutine(Co_Show());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Equip) _onGone = _onEquip;
        TemporaryViewHelper.FadeAway(this);
    }

    // Also when something else takes it away: whoever opened it waits.
    protected override void OnDisabled()
    {
        var onGone = _onGone;
        _onGone = null;
        onGone?.Invoke();
    }

    private IEnumerator Co_Show()
    {
        GO_Buttons.SetActive(false);
        IMG_Halo.Transform.LocalScale = RIMG_Preview.Transform.LocalScale = Vector3.Zero;
        GO_Title.Transform.LocalScale = new Vector3(0, 1, 1);
        IMG_Halo.ScaleTo(1, HaloTime).Ease(EEase.OutBack);
        GO_Title.Transform.ScaleTo(1, TitleTime).Ease(EEase.OutBack);
        yield return RIMG_Preview.ScaleTo(1, PreviewTime).Ease(EEase.OutBack);
        PTC_Confetti.Restart();
        yield return CoroutineUtil.WaitForSeconds(ButtonDelay);
        GO_Buttons.Transform.SpringUp();
    }
}
