/*
 * Opens the step-up view with four different rewards and a MegaBox as the main one, at a fixed
 * time, so that the picture does not depend on today's date.
 */
using Coilrun.Skin;
using Coilrun.StepUp;
using Ostrel.Statics;

namespace Samples.Coilrun.StepUp;

internal sealed class StepUpViewSample() : Sample<StepUpView>("StepUp/StepUpView")
{
    protected override void Fill(StepUpView view)
    {
        SkinManager.Instance.Init();
        StepUpRewardInst[] steps =
        [
            new(1, EStepUpRewardType.Coin_Fixed, 88_800, 66_600, 0),
            new(2, EStepUpRewardType.Upgrade_Speed, 1, 1, 1),
            new(3, EStepUpRewardType.Gem, 20, 20, 1),
            new(4, EStepUpRewardType.RandomSkin_Rare, 1, 1, 1),
        ];
        // The record runs from this midnight to the next, and the clock callback answers 20:00,
        // which leaves four hours.
        var day = new DateTime(2026, 12, 24);
        view.Init(new StepUpViewContext(
            new StepUpRecord(new StepUpRewardInst(1, EStepUpRewardType.MegaBox, 1, 1, 9), steps, day, day.AddDays(1)),
            SkinManager.Instance.GetSkinItems(ESkinGrade.Common)[0].Thumbnail,
            static (_, _) => { },
            static (_, _, _) => { },
            static (_, _) => { },
            static (_, _, _) => { },
            static () => { },
            () => day.AddHours(20),
            static () => { },
            static () => { }));
        // The 9 repeats the MegaBox's last figure, and immediate skips the animation.
        view.RefreshView(4, 9, 0, steps.Length, immediate: true);
    }
}
