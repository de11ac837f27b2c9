/*
 * Shows a single half-time card with its arrow, a long amount and an icon loaded from the content
 * of the current host.
 */
using Coilrun.AdBreak;
using Engine;
using Engine.Overlay;

namespace Samples.Coilrun.AdBreak;

internal sealed class HalfTimeItemViewSample() : Sample<HalfTimeItemView>("AdBreak/HalfTime/HalfTimeItemView")
{
    protected override void Fill(HalfTimeItemView view) =>
        view.Show(new HalfTimeCard(1, Host.Current.Content.Get<Picture>("Icon/Progress/ICN_Gold"), "x88.8K", HasArrow: true));
}
