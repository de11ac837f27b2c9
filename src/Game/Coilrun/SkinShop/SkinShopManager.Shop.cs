/*
 * Runs the skin shop from its opening to the purchase. Show looks for the current offers, creates
 * the view if there is none, and selects the worn skin; the view then calls back through the
 * context that it got in CreateShopView. SelectSkin records the choice in _selectSkinID, which the
 * equip and purchase buttons act on. A purchase passes CheckLock, is paid with currency or videos,
 * and ends in Reveal, which grants the skin, shows it and selects it again.
 */
using Coilrun.CustomShop;
using Coilrun.Lobby;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>The skin shop: what the player looks at there, and how he gets it.</summary>
public sealed partial class SkinShopManager
{
    private const string PATH_SKIN_SHOP_VIEW = "SkinShop/SkinShopView";

    // Behind the id of a skin: whether it has come out of its shadow, and how many of its videos were watched.
    private const string UNLOCK_KEY = "skin_ul";
    /// <summary>
    /// These suffixes are part of saved keys, so skin 12 is stored under "12skin_rv_count";
    /// changing them would lose sight of what players have saved.
    /// </summary>
    private const string RV_COUNT_KEY = "skin_rv_count";

    /// <summary>
    /// Hiding keeps the view for the next visit. It can also be gone while the field still holds
    /// it, so test IsGone before use.
    /// </summary>
    private SkinShopView? _skinShopView;
    private int _selectSkinID;

    private bool IsShopOpen => !_skinShopView.IsGone() && _skinShopView.SceneObject.ActiveSelf;

    /// <summary>Opens the shop with the skin that he wears.</summary>
    /// <param name="viewParent">Where it belongs.</param>
    /// <param name="customMenu">The menu that it takes in.</param>
    public void Show(RectTransform viewParent, CustomMenuGroup customMenu)
    {
        // A winter may have begun or ended since.
        bool isChanged = FindOffers();
        if (_skinShopView.IsGone()) _skinShopView = CreateShopView(viewParent);
        if (_skinShopView is null) return;
        // Has to come before the view is shown, or lists made for the former offers could appear
        // again.
        if (isChanged) _skinShopView.ClearLists();
        _skinShopView.Show(customMenu.RTF, EquipSkinID);
        ShowRedDot();
        // Each visit starts from the worn skin, whatever was selected at the last one.
        SelectSkin(EquipSkinID);
        RefreshGemRVButton();
        UserDataManager.Analytics.OnVisitSource(ESourceType.SkinShop);
        AnalyticsHelper.Do_SendCustomEvent_SkinShopEnter();
    }

    public void Hide()
    {
        // A second call, or one before the shop was opened, neither hides nor saves anything.
        if (!IsShopOpen) return;
        _skinShopView!.Hide();
        SaveUserData();
    }

