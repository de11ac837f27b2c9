using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.Mission;

/// <summary>A stop on the road of chapters: its reward, locked or won.</summary>
public sealed class MissionChapterPanel : MissionChapterPanel_Base
{
    private const float HopHeight = 14;
    private const float HopTime = 0.4f; // seconds

    private static readonly ESensoryFeedbackMoment[] Moments =
    [
        ESensoryFeedbackMoment.Mission_Reward_Progress_Fill,
        ESensoryFeedbackMoment.Mission_Reward_Lock_Shake,
        ESensoryFeedbackMoment.Mission_Reward_Lock_Open,
        ESensoryFeedbackMoment.Mission_Reward_Color_Change_Bounce_Grow,
        ESensoryFeedbackMoment.Mission_Reward_Color_Change_Bounce_Return,
        ESensoryFeedbackMoment.Mission_Reward_Check_Mark_Appear,
    ];

    /// <summary>Set by the template like what follows.</summary>
    public AnimationTrigger AniTrigger { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    /// <summary>Where the land ends that the player has seen once he has won this chapter.</summary>
    public RectTransform Pos => RTF_Pos;

    /// <param name="place">On the road, from 0. To the first one no way leads.</param>
    public void Init(ChapterFace chapter, bool isCompleted, int place)
    {
        bool isFirst = place == 0;
        for (int i = 0; i < Moments.Length; i++)
        {
            var moment = Moments[i];
            if (moment != ESensoryFeedbackMoment.Mission_Reward_Progress_Fill || !isFirst)
                AniTrigger.AddAction(i + 1, () => SensoryFeedbackManager.DoFeedback(moment));
        }

        if (place % 2 == 0) TurnAround();
        TMP_Chapter.Value = $"{chapter.Number}";
        GO_Star.SetActive(chapter.Number is null);
        GO_Progress.SetActive(!isFirst);
        if (MissionChapterRewardPanel.Create(chapter, RTF_Reward, RTF) is null) return;
        AMT_Panel.Play(isCompleted ? "MissionChapterPanel_Complete" : "MissionChapterPanel_Lock");
    }

    /// <summary>Lets the player's snake wait here for the reward.</summary>
    public void Welcome(Picture? traveller)
    {
        IMG_Traveller.Picture = traveller;
        IMG_Traveller.SceneObject.SetActive(true);
        IMG_Traveller.Place.AnchorYTo(IMG_Traveller.Place.AnchoredPosition.Y + HopHeight, HopTime).Ease(EEase.OutQuad).Loop(ELoop.Yoyo);
    }

    /// <summary>Unlocks the reward before the player's eyes.</summary>
    /// <param name="getReward">Hands it over.</param>
    public void Open(Action getReward) => StartRoutine(Co_Open(getReward));

    // To the other side of the road.
    private void TurnAround()
    {
        foreach (var child in RTF_Side.Children.Concat(GO_Progress.Transform.Children).OfType<RectTransform>())
            child.AnchoredPosition *= new Vector2(-1, 1);
    }

    private IEnumerator Co_Open(Action getReward)
    {
        AMT_Panel.Play("MissionChapterPanel_Open");
        yield return AnimationUtil.Co_CheckCurrentStateEnd(AMT_Panel, getReward);
    }
}
