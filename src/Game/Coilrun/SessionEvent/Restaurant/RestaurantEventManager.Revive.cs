using Coilrun.SessionEvent.Restaurant.UI;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>Whoever dies before the boss loses his multiplier, unless he lives on.</summary>
public sealed partial class RestaurantEventManager
{
    private RestaurantReviveView? _reviveView;

    /// <summary>How many lives the race grants in a match; 0 without one.</summary>
    public int ReviveLimit => IsRacing ? RaceConfig.Number(RestaurantEventConfig.REVIVE_AMOUNT) : 0;

    /// <summary>What a life costs in gems.</summary>
    /// <param name="playerReviveCount">Those that he had in this match.</param>
    public static int GetRevivePrice(int playerReviveCount) => RaceConfig.Number(
        playerReviveCount == 0 ? RestaurantEventConfig.REVIVE_FIRST_PRICE : RestaurantEventConfig.REVIVE_SECOND_PRICE);

    /// <summary>The race's own offer, after the player has declined that of the match.</summary>
    /// <param name="onRevive">Told what paid for his life.</param>
    /// <param name="onCancel">He declined, or can't be asked.</param>
    /// <param name="isVIPRevive">The membership pays for it.</param>
    /// <param name="playerReviveCount">Lives that he had in this match.</param>
    public void ShowReviveView(Action<EReviveType> onRevive, Action onCancel, bool isVIPRevive, int playerReviveCount)
    {
        CloseReviveView();
        var view = _reviveView = ObjectUtil.OpenView<RestaurantReviveView>(PATH_VIEW + nameof(RestaurantReviveView), missing: onCancel);
        if (view is null) return;
        int price = GetRevivePrice(playerReviveCount);
        view.Init(new RestaurantReviveContext
        {
            Multiplier = DescribeMultiplier(),
            Price = price,
            IsVipRevive = isVIPRevive,
            HasVipOffer = ReviveVipOffer.IsOpen,
            HasBanner = BannerHelper.IsBannerVisible,
            OnClickGem = () =>
            {
                if (OnBuyRevive(price)) Revive(EReviveType.GEM);
            },
            OnClickVideo = () => VideoOffer.WatchToPlayOn(
                ERewardedPlacement.DevOvEza_Revive, () => Revive(EReviveType.RV), Cancel),
            OnClickVipRevive = () => Revive(EReviveType.VIP),
            OnClickNoThanks = Cancel,
            OnClickBuyVip = () => ReviveVipOffer.Show(AnalyticsHelper.EVipShopSource.ReviveRestaurant, () =>
            {
                if (!view.IsGone()) view.Refresh(isVIPRevive || ShopManager.Instance.CheckVIP(), ReviveVipOffer.IsOpen);
                OnHideShop();
            }),
        });

        void Revive(EReviveType type)
        {
            CloseReviveView();
            onRevive(type);
        }

        void Cancel()
        {
            CloseReviveView();
            onCancel();
        }
    }

    /// <summary>The player lives on, whoever offered it.</summary>
    public void OnRevive(EReviveType type)
    {
        if (!IsRacing) return;
        Data.EventReviveCount++;
        if (type == EReviveType.GEM) Data.EventRevivesWithGems++;
        if (type == EReviveType.RV) Data.EventRevivesWithRV++;
    }

    // Whoever kept it would keep the match that it stood in.
    private void CloseReviveView()
    {
        TemporaryViewHelper.FadeAway(_reviveView);
        _reviveView = null;
    }

    private bool OnBuyRevive(int price)
    {
        var wallet = UserDataManager.Wallet;
        if (wallet.CheckEnoughPrice(ECurrencyType.Gem, price, out long needed))
        {
            wallet.UpdateGem(-price, new SourceInfo(ECurrencySource.RestaurantEvent));
            return true;
        }

        AnalyticsHelper.Shop.SetShopEntrySource("GEM");
        ShopManager.Instance.ShowCurrencyOfferView(ECurrencyType.Gem, needed, OnHideShop);
        return false;
    }

    private void OnHideShop()
    {
        if (GetStanding() is { } standing)
            AnalyticsHelper.Shop.SendEvent_DevOvEza_Revive_ShopClose(TimeUtil.GetRemainTimeText(Active.GetRemainingLiveTime()), standing);
    }
}