    /// <summary>Whether a skin can't be bought now. The player has been told why, or is on his way to where he gets it.</summary>
    public bool CheckLock(int skinID)
    {
        // Without any offers every skin counts as locked, and no toast is shown.
        if (_datasByGrade.Count == 0) return true;
        // A skin without a row gives null and ends in the default, so it isn't locked;
        // OnClickPurchaseSkin looks for the row itself afterwards. A shadow that has come out
        // lands there too and can be bought.
        switch (FindRow(skinID)?.UnlockType)
        {
            case ESkinUnlockType.Shadow_unlock when !IsUncovered(skinID):
                TemporaryViewHelper.ShowToast(LocaleKey.PLAY_TO_UNLOCK);
                return true;
            case ESkinUnlockType.Event_Unlock:
                if (IsChristmas(skinID)) ChristmasEventManager.Instance.ShowShopView();
                else TellSource(skinID);
                return true;
            case ESkinUnlockType.MonthlyVIPSubscribe_Unlock:
                TemporaryViewHelper.ShowToast(LocaleKey.SHOP_VIP_BT_TOAST);
                return true;
            case ESkinUnlockType.Purchase_Unlock:
                GoToShop(EShopScrollType.Package);
                // The package section is opened first, then turned to the page for this skin.
                ShopManager.Instance.PageBySkin(skinID);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Lets a skin swim in the shop, with the way to get it. Nothing happens before the shop was first opened.</summary>
    public void SelectSkin(int skinID)
    {
        if (_skinShopView.IsGone()) return;
        // Without a row the former selection stays, in the field as well as in the view.
        if (FindRow(skinID) is not { } row)
        {
            Printer.Error("SelectSkin", $"SkinShopDataGroup:{_shopGroup} SkinID:{skinID} 스킨 상점 데이터가 없습니다.");
            return;
        }

        _selectSkinID = skinID;
        RemoveNewSkin(skinID);
        _skinShopView.SelectSkin(row);
        Printer.Log("SelectSkin", $"선택한 스킨 ID : {skinID}");
    }

    private SkinShopView? CreateShopView(RectTransform parent)
    {
        var view = ObjectUtil.OpenView<SkinShopView>(PATH_SKIN_SHOP_VIEW, parent);
        // The view gets methods instead of values, so each call answers with the state of that
        // moment; the equip button, for one, reads _selectSkinID when it is pressed. The
        // dictionary is handed over once, so assigning another to _datasByGrade would not reach a
        // view that already exists.
        view?.Init(new SkinShopViewContext
        {
            DataDict = _datasByGrade,
            GetItem = GetShopItem,
            GetBalance = UserDataManager.Wallet.GetValue,
            IsVip = ShopManager.Instance.CheckVIP,
            HasLimitedGemVideos = static () => RemoteConfig.AB_S_RV.RemoteConfigAsInt() != 0,
            OnClickSelect = SelectSkin,
            OnClickPurchase = OnClickPurchaseSkin,
            OnClickEquip = () => EquipSkin(_selectSkinID),
            OnClickVIP = OnClickVIP,
            GetGem = OnClickGem,
            GetGemInfinite = OnClickGem_Infinite,
        });
        return view;
    }

    /// <summary>
    /// The balance passed in isn't read; the view has GetBalance for that. A hidden shop is left
    /// alone.
    /// </summary>
    private void RefreshPrice(long balance)
    {
        if (IsShopOpen) _skinShopView!.RefreshCurrencyUI();
    }

    /// <summary>
    /// Makes a new snapshot on each call, so an item that was kept doesn't follow later changes.
    /// Watched videos are capped at the price: 5 watched at a price of 3 give 3, and the tile reads
    /// "3/3" instead of "5/3".
    /// </summary>
    private SkinShopItem GetShopItem(SkinShopData row)
    {
        int skinID = row.skin_id;
        return new SkinShopItem(SkinManager.Instance.GetSkinItem(skinID), row)
        {
            IsOwned = HasSkin(skinID),
            IsWorn = skinID == EquipSkinID,
            IsNew = _newSkins.Contains(skinID),
            IsUncovered = IsUncovered(skinID),
            PlaysLeft = CountPlaysLeft(skinID),
            VideosWatched = Math.Min(VideosWatched(skinID), row.price_value),
        };
    }

    // One shadow after the other, without those whose skins he has.
    private int? CountPlaysLeft(int skinID)
    {
        // Walks the shadows from the current order up to the wanted skin and adds up the plays.
        // The current shadow adds its own ShadowPlayCount, the later ones their full play_count,
        // and owned skins nothing. With 2 for the current one, an owned one next and then one of
        // 5, the third gives 2 + 0 + 5 = 7. The orders must have no gap, since the first missing
        // one ends the walk.
        var shadow = UserDataManager.ShadowSkin;
        int plays = 0;
        for (int order = shadow.ShadowOrder; ShadowRewardData.GetDataByOrder(order) is { } row; order++)
        {
            if (!HasSkin(row.reward_value)) plays += row.reward_value == shadow.ShadowRewardID ? shadow.ShadowPlayCount : row.play_count;
            if (row.reward_value == skinID) return plays;
        }

        // Not among the shadows still to come, so there is no number to show.
        return null;
    }

    /// <summary>
    /// ShowShadowSkinOfferView writes this 1 when it offers the skin, even if the player declines.
    /// </summary>
    private static bool IsUncovered(int skinID) => Host.Current.Preferences.GetInt(skinID + UNLOCK_KEY) == 1;

    private static int VideosWatched(int skinID) => Host.Current.Preferences.GetInt(skinID + RV_COUNT_KEY);

    /// <summary>
    /// Unlike RefreshPrice this reaches a hidden view as well.
    /// </summary>
    private void ShowRedDot()
    {
        if (!_skinShopView.IsGone()) _skinShopView.RefreshRedDots();
    }

    private void OnClickPurchaseSkin()
    {
        // Held in a local, so that the whole purchase is about one skin even if the selection
        // changes.
        int skinID = _selectSkinID;
        // CheckLock does more than answer: it may show a toast or open another view, so call it
        // once per press.
        if (HasSkin(skinID) || CheckLock(skinID)) return;
        if (FindRow(skinID) is not { } row)
        {
            Printer.Error("OnClickPurchaseSkin", $"SkinID:{skinID} 상점 데이터가 없습니다.");
            return;
        }

        switch (row.CurrencyType)
        {
            case ECurrencyType.Coin or ECurrencyType.Gem:
                Buy(row);
                break;
            case ECurrencyType.RV:
                PayWithVideo(row);
                break;
            case ECurrencyType.Apple:
                TellSource(skinID);
                break;
        }
    }

    private void Buy(SkinShopData row)
    {
        // With too little in the wallet he is offered more of that currency, and this purchase
        // ends here.
        if (!UserDataManager.Wallet.CheckEnoughPrice(row.CurrencyType, row.price_value, out long neededAmount))
        {
            ShopManager.Instance.ShowCurrencyOfferView(row.CurrencyType, neededAmount, null);
            return;
        }

        var source = new SourceInfo(ECurrencySource.SkinShop, row.skin_id);
        Reveal(row.skin_id, source);
        UserDataManager.Wallet.Spend(row.CurrencyType, row.price_value, source);
    }

    private void PayWithVideo(SkinShopData row)
    {
        int watched = VideosWatched(row.skin_id);
        // The price may have sunk since he watched the last one.
        if (watched >= row.price_value)
        {
            OnVideosWatched(row, watched);
            return;
        }

        // A video that wasn't earned changes nothing. The count from before the video is raised by
        // one: 2 of 3 becomes 3, and the skin is his.
        VideoOffer.WatchQuietly(ERewardedPlacement.Skin_Reward, isEarned =>
        {
            if (isEarned) OnVideosWatched(row, watched + 1);
        });
    }

    private void OnVideosWatched(SkinShopData row, int watched)
    {
        if (watched >= row.price_value)
        {
            Reveal(row.skin_id, new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Skin_Reward)));
            return;
        }

        // Saved just while videos are still missing; the one that completes the price leads
        // straight to the skin. Selecting the skin again lets the view show the new count.
        Host.Current.Preferences.Set(row.skin_id + RV_COUNT_KEY, watched);
        SelectSkin(row.skin_id);
    }

