/*
 * Shows the coin button with a long amount, which it gets as a finished text.
 */
using Coilrun.BoostItem;

namespace Samples.Coilrun.BoostItem;

internal sealed class BoostButton_CoinSample() : Sample<BoostButton_Coin>("BoostItem/BoostButton_Coin")
{
    protected override void Fill(BoostButton_Coin view) => view.RefreshRVCoin("+999.9M");
}
