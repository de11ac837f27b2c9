/*
 * Opens the refund help popup with a made-up address and two callbacks that do nothing.
 */
using Ostrel.Core.Common.CS;

namespace Samples.Ostrel.Core;

internal sealed class AppleRefundHelpPopupViewSample()
    : Sample<AppleRefundHelpPopupView>("AppleRefundHelpPopup/AppleRefundHelpPopupView")
{
    protected override void Fill(AppleRefundHelpPopupView view) =>
        view.Show("https://refund-requests.example.com/help", static () => { }, static () => { });
}
