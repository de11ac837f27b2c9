using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Shop;

/// <summary>A pack that costs money.</summary>
public abstract class BaseIapPackage : BasePackage, IIapPackage
{
    protected BaseIapPackage(ShopIapData row, ActiveTimer? activeChecker)
        : base(row) => (NameEnum, ActiveChecker) = (row.ProductEnum, activeChecker);

    public EProductName NameEnum { get; }

    /// <summary>When it is on sale; none for one that always is.</summary>
    public ActiveTimer? ActiveChecker { get; }

    public abstract EProductCategory CategoryEnum { get; }

    /// <summary>One that is bought once for good, or for as long as the player subscribes.</summary>
    public bool IsLasting => CategoryEnum != EProductCategory.Consumable;

    /// <summary>The skins in it. What the catalogue doesn't know is left out.</summary>
    public IEnumerable<SkinItem> Skins => RewardInstList_NoCurrency.Where(static reward => reward.IsTargetSkin)
        .Select(static reward => SkinManager.Instance.GetSkinItem(reward.Identifier)).OfType<SkinItem>();

    public SourceInfo Source => new(ECurrencySource.Shop, NameEnum.ToString());

    /// <summary>Its price as the store writes it. False and an empty text while that isn't known.</summary>
    public bool TryGetLocalPrice(out string price)
    {
        price = App.Services.Store.FindPrice(NameEnum.ToString()) ?? "";
        return price.Length > 0;
    }

    public bool IsPurchased() => ShopManager.Instance.IsPurchased(NameEnum);

    public bool ContainsSkin(int skinID) =>
        RewardInstList_NoCurrency.Exists(reward => reward.RewardType == EGlobalRewardType.TargetSkin && reward.Identifier == skinID);

    public bool ContainsFeedSkin(int feedSkinID) =>
        RewardInstList_NoCurrency.Exists(reward => reward.RewardType == EGlobalRewardType.TargetFeed && reward.Identifier == feedSkinID);

    /// <summary>Grants all that is in it. The shop does so once for each purchase.</summary>
    /// <param name="hasCoins">The player got them already, before the game ended in the middle of this.</param>
    /// <param name="hasGems">The same of the gems.</param>
    public void ApplyPackage(bool hasCoins = false, bool hasGems = false)
    {
        if (!hasCoins) GrantCoins();
        if (!hasGems) GrantGems();
        ApplyLasting();
    }

    /// <summary>Grants what stays with its owner, and neither coins nor gems: he has had those.</summary>
    public void ApplyLasting()
    {
        if (IsLasting) ShopManager.Instance.Own(NameEnum);
        OnApplyPackage();
    }

    /// <summary>Grants what only this kind holds.</summary>
    protected abstract void OnApplyPackage();

    protected void GrantSkins(int[] skinIDs)
    {
        foreach (int id in skinIDs)
        {
            SkinShopManager.Instance.PurchaseSkin(id, equip: true);
            AnalyticsHelper.Currency.SendEvent_Get_Skin(Source, EGainSkinType.SnakeSkin, id);
        }

        Printer.Log("OnApplyPackage", $"{CategoryEnum} 상품의 {skinIDs.Length}개 스킨을 지급합니다.");
    }

    protected void GrantFeedSkins(int[] feedIDs)
    {
        foreach (int id in feedIDs)
        {
            FeedShopManager.Instance.PurchaseFeed(id, equip: true);
            AnalyticsHelper.Currency.SendEvent_Get_Skin(Source, EGainSkinType.FeedSkin, id);
        }

        // Who owns a look must be able to choose it.
        if (feedIDs.Length > 0 && !CustomShopManager.Instance.IsUnlocked(ECustomType.Feed))
            CustomShopManager.Instance.ForceUnlockButton(ECustomType.Feed);
        Printer.Log("OnApplyPackage", $"{CategoryEnum} 상품의 {feedIDs.Length}개 먹이 스킨을 지급합니다.");
    }

    // The view of the rewards covers the counters: nothing needs to fly there.
    private void GrantCoins()
    {
        CoinHUD.UseFX(false);
        UserDataManager.Wallet.UpdateCoin(WithBonus(CalculateCoin(), CalculateBonusCoin), Source);
        CoinHUD.UseFX(true);
    }

    private void GrantGems()
    {
        GemHUD.UseFX(false);
        UserDataManager.Wallet.UpdateGem(WithBonus(CalculateGem(), CalculateBonusGem), Source);
        GemHUD.UseFX(true);
    }
}
