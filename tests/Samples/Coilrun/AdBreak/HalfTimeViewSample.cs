/*
 * Shows the half-time view with one card for each row of the reward table, all with the same long
 * amount.
 */
using Coilrun.AdBreak;
using Ostrel.Statics;

namespace Samples.Coilrun.AdBreak;

internal sealed class HalfTimeViewSample() : Sample<HalfTimeView>("AdBreak/HalfTime/HalfTimeView")
{
    public override double TimeToSettle => 7;

    /// <summary>
    /// The winner is the first row with a weight above zero, so its id belongs to one of the cards,
    /// and First throws if there is none. Arrows go to types with values above FakeRandomSkin, so
    /// the order of that enum matters.
    /// </summary>
    protected override void Fill(HalfTimeView view) => view.Show(new HalfTimeContext
    {
        Cards = [.. DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID).Select(static row => new HalfTimeCard(
            row.id, row.GetRewardIcon(), "x88.8K", row.RewardType > EHalfTimeRewardType.FakeRandomSkin))],
        WonID = DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID).First(static row => row.weight > 0).id,
        AddedLevels = 200,
        HasNoAdsOffer = true,
        HasBanner = false,
        OnClickNoADS = static () => { },
        OnClickVideo = static () => { },
        OnClickContinue = static () => { },
        OnStopRoulette = static _ => { },
    });
}
