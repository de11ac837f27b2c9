/*
 * Plays a customer of the Christmas shop: a visit goes for the first skin not yet owned, or else
 * through the rows from dearest to cheapest. Each purchase takes its price from the event's
 * currency and hands out the reward by type. The tally of purchases lives in this object, so one
 * instance has to serve every visit.
 */
using Coilrun.GlobalReward;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Spends a winter's baubles: on skins first, then on whatever is dearest.</summary>
internal sealed class WinterMarket
{
    private readonly Dictionary<int, int> _bought = [];

    private static ChristmasEventManager Winter => ChristmasEventManager.Instance;

    public void Visit()
    {
        if (!Winter.IsShopLive) return;
        // While a skin is missing, only its row is tried, even if the baubles don't suffice yet.
        var wanted = ChristmasShopData.DataList.Find(static row => IsMissing(row));
        if (wanted is null) foreach (var row in ChristmasShopData.DataList.OrderByDescending(static row => row.cost)) Buy(row);
        else Buy(wanted);
    }

    private static bool IsMissing(ChristmasShopData row) =>
        row.RewardType == EChristmasRewardType.Skin && !SkinShopManager.Instance.HasSkin(row.identifier);

    private void Buy(ChristmasShopData row)
    {
        // A row without a tally counts as 0, so buying stops once the tally reaches limitcount.
        if (Winter.Currency < row.cost || _bought.GetValueOrDefault(row.id) == row.limitcount) return;
        _bought[row.id] = _bought.GetValueOrDefault(row.id) + 1;
        Winter.Currency -= row.cost;
        var source = new SourceInfo(ECurrencySource.ChristmasEvent);
        if (row.RewardType == EChristmasRewardType.Gold) UserDataManager.Wallet.UpdateCoin(row.identifier, source);
        else if (row.RewardType == EChristmasRewardType.Gem) UserDataManager.Wallet.UpdateGem(row.identifier, source);
        else if (row.RewardType == EChristmasRewardType.Skin) SkinShopManager.Instance.PurchaseSkin(row.identifier, equip: true);
        else GlobalRewardManager.Instance.ShowBoxOpenView(ERewardBoxType.Mega, row.identifier, source);
    }
}
