using Coilrun.CustomShop;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Mission;

/// <summary>What a chapter gives: a skin, or a box that tells what it holds.</summary>
public sealed class MissionChapterRewardPanel : MissionChapterRewardPanel_Base
{
    private const string PATH_REWARD_PANEL = "Mission/MissionChapterRewardPanel_";
    private const string BoxName = "MegaBox";
    private const string BoxPaint = "gold";

    private Action? _onClick;

    /// <summary>Set by the template like what follows.</summary>
    public Box Body { get; init; } = null!;

    public Box Field { get; init; } = null!;

    /// <param name="view">Where the bubble hangs that tells what a box holds.</param>
    public static MissionChapterRewardPanel? Create(ChapterFace chapter, Transform parent, RectTransform view)
    {
        var panel = ObjectUtil.OpenView<MissionChapterRewardPanel>(PATH_REWARD_PANEL + chapter.RewardType, parent);
        panel?.Init(chapter, view);
        return panel;
    }

    public void Init(ChapterFace chapter, RectTransform view)
    {
        bool isSkin = chapter.RewardType == EMissionRewardType.Skin;
        IMG_Icon.Picture = chapter.Picture;
        GradeLook.Show(chapter.Grade, Body, Field, TMP_Desc, BoxName, isSkin ? null : BoxPaint);
        if (isSkin) CustomShopUtil.ShowGrade(TMP_Desc, chapter.Grade);
        _onClick = () => chapter.ShowInfo?.Invoke((RectTransform)Transform, view);
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }
}
