/*
 * Draws one floor of the grade ladder. Init fills in what depends on the grade alone, and
 * ChangeState then arranges the floor as passed, as the player's own or as still ahead. Init has
 * to come first, because ChangeState reads the promotion rank from the info stored there. A tap on
 * the reward goes out through the callback given to Init, while a tap on another button makes the
 * grade's picture bounce.
 */
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.LeaderBoard.UI;

/// <summary>A grade of the ladder, with what its best player wins.</summary>
public sealed class LeaderBoardGradePanel : LeaderBoardGradePanel_Base
{
    private const float BounceTime = 0.4f; // seconds
    private const float GradeScale = 1.15f;
    private const float GradeTime = 0.2f;
    private const float FloorHeight = 140;
    private const float HomeHeight = 164; // of the floor on which the player's snake lives, like what follows
    private const float BesideShield = 148;
    private const float BesideSnake = 182;

    private GradeRewardInfo _info = null!; // by Init
    private Action<RectTransform>? _showInfo;
    private Routine? _coBounceGrade;

    public RectTransform RTF => (RectTransform)Transform;

    /// <param name="info">What it shows.</param>
    /// <param name="showInfo">Tells in a bubble beside a rectangle what the best player wins.</param>
    public void Init(GradeRewardInfo info, Action<RectTransform> showInfo)
    {
        (_info, _showInfo) = (info, showInfo);
        string paint = LeaderBoardUtil.GetGradePaint(info.Grade);
        var theme = Host.Content.Theme;
        BTN_Grade.Surface = theme.Find<SurfaceStyle>($"floor-{paint}");
        TMP_Grade.Style = theme.Find<TextStyle>($"heading-{paint}");
        LBL_Passed.Style = TMP_PromotionRank.Style = theme.Find<TextStyle>($"small-{paint}");
        IMG_Grade.Picture = LeaderBoardUtil.GetGradeIcon(info.Grade);
        TMP_Grade.Locale = LeaderBoardUtil.GetGradeText(info.Grade);
        IMG_Reward.Picture = LeaderBoardUtil.GetRewardIcon(info.RewardType);
        TMP_RewardCount.Value = LeaderBoardUtil.GetRewardText(info.RewardType, info.RewardCount);
        // Compared by the order of the enum, so Platinum and whatever has a higher value twinkle.
        GO_Twinkle.SetActive(info.Grade >= ELeaderBoardGrade.Platinum);
    }

    public void ChangeState(EGradePanelState state)
    {
        bool isNow = state == EGradePanelState.Now;
        RTF.Height = isNow ? HomeHeight : FloorHeight;
        RTF_Names.AnchoredPosition = RTF_Names.AnchoredPosition with { X = isNow ? BesideSnake : BesideShield };
        GO_Now.SetActive(isNow);
        GO_Shield.SetActive(!isNow);
        GO_Passed.SetActive(state == EGradePanelState.Passed);
        // On the player's own floor this label is the division caption, on a floor ahead it names
        // the promotion zone. With a PromotionRank of 0 or less there is no zone to name, so the
        // label stays hidden, as it does on passed floors.
        TMP_PromotionRank.SceneObject.SetActive(isNow || (state == EGradePanelState.Next && _info.PromotionRank > 0));
        if (isNow) TMP_PromotionRank.Locale = LocaleKey.DIVISION;
        else TMP_PromotionRank.Localize(LocaleKey.PROMOTION_ZONE, _info.PromotionRank);
    }

    public void Bounce()
    {
        // Only the width starts from nothing, so the floor unfolds sideways at its full height.
        Transform.LocalScale = new Vector3(0, 1, 1);
        this.ScaleTo(1, BounceTime).Ease(EEase.OutBack);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Reward) _showInfo?.Invoke(BTN_Reward.Place);
        else BounceGrade();
    }

    private void BounceGrade()
    {
        // A tap during a running bounce is dropped, so that two routines don't scale the same
        // picture at once.
        if (_coBounceGrade is { IsOver: false }) return;
        _coBounceGrade = StartRoutine(SimpleLerp.Co_BounceScale(
            IMG_Grade.Transform, new Vector3(GradeScale), AnimationCurveHelper.Preset.EaseInOut, GradeTime));
    }
}
