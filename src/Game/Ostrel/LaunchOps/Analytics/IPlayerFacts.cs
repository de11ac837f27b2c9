using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

/// <summary>What events tell of the player who caused them. The game answers as things stand at that moment.</summary>
public interface IPlayerFacts
{
    string DeviceId { get; }

    /// <summary>Which rules are being tried out on him.</summary>
    string UserGroup { get; }

    /// <summary>Days since the first start.</summary>
    int CalendarDay { get; }

    /// <summary>Days on which he played.</summary>
    int PlayDay { get; }

    int StageNumber { get; }

    int StageAttempt { get; }

    int TotalAttempt { get; }

    /// <summary>In matches of this stage, in seconds.</summary>
    double StagePlaytime { get; }

    /// <summary>In all matches, in seconds.</summary>
    double TotalPlaytime { get; }

    int StageRVWatchCount { get; }

    int TotalRVWatchCount { get; }

    int StageISWatchCount { get; }

    int TotalISWatchCount { get; }

    bool IsVip { get; }

    int EquippedSkinID { get; }

    /// <summary>The name of the skin's material.</summary>
    string EquippedSkinName { get; }

    int EquippedFeedID { get; }

    int SkinCount { get; }

    int FeedCount { get; }

    bool IsSoundOn { get; }

    bool IsHapticOn { get; }

    bool IsWebIndexingOn { get; }

    /// <summary>How many follows were rewarded.</summary>
    int SocialFollowCount { get; }

    /// <summary>Starts today, with this one.</summary>
    int AppOpensToday { get; }

    int ShopVisitsToday { get; }

    int SkinShopVisitsToday { get; }

    int StepUpVisitsToday { get; }

    int StepUpVideosToday { get; }

    int LuckySpinVisitsToday { get; }

    RestaurantCounters RestaurantCounters { get; }

    /// <summary>How often an upgrade was bought.</summary>
    int GetUpgrade(EUpgradeType type);

    long GetBalance(ECurrencyType type);

    /// <summary>All that the player ever got of a currency.</summary>
    long GetTotalGet(ECurrencyType type);

    /// <summary>All that he ever spent of it.</summary>
    long GetTotalUse(ECurrencyType type);
}
