/*
 * Gathers read-only answers about the player behind IPlayerFacts by forwarding each question to
 * whoever holds the value: the models of UserDataManager, the shop, skin and social managers, or
 * the play-day tracker. Nothing is stored or cached here, so two reads can differ when play goes
 * on between them. UserDataManager.Init has to run first, since the models hold only their
 * starting values until they are opened.
 */
using Coilrun.CoinReward;
using Coilrun.FeedShop;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Social;
using Coilrun.WebIndexing;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>Answers for this player.</summary>
public sealed class PlayerFacts : IPlayerFacts
{
    /// <summary>
    /// Empty until UserDataManager.Init has loaded or generated it.
    /// </summary>
    public string DeviceId => UserDataManager.UserDeviceId;

    public string UserGroup => CurrencyTestHelper.UserGroup;

    public int CalendarDay => PlayDaysTracker.CalenderDay;

    public int PlayDay => PlayDaysTracker.PlayDay;

    public int StageNumber => UserDataManager.Stage.StageNumber;

    public int StageAttempt => UserDataManager.Stage.StageAttempt;

    public int TotalAttempt => UserDataManager.Stage.TotalAttempt;

    public double StagePlaytime => UserDataManager.Playtime.StagePlaytime;

    /// <summary>
    /// The time counted in matches, not the wider TotalPlayTime that also runs outside them.
    /// </summary>
    public double TotalPlaytime => UserDataManager.Playtime.TotalPlayTime_Ingame;

    public int StageRVWatchCount => UserDataManager.Analytics.StageRVWatchCount;

    public int TotalRVWatchCount => UserDataManager.Analytics.TotalRVWatchCount;

    public int StageISWatchCount => UserDataManager.Analytics.StageISWatchCount;

    public int TotalISWatchCount => UserDataManager.Analytics.TotalISWatchCount;

    public bool IsVip => ShopManager.Instance.CheckVIP();

    public int EquippedSkinID => SkinShopManager.Instance.EquipSkinID;

    /// <summary>
    /// The id comes from the skin shop and the name from the skin table; an id without an entry
    /// there gives an empty text instead of null.
    /// </summary>
    public string EquippedSkinName => SkinManager.Instance.GetSkinItem(EquippedSkinID)?.MaterialName ?? "";

    public int EquippedFeedID => FeedShopManager.Instance.EquipFeedID;

    public int SkinCount => SkinShopManager.Instance.HasSkinCount;

    public int FeedCount => FeedShopManager.Instance.HasFeedCount;

    public bool IsSoundOn => UserDataManager.Setting.SoundActive;

    public bool IsHapticOn => UserDataManager.Setting.HapticActive;

    public bool IsWebIndexingOn => WebIndexingManager.IsWebIndexingOptIn;

    public int SocialFollowCount => SocialManager.Instance.FollowCount;

    public int AppOpensToday => UserDataManager.Analytics.AppOpen_DailyCount;

    public int ShopVisitsToday => UserDataManager.Analytics.Shop_DailyVisitCount;

    public int SkinShopVisitsToday => UserDataManager.Analytics.Skin_DailyVisitCount;

    public int StepUpVisitsToday => UserDataManager.Analytics.Stepup_DailyVisitCount;

    public int StepUpVideosToday => UserDataManager.Analytics.Stepup_DailyRVShowCount;

    public int LuckySpinVisitsToday => UserDataManager.Analytics.Luckyspin_DailyVisitCount;

    public RestaurantCounters RestaurantCounters => RestaurantDataManager.Instance.GetCounters();

    public int GetUpgrade(EUpgradeType type) => UserDataManager.Upgrade.GetValue(type);

    public long GetBalance(ECurrencyType type) => UserDataManager.Wallet.GetValue(type);

    /// <summary>
    /// Only Gem is told apart: another type gets the coin total, whereas GetBalance answers 0 for a
    /// type that is neither coin nor gem.
    /// </summary>
    public long GetTotalGet(ECurrencyType type) =>
        type == ECurrencyType.Gem ? UserDataManager.Wallet.Total_Gem_Get : UserDataManager.Wallet.Total_Coin_Get;

    /// <summary>
    /// Chooses as GetTotalGet does, so the two stay comparable for the same type.
    /// </summary>
    public long GetTotalUse(ECurrencyType type) =>
        type == ECurrencyType.Gem ? UserDataManager.Wallet.Total_Gem_Use : UserDataManager.Wallet.Total_Coin_Use;
}
