/*
 * Opens the update notice with a callback that ignores what it is told.
 */
using Tamvoro.UpdateNotify.UI;

namespace Samples.Ostrel.Core;

internal sealed class UpdateNotifyPopupViewSample() : Sample<UpdateNotifyPopupView>("QV_UpdateNotifyPopup/UpdateNotifyPopupView")
{
    protected override void Fill(UpdateNotifyPopupView view) => view.Show(static _ => { });
}