    /// <summary>
    /// He chose this skin himself, so he may put it on even if he wears a rarer one. The shop
    /// selects it again once he has left the reward view.
    /// </summary>
    private void Reveal(int skinID, SourceInfo source) =>
        ShowSkinRewardView_Immediate(skinID, source, () => SelectSkin(skinID), isForceEquip: true);

    private static void TellSource(int skinID)
    {
        // A skin can have several sources, and the order of the tests below decides which one he
        // is told: Christmas, snack event, mission chapter, achievement. If none fits, he is told
        // to play on.
        var chapter = MissionChapterData.GetDataList()
            .Find(chapter => chapter.RewardType == EMissionRewardType.Skin && chapter.RewardIdentifier == skinID);
        bool isAward = AchievementReward.Datas.Values
            .Any(step => step.RewardType == EGlobalRewardType.TargetSkin && step.reward_value == skinID);
        if (IsChristmas(skinID)) TemporaryViewHelper.ShowToast(LocaleKey.PLAY_CHRISTMAS_EVENT_MODE);
        else if (SkinManager.Instance.GetSkinItem(skinID) is { Type: ESkinType.Snack }) TemporaryViewHelper.ShowToast(LocaleKey.PLAY_SNACK_EVENT_MODE);
        else if (chapter is not null) TemporaryViewHelper.ShowToast(LocaleKey.SKINSHOP_PRIZE_MISSION, chapter.Chapter);
        else TemporaryViewHelper.ShowToast(isAward ? LocaleKey.SKINSHOP_PRIZE_ACHIEVEMENT : LocaleKey.PLAY_TO_UNLOCK);
    }

    private static void OnClickVIP() => GoToShop(EShopScrollType.VIP);

    private static void GoToShop(EShopScrollType section)
    {
        // Both sources are set before the menu changes, so they are in place when the shop opens.
        AnalyticsHelper.Shop.SetShopSource(AnalyticsHelper.EShopSource.SkinShop);
        AnalyticsHelper.Shop.SetVipShopSource(AnalyticsHelper.EVipShopSource.SkinShop);
        LobbyManager.Instance.SetMenu(ELobbyButtonType.Shop, section);
    }
}
