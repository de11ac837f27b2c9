/*
 * Opens the first stage's group from the shared talent context, then turns its background on.
 */
using Coilrun.Talent;

namespace Samples.Coilrun.Talent;

internal sealed class StageGroupViewBodySample() : Sample<StageGroupViewBody>("Talent/StageGroupViewBody")
{
    protected override void Fill(StageGroupViewBody view)
    {
        view.Init(TalentSamples.Context.Groups[0], TalentSamples.Context);
        view.SetActiveBackground(true);
    }
}
