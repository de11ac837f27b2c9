using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>How simulated players shop for skins: whatever is cheapest comes first.</summary>
internal static class SkinCustomer
{
    private static SkinShopManager Skins => SkinShopManager.Instance;

    /// <summary>Buys as long as the money lasts.</summary>
    /// <param name="currency">Coins, gems or videos.</param>
    /// <param name="budget">What may be spent.</param>
    /// <returns>What was.</returns>
    public static long Buy(ECurrencyType currency, long budget)
    {
        long spent = 0;
        while (FindCheapest(currency) is { } row && spent + row.price_value <= budget)
        {
            spent += row.price_value;
            var source = new SourceInfo(ECurrencySource.SkinShop, row.skin_id);
            if (currency == ECurrencyType.Coin) UserDataManager.Wallet.UpdateCoin(-row.price_value, source);
            else if (currency == ECurrencyType.Gem) UserDataManager.Wallet.UpdateGem(-row.price_value, source);
            Skins.ShowSkinRewardView_Immediate(row.skin_id, source, null);
            Skins.EquipSkin(row.skin_id);
        }

        return spent;
    }

    /// <summary>Counts a match for the skin in the shadow. Once it has come out of it he takes it, for the video that it costs.</summary>
    public static void LookIntoShadow()
    {
        var model = UserDataManager.ShadowSkin;
        var row = ShadowRewardData.GetDataByOrder(model.ShadowOrder);
        for (; row is not null && Skins.HasSkin(row.reward_value); row = ShadowRewardData.GetDataByOrder(model.ShadowOrder)) model.NextReward();
        if (row is null) return;
        model.SetReward(row);
        model.DecreasePlayCount();
        if (model.ShadowPlayCount > 0) return;
        Skins.PurchaseSkin(row.reward_value, equip: false);
        model.NextReward();
    }

    /// <summary>What he buys next.</summary>
    public static SkinShopData? FindCheapest(ECurrencyType currency) => Skins.SkinShopDataList
        .Where(row => row.CurrencyType == currency && row.UnlockType == ESkinUnlockType.Always_unlock)
        .Where(static row => row.VisibleType == ESkinVisibleType.Always && !Skins.HasSkin(row.skin_id))
        .MinBy(static row => row.price_value);
}
