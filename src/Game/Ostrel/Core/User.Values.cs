using System.Numerics;

namespace Ostrel.Core;

/// <summary>The values of the record. Changing one only marks it; <see cref="Save"/> writes it.</summary>
public static partial class User
{
    public static int Coin
    {
        get => Data.coin;
        set
        {
            Set(ref Data.coin, Math.Max(0, value));
            Current.TellCoin(Data.coin);
        }
    }

    public static BigInteger BigCoin
    {
        get => Loaded.BigCoin;
        set
        {
            Current.BigCoin = BigInteger.Max(0, value);
            Current.IsDirty = true;
            Current.TellBigCoin(Current.BigCoin);
        }
    }

    public static bool NoAds
    {
        get => Data.no_ads;
        set
        {
            if (Data.no_ads == value) return;
            Set(ref Data.no_ads, value);
            Current.RefreshNoAds?.Invoke();
        }
    }

    public static bool IsOnOpenAppAds
    {
        get => Data.isOnOpenAppAds;
        set
        {
            if (Data.isOnOpenAppAds != value) Set(ref Data.isOnOpenAppAds, value);
        }
    }

    /// <summary>The player's id at the analytics service; the first one stays.</summary>
    public static string? ANALYTICS_UID
    {
        get => Current.Data?.fb_id;
        set
        {
            if (string.IsNullOrEmpty(Data.fb_id)) Set(ref Data.fb_id, value ?? "");
        }
    }

    public static int Stage { get => Data.stage; set => Set(ref Data.stage, value); }

    public static int CurStage { get => Data.cur_stage; set => Set(ref Data.cur_stage, value); }

    public static int Level { get => Data.level; set => Set(ref Data.level, value); }

    public static int RoundCoin { get => Data.roundCoin; set => Set(ref Data.roundCoin, Math.Max(0, value)); }

    public static int Key { get => Data.key; set => Set(ref Data.key, Math.Max(0, value)); }

    public static int Score { get => Data.score; set => Set(ref Data.score, value); }

    public static int LastRanking { get => Data.last_ranking; set => Set(ref Data.last_ranking, value); }

    public static string NickName { get => Data.nick_name; set => Set(ref Data.nick_name, value); }

    public static string Country { get => Data.country; set => Set(ref Data.country, value); }

    public static bool IsCountryUnlocked { get => Data.is_country_unlocked; set => Set(ref Data.is_country_unlocked, value); }

    public static int Color { get => Data.color; set => Set(ref Data.color, value); }

    public static int Skin { get => Data.skin; set => Set(ref Data.skin, value); }

    public static int Item { get => Data.item; set => Set(ref Data.item, value); }

    public static bool IsRewardShown { get => Data.is_reward_shown; set => Set(ref Data.is_reward_shown, value); }

    public static int PurchaseCount { get => Data.purchaseCount; set => Set(ref Data.purchaseCount, value); }

    public static int AdImpressionCount { get => Data.adimpressionCount; set => Set(ref Data.adimpressionCount, value); }

    public static int RvImpressionCount { get => Data.rvimpressionCount; set => Set(ref Data.rvimpressionCount, value); }

    public static int IsImpressionCount { get => Data.isimpressionCount; set => Set(ref Data.isimpressionCount, value); }

    public static float TotalIapRev { get => Data.totalIapRev; set => Set(ref Data.totalIapRev, value); }

    public static float TotalIaaRev { get => Data.totalIaaRev; set => Set(ref Data.totalIaaRev, value); }

    public static float TotalAdRvRev { get => Data.totalAdRvRev; set => Set(ref Data.totalAdRvRev, value); }

    public static float LastRvRev { get => Data.lastRvRev; set => Set(ref Data.lastRvRev, value); }

    /// <summary>Coins lost in the last round of this run.</summary>
    public static int LastLoseCoin { get => Current.LastLoseCoin; set => Current.LastLoseCoin = value; }

    /// <summary>Called when ads are switched off or on.</summary>
    public static Action? RefreshNoAds { get => Current.RefreshNoAds; set => Current.RefreshNoAds = value; }

    /// <summary>When the last full-screen ad closed, or the game started.</summary>
    public static DateTime LastAdTime
    {
        get => Current.LastAdTime;
        set => Current.LastAdTime = value;
    }
}
