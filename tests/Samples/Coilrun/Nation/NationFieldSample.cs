/*
 * Shows the nation field with all rows of the nation table.
 */
using Coilrun.Mode;
using Ostrel.Statics;

namespace Samples.Coilrun.Nation;

internal sealed class NationFieldSample() : Sample<NationField>("Nation/NationField")
{
    protected override void Fill(NationField view) => view.Init(NationData.DataList, static _ => { });
}
