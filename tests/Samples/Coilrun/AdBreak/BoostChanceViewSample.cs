/*
 * Shows the boost chance with eight cards, a winner, a video offer, an offer without ads and a
 * banner.
 */
using Coilrun.AdBreak;

namespace Samples.Coilrun.AdBreak;

internal sealed class BoostChanceViewSample() : Sample<BoostChanceView>("AdBreak/BoostChance/BoostChanceView")
{
    public override double TimeToSettle => 9;

    /// <summary>
    /// The ids run from 1 to 8, and those up to 4 are fire cards, so the winner, 3, is one of them;
    /// the last number is 8 + id, from 9 to 16.
    /// </summary>
    protected override void Fill(BoostChanceView view) => view.Show(new BoostChanceContext
    {
        Cards = [.. Enumerable.Range(1, 8).Select(static id => new BoostChanceCard(id, id <= 4, 8 + id))],
        WonID = 3,
        Video = EBoostChanceVideo.WeaponAndLevels,
        AddedLevels = 200,
        HasNoAdsOffer = true,
        HasBanner = true,
        OnClickVideo = static () => { },
        OnClickNoADS = static () => { },
        OnClickContinue = static () => { },
    });
}
