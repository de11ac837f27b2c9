using System.Numerics;
using Coilrun.GlobalReward;
using Coilrun.Util;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Attendance.UI;

/// <summary>One reward: coins or gems with their amount, a card for a skin, a certain skin, or a box.</summary>
public sealed class RewardUI : RewardUI_Base
{
    private const string PATH_BOX_INFO_PANEL = "Attendance/BoxInfoPanel";
    private const float ReceivedAlpha = 0.25f;

    // What has no amount lies in the middle.
    private static readonly Vector2 AloneOffset = new(0, -14);

    private RewardUIModel _data = null!; // by SetView
    private Action<RewardUI>? _onClickReward;

    /// <summary>Set by the template like what follows.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    /// <summary>Amounts stand below the picture.</summary>
    public bool ShowsValue { get; init; } = true;

    /// <summary>From where its coins fly.</summary>
    public Vector3 RewardPoint => BTN_Reward.Transform.Position;

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>A box opens into what it holds, all else is itself.</summary>
    private RewardUIModel[] Contents =>
        _data.RewardType == EPublicRewardType.Box ? PublicBoxRewardData.GetRewards((int)_data.RewardValue) ?? [] : [_data];

    /// <param name="data">What it shows.</param>
    /// <param name="pile">In place of its usual picture.</param>
    /// <param name="showInfo">Tells what it is when it is pressed; none where that is told already.</param>
    public void SetView(RewardUIModel data, Picture? pile, Action<RewardUI>? showInfo)
    {
        (_data, _onClickReward) = (data, showInfo);
        bool isBox = data.RewardType == EPublicRewardType.Box, isSkin = data.RewardType == EPublicRewardType.TargetSkin_ID;
        BTN_Reward.IsInteractable = showInfo is not null;
        CanvasGroup.Alpha = data.StateType == ERewardState.CompleteReceived ? ReceivedAlpha : 1;
        CLS_BoxReward.GO_Self.SetActive(isBox);
        CLS_SkinReward.GO_Self.SetActive(isSkin);
        CLS_ComReward.GO_Self.SetActive(!isBox && !isSkin);
        if (isBox) CLS_BoxReward.IMG_BoxIcon.Picture = data.GetBoxRewardIcon();
        if (isSkin) (CLS_SkinReward.IMG_SkinFrame.Picture, CLS_SkinReward.IMG_SkinThumbnail.Picture) = (data.GetSkinFrame(), data.GetSkinThumbnail());
        if (!isBox && !isSkin) CLS_ComReward.IMG_Icon.Picture = pile ?? data.GetComRewardIcon();
        string value = data.StateType == ERewardState.CompleteReceived ? "" : data.GetValueText();
        TMP_Value.Value = ShowsValue ? value : "";
        RTF_Look.AnchoredPosition = ShowsValue && value.Length == 0 ? AloneOffset : Vector2.Zero;
    }

    /// <summary>Fades it while the player takes it.</summary>
    public void Fade(float seconds) => CanvasGroup.FadeTo(ReceivedAlpha, seconds);

    /// <summary>Tells above it what it is, for as long as it is there.</summary>
    public void ShowInfoPopup() => ObjectUtil.OpenView<BoxInfoPanel>(PATH_BOX_INFO_PANEL, Transform)?.Show(Contents);

    /// <summary>The same for whoever tells that in a bubble of its own.</summary>
    public IReadOnlyList<GlobalRewardInst> GetInfo() =>
        [.. Contents.Select(static reward => GlobalRewardInst.CreateCommonReward(GetInfoType(reward), reward.RewardValue))];

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClickReward?.Invoke(this);
    }

    // A certain skin is told by its grade.
    private static EGlobalRewardType GetInfoType(RewardUIModel reward)
    {
        var type = GlobalRewardUtil.GetGlobalRewardType(reward.RewardType);
        return type != EGlobalRewardType.TargetSkin ? type : reward.SkinGrade switch
        {
            ESkinGrade.Common => EGlobalRewardType.RandomSkin_Common,
            ESkinGrade.Rare => EGlobalRewardType.RandomSkin_Rare,
            ESkinGrade.Epic => EGlobalRewardType.RandomSkin_Epic,
            _ => type,
        };
    }
}
