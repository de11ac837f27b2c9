/*
 * Opens the button just as its template has it.
 */
using Coilrun.WebIndexing;

namespace Samples.Coilrun.WebIndexing;

internal sealed class WebIndexingButtonSample() : Sample<WebIndexingButton>("WebIndexing/WebIndexingButton")
{
    protected override void Fill(WebIndexingButton view)
    {
    }
}
