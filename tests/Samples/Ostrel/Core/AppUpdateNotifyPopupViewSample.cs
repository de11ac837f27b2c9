/*
 * Opens the update popup with mvfOn switched off and a callback that ignores its answer.
 */
using Ostrel.Core.AppUpdateNotify;

namespace Samples.Ostrel.Core;

internal sealed class AppUpdateNotifyPopupViewSample() : Sample<AppUpdateNotifyPopupView>("AppUpdateNotify/AppUpdateNotifyPopupView")
{
    protected override void Fill(AppUpdateNotifyPopupView view) => view.Show(mvfOn: false, static _ => { });
}
