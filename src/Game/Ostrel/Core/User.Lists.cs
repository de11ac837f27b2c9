using Engine;

namespace Ostrel.Core;

/// <summary>What the record keeps for each skin and each banner.</summary>
public static partial class User
{
    public static int GetSkinCnt(int id) => Get(Data.skin_piece_cnt, id);

    public static bool IsSkinFound(int id) => Get(Data.skin_find, id);

    public static bool IsSkinUnlocked(int id) => Get(Data.skin_unlock, id);

    public static void IncreaseSkinCnt(int id, int count) => Set(ref Data.skin_piece_cnt, id, GetSkinCnt(id) + count);

    public static void SetSkinFound(int id) => Set(ref Data.skin_find, id, true);

    public static void SetSkinUnlocked(int id) => Set(ref Data.skin_unlock, id, true);

    public static void SetSkinUnlockedAll()
    {
        Array.Fill(Data.skin_unlock, true);
        Current.IsDirty = true;
    }

    /// <summary>How often a banner was shown.</summary>
    public static int GetBannerCount(int id) => Get(Data.banner_total_cnt, id);

    /// <summary>How often it was shown today.</summary>
    public static int GetDailyBannerCount(int id)
    {
        BeginBannerDay(id);
        return Get(Data.banner_daily_cnt, id);
    }

    public static void IncreaseBannerCount(int id)
    {
        if (id >= Data.banner_total_cnt.Length) return;
        BeginBannerDay(id);
        Data.banner_total_cnt[id]++;
        Data.banner_daily_cnt[id]++;
        Current.IsDirty = true;
    }

    // The record has room for the day of the month only.
    private static void BeginBannerDay(int id)
    {
        int today = Host.Current.Clock.LocalNow.Day;
        if (id >= Data.banner_daily_time.Length || Data.banner_daily_time[id] == today) return;
        (Data.banner_daily_time[id], Data.banner_daily_cnt[id]) = (today, 0);
        Current.IsDirty = true;
    }

    private static T? Get<T>(T[] values, int id) => id < values.Length ? values[id] : default;

    private static void Set<T>(ref T[] values, int id, T value)
    {
        if (id >= values.Length) Array.Resize(ref values, id + 1);
        values[id] = value;
        Current.IsDirty = true;
    }
}
