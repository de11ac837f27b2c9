using System.Text.Json.Serialization;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Shop;

/// <summary>The gems of the day: the first are free, the others cost a video each.</summary>
public static class ShopUserData
{
    private static readonly LogClassPrinter Printer = new("ShopUserData", "#464646");
    private static readonly SaveFile<Record> Saved = new("gem_da_off");

    /// <summary>Gifts since the day began.</summary>
    public static int GemReceiveCount => Current.Count;

    /// <summary>Nobody has taken the free ones. A day that has ended meanwhile is only seen by <see cref="HasFreeGem"/>.</summary>
    public static bool IsExistFreeGem => GemReceiveCount == 0;

    /// <summary>The same, and a new day begins if it is time.</summary>
    public static bool HasFreeGem
    {
        get
        {
            if (IsGemReset) Reset_DailyOfferGem();
            return IsExistFreeGem;
        }
    }

    /// <summary>The day of the last gift is over.</summary>
    public static bool IsGemReset => TimeUtil.IsDayOver(Current.LastRefresh, User.LocalNow, RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt());

    private static Record Current => Host.Current.Get<Holder>().Record;

    public static void Load()
    {
        var record = Saved.Load();
        // Nobody knows any more from when the count is.
        if (record.LastRefresh == DateTime.MinValue) record = new Record { LastRefresh = User.LocalNow };
        Host.Current.Get<Holder>().Record = record;
        Printer.Log("Load", "상점 유저 데이터 로드에 성공했습니다.");
    }

    public static void Save()
    {
        if (Saved.Save(Current)) Printer.Log("Save", "상점 유저 데이터 세이브에 성공했습니다.");
    }

    /// <param name="isRv">He has watched a video for them.</param>
    /// <param name="gemCount">How many.</param>
    public static void Receive_DailyOfferGem(bool isRv, int gemCount)
    {
        var source = isRv
            ? new SourceInfo(ECurrencySource.RVReward, ERewardedPlacement.Shop_Daily_Offer.ToString())
            : new SourceInfo(ECurrencySource.Shop, "Free");
        UserDataManager.Wallet.UpdateGem(gemCount, source);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem);
        // Videos come after the free ones. Where those wait again, midnight came while he watched, and his counts for the day before.
        if (!(HasFreeGem && isRv)) Begin(GemReceiveCount + 1);
    }

    /// <summary>A new day begins.</summary>
    public static void Reset_DailyOfferGem() => Begin(0);

    private static void Begin(int count)
    {
        (Current.Count, Current.LastRefresh) = (count, User.LocalNow);
        Save();
    }

    private sealed class Holder
    {
        public Record Record { get; set; } = new();
    }

    private sealed class Record
    {
        [JsonPropertyName("k_shop_la_re_da")]
        public DateTime LastRefresh { get; set; }

        [JsonPropertyName("k_shop_re_co")]
        public int Count { get; set; }
    }
}
