/*
 * Opens the public web data view, which needs no data.
 */
using Coilrun.WebIndexing;

namespace Samples.Coilrun.WebIndexing;

internal sealed class PublicWebData_ViewSample() : Sample<PublicWebData_View>("WebIndexing/PublicWebData_View")
{
    protected override void Fill(PublicWebData_View view) => view.Show();
}
