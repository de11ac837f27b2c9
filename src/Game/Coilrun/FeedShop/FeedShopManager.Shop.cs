using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.Feed;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.FeedShop;

/// <summary>The shop: what is new in it, what the player selects there, and how he pays.</summary>
public sealed partial class FeedShopManager
{
    private const string PATH_SHOP_VIEW = "FeedShop/FeedShopView";
    private const string PATH_REWARD_VIEW = "FeedShop/FeedRewardView";

    private FeedShopView? _feedShopView;
    private int _selectedFeedID;

    /// <summary>The shop, while the player is in it.</summary>
    private FeedShopView? OpenShop => _feedShopView is { IsActiveAndEnabled: true } ? _feedShopView : null;

    // The second look of the shop.
    private int WelcomeFeedID => _feedShopDataDict.Values.Order().ElementAt(1).feed_id;

    /// <param name="viewParent">Where the shop belongs.</param>
    /// <param name="customMenu">The menu that it takes in.</param>
    public void Show(RectTransform viewParent, CustomMenuGroup customMenu)
    {
        Hide();
        if (_feedShopView.IsGone()) _feedShopView = CreateView(viewParent);
        if (_feedShopView is not { } view) return;
        UserDataManager.Wallet.OnChangedGemEvent += RefreshPrice;
        UserDataManager.Wallet.OnChangedCoinEvent += RefreshPrice;
        view.Show(customMenu.RTF, EquipFeedID);
        SelectFeed(EquipFeedID);
        foreach (int feedID in _newFeeds) view.SetActiveRedDot(feedID, true);
        if (ShowCount++ == 0) GiveWelcomeFeed(view);
        Save();
    }

    public void Hide()
    {
        if (OpenShop is not { } view) return;
        UserDataManager.Wallet.OnChangedGemEvent -= RefreshPrice;
        UserDataManager.Wallet.OnChangedCoinEvent -= RefreshPrice;
        view.Hide();
        Save();
    }

    /// <summary>Takes the shop out of memory. The next visit makes a new one.</summary>
    public void Release()
    {
        Hide();
        if (!_feedShopView.IsGone()) _feedShopView.SceneObject.Destroy();
        _feedShopView = null;
    }

    /// <summary>The shop opens before the player has been there: he gets what awaits him at his first visit.</summary>
    public void ForceUnlock()
    {
        ShowCount++;
        PurchaseFeed(WelcomeFeedID, equip: false);
    }

    /// <summary>Shows a look large in the shop. It isn't new any more.</summary>
    public void SelectFeed(int feedID)
    {
        _selectedFeedID = feedID;
        OpenShop?.SelectFeed(_hasFeeds, feedID, EquipFeedID);
        // In a shop that waits behind another screen nobody sees it.
        if (!_feedShopView.IsGone() && OpenShop is null) return;
        _newFeeds.Remove(feedID);
        OpenShop?.SetActiveRedDot(feedID, false);
    }

