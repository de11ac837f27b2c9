/*
 * Opens a notice with a gift icon and a localised text, so the wording follows the language.
 */
using Coilrun.Util;
using Engine.Overlay;
using Ostrel.Statics;

namespace Samples.Coilrun.Util;

internal sealed class SimpleNotifyViewSample() : Sample<SimpleNotifyView>("Util/SimpleNotifyView")
{
    protected override void Fill(SimpleNotifyView view) =>
        view.Show(view.Host.Content.Get<Picture>("Icons/gift"), LocaleKey.TAP_TO_CONTINUE.Locale(), null);
}
