/*
 * Shows a localised toast with no second argument and a sorting order of 100.
 */
using Ostrel.Statics;
using Ostrel.Util.STM;

namespace Samples.Ostrel.Util;

internal sealed class SimpleToastMessageViewSample() : Sample<SimpleToastMessageView>("Ostrel/SimpleToastMessageView")
{
    protected override void Fill(SimpleToastMessageView view) =>
        view.Show(LocaleKey.TAP_TO_CONTINUE.Locale(), null, sortingOrder: 100);
}