    /// <summary>Grants a look, chooses it and presents it, also one that he had already.</summary>
    /// <param name="feedID">The look.</param>
    /// <param name="sourceInfo">What he has it from.</param>
    /// <param name="doneCallback">Called when he has seen it; at once when there is nothing to see.</param>
    public void ShowFeedRewardView(int feedID, SourceInfo sourceInfo, Action? doneCallback)
    {
        if (FindRow(feedID) is not { } row)
        {
            doneCallback?.Invoke();
            return;
        }

        PurchaseFeed(feedID, equip: true);
        AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.FeedSkin, feedID);
        if (ObjectUtil.OpenView<FeedRewardView>(PATH_REWARD_VIEW, missing: doneCallback) is not { } view) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Food_Skin_Reward_Open);
        view.Init(isShowEquip: true, row, doneCallback, () =>
        {
            Choose(feedID);
            doneCallback?.Invoke();
        });
    }

    private FeedShopView? CreateView(RectTransform parent)
    {
        var view = ObjectUtil.OpenView<FeedShopView>(PATH_SHOP_VIEW, parent);
        view?.Init(new FeedShopViewContext
        {
            DataDict = _feedShopDataDict,
            GetFeedItem = FeedManager.Instance.GetFeedItem,
            GetAbilityData = FeedManager.Instance.GetAbilityData,
            GetRVCount = feedID => _rvDataDict.GetValueOrDefault(feedID),
            IsAffordable = UserDataManager.Wallet.CheckEnoughPrice,
            GemReward = RemoteConfig.S_RV_VALUE.RemoteConfigAsInt(),
            OnClickSelect = SelectFeed,
            OnClickEquip = () => Choose(_selectedFeedID),
            OnClickPurchase = OnClickPurchaseFeed,
            OnClickGemRV = OnClickGemRV,
        });
        return view;
    }

    private void RefreshPrice(long balance) => OpenShop?.RefreshCurrencyUI();

    private void Choose(int feedID)
    {
        EquipFeed(feedID);
        Save();
    }

    private void GiveWelcomeFeed(FeedShopView view)
    {
        int gift = WelcomeFeedID;
        PurchaseFeed(gift, equip: false);
        SelectFeed(BASIC_FEED_ID);
        view.GuideItemView(gift);
    }

    private void AddNewFeed(int feedID)
    {
        // What he gets in the shop he sees there.
        if (feedID != BASIC_FEED_ID && OpenShop is null) _newFeeds.Add(feedID);
    }

    private void OnClickPurchaseFeed()
    {
        int feedID = _selectedFeedID;
        if (HasFeedSkin(feedID) || FindRow(feedID) is not { } row) return;
        if (row.UnlockType == ESkinUnlockType.Purchase_Unlock) ShowPackage(feedID);
        else if (row.CurrencyType is ECurrencyType.Gem or ECurrencyType.Coin) Pay(row);
        else if (row.CurrencyType == ECurrencyType.RV) PayWithVideo(row);
    }

    private static void ShowPackage(int feedID)
    {
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.SkinShop);
        AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.SkinShop);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, EShopScrollType.Package);
        ShopManager.Instance.PageByFeedSkin(feedID);
    }

    private void Pay(FeedShopData row)
    {
        var wallet = UserDataManager.Wallet;
        if (!wallet.CheckEnoughPrice(row.CurrencyType, row.price_value, out long neededAmount))
        {
            ShopManager.Instance.ShowCurrencyOfferView(row.CurrencyType, neededAmount, null);
            return;
        }

        var source = new SourceInfo(ECurrencySource.FeedShop, row.feed_id);
        ShowFeedRewardView(row.feed_id, new SourceInfo(ECurrencySource.FeedShop), () => SelectFeed(row.feed_id));
        wallet.Spend(row.CurrencyType, row.price_value, source);
    }

    // Each video counts; the last one brings the look.
    private void PayWithVideo(FeedShopData row) => VideoOffer.Watch(ERewardedPlacement.Feed_Reward, isEarned =>
    {
        if (!isEarned) return;
        if (_rvDataDict[row.feed_id] + 1 < row.price_value)
        {
            _rvDataDict[row.feed_id]++;
            SelectFeed(row.feed_id);
            Save();
            return;
        }

        var source = new SourceInfo(ECurrencySource.FeedShop, nameof(ERewardedPlacement.Feed_Reward));
        ShowFeedRewardView(row.feed_id, source, () => SelectFeed(row.feed_id));
    });

    private static void OnClickGemRV(Vector3 spreadPoint) => VideoOffer.Watch(ERewardedPlacement.FoodSkin_RewardCurrency, isEarned =>
    {
        if (!isEarned) return;
        var source = new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.FoodSkin_RewardCurrency));
        Payout.GiveGems(RemoteConfig.S_RV_VALUE.RemoteConfigAsInt(), source, spreadPoint);
    });
}
