using System.Collections;
using Coilrun.Shop;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Util;

namespace Coilrun.InterstitialAds;

/// <summary>Ends the ads for a time that the player has won, also across starts of the game. Bought once, they end for ever.</summary>
public sealed class TemporaryNoAdsManager : SingletonBase<TemporaryNoAdsManager>
{
    public const string KEY_NOADS_DATE = "k_ls_na_d";

    private static readonly LogClassPrinter Printer = new("TemporaryNoAdsManager", "#fff8dc");

    private Routine? _coNoadsCheck;

    private static DateTime Now => Host.Current.Clock.LocalNow;

    /// <summary>None is the smallest date.</summary>
    private static DateTime DueDate
    {
        get => Host.Current.Preferences.GetText(KEY_NOADS_DATE).ToDateTime();
        set
        {
            Host.Current.Preferences.Set(KEY_NOADS_DATE, value == default ? "" : value.DateTimeToString());
            Host.Current.Preferences.Flush();
        }
    }

    public void Init()
    {
        if (IsBought("Init")) return;
        if (DueDate != default) StartTimer(DueDate);
        // Nobody knows any more until when: that can't mean for ever.
        else if (User.NoAds) Expire();
        else Printer.Log("Init", "저장된 시간이 없습니다.");
    }

    /// <param name="dueDate">On the device's clock. A later one that is saved already stays.</param>
    public void Apply(DateTime dueDate)
    {
        if (IsBought("Apply") || DueDate >= dueDate) return;
        DueDate = dueDate;
        AdsHelper.Banner.Hide();
        User.NoAds = true;
        User.Save();
        Printer.Log("Apply", "노애즈 획득!");
        StartTimer(dueDate);
    }

    private static bool IsBought(string function)
    {
        if (!ShopManager.Instance.CheckNoAds()) return false;
        Printer.Log(function, "이미 노애즈를 구매하였습니다.");
        return true;
    }

    private void StartTimer(DateTime dueDate)
    {
        Printer.Log("StartTimer", $"{dueDate}에 노애즈가 만료됩니다.");
        App.SwapCoroutine(ref _coNoadsCheck, Co_Wait(dueDate));
    }

    private IEnumerator Co_Wait(DateTime dueDate)
    {
        while (Now < dueDate) yield return null;
        _coNoadsCheck = null;
        Expire();
    }

    private void Expire()
    {
        if (IsBought("Expire")) return;
        AdsHelper.Banner.Load(EBannerPosition.Bottom);
        AdsHelper.Banner.Show();
        User.NoAds = false;
        User.Save();
        DueDate = default;
        Printer.Log("Expire", "노애즈 만료!");
    }
}
