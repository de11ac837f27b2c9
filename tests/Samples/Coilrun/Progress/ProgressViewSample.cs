using Coilrun.Progress;
using Ostrel.Statics;

namespace Samples.Coilrun.Progress;

internal sealed class ProgressViewSample() : Sample<ProgressView>("Progress/ProgressView")
{
    protected override void Fill(ProgressView view) => view.Refresh(128, LocaleKey.STAGE_TYPE_DIAMONDLAND);
}
