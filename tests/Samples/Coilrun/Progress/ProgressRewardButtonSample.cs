/*
 * Shows the button for one group type, which selects both the prefab and the group from
 * SampleTrack.
 */
using Coilrun.Progress;
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

/// <summary>A reward that can be taken.</summary>
internal abstract class ProgressRewardButtonSample(EProgressRewardGroupType type)
    : Sample<ProgressRewardButton>($"Progress/ProgressRewardButton_{type}")
{
    protected override void Fill(ProgressRewardButton view)
    {
        // Takes the first match, so Coin gets the 12,600 group, and throws for a type without a
        // group.
        var group = SampleTrack.Groups.First(group => group.Type == type);
        view.Init(group, null, SampleTrack.Context().GetBossFace(group.BossSkinID), type == EProgressRewardGroupType.Box, static _ => { }, static (_, _) => { });
        view.Refresh(EProgressButtonState.Ready);
    }
}
