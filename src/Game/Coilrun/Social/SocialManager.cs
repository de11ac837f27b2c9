using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.UserData;
using Engine;
using Engine.Overlay;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Social;

/// <summary>
/// The makers' channels, and the coins for each one that the player goes to for the first time. A channel without a link
/// shows nowhere.
/// </summary>
public sealed class SocialManager : SingletonBase<SocialManager>
{
    /// <summary>Coins for each channel.</summary>
    public const int REWARD_AMOUNT = 500;

    private const string PATH_SOCIAL_VIEW = "Social/SocialView";
    private const string PATH_SNS_OFFER_VIEW = "Social/SocialOfferView";
    private const string PATH_ICON = "Icon/Social/ICN_";
    private const string KEY_LAST_DATE_SNS_OFFER = "k_la_sh_sn_of";
    private const string KEY_LAST_SHOW_DATE = "k_l_s_r_d";
    private const string KEY_TODAY_SHOW_COUNT = "k_s_e_c";

    private static readonly LogClassPrinter Printer = new("SocialManager", "#444444");

    private static readonly SaveFile<List<int>> Saved = new("SNS_Follow");

    private static readonly ESocialPlatform[] Platforms =
        [ESocialPlatform.Youtube, ESocialPlatform.Tiktok, ESocialPlatform.Instagram];

    private readonly HashSet<ESocialPlatform> _followSet = [];
    private Action<bool>? _onCompleted;

    /// <summary>Coins for all channels together.</summary>
    public static int REWARD_AMOUNT_ALL => REWARD_AMOUNT * Platforms.Count(HasChannel);

    public int FollowCount => _followSet.Count;

    public bool IsAllCompleted => FollowCount >= Platforms.Length;

    // Channels that nobody can open don't count.
    private bool HasNothingToGive => !Platforms.Any(type => HasChannel(type) && !IsCompleted(type));

    private static DateTime LastOffer => Host.Current.Preferences.GetText(KEY_LAST_DATE_SNS_OFFER).ToDateTime();

    public static bool HasChannel(ESocialPlatform type) => GetLink(type).Length > 0;

    public static string GetLink(ESocialPlatform type) => type switch
    {
        ESocialPlatform.Youtube => RemoteConfig.YOUTUBE_LINK_AOS.RemoteConfigAsString(),
        ESocialPlatform.Tiktok => RemoteConfig.TIKTOK_LINK_AOS.RemoteConfigAsString(),
        ESocialPlatform.Instagram => RemoteConfig.INSTAGRAM_LINK_AOS.RemoteConfigAsString(),
        _ => throw new ArgumentOutOfRangeException(nameof(type), $"{type}의 링크는 없습니다."),
    };

    /// <returns>Whether the device took the link.</returns>
    public static bool OpenURL(ESocialPlatform type) => HasChannel(type) && Host.Current.Device.OpenLink(GetLink(type));

    public void Init()
    {
        _followSet.Clear();
        foreach (int number in Saved.Load())
        {
            var type = (ESocialPlatform)number;
            if (Platforms.Contains(type)) _followSet.Add(type);
            else Printer.Error("Load", $"{number}가 Social 타입에 정의되지 않았습니다.");
        }
    }

    public bool IsCompleted(ESocialPlatform type) => _followSet.Contains(type);

    /// <summary>Shows all channels.</summary>
    /// <param name="onCompleted">Told after each new follow whether that was the last one.</param>
    public void Show(Action<bool> onCompleted)
    {
        if (ObjectUtil.OpenView<SocialView>(PATH_SOCIAL_VIEW) is not { } view) return;
        view.Show(HasChannel, IsCompleted, TryGetReward);
        _onCompleted = onCompleted;
        CountVisit();
    }

    /// <summary>Opens a channel. The first time that the device does so, the player gets his coins.</summary>
    /// <param name="type">The channel.</param>
    /// <param name="placement">Where it was pressed.</param>
    /// <param name="position">Where on the canvas the coins fly from.</param>
    /// <returns>Whether there were coins.</returns>
    public bool TryGetReward(ESocialPlatform type, ESocialPlacement placement, Vector3 position)
    {
        if (!OpenURL(type)) return false;
        if (!_followSet.Add(type))
        {
            Printer.Log("TryGetReward", $"{type} 이미 팔로우 했습니다.");
            return false;
        }

        Saved.Save([.. _followSet.Select(static followed => (int)followed)]);
        _onCompleted?.Invoke(HasNothingToGive);
        Payout.GiveCoins(REWARD_AMOUNT, new SourceInfo(ECurrencySource.SNSFollow, type.ToString()), position);
        AnalyticsHelper.SendCustomEvent_snsReward_STATUS(type, FollowCount);
        AnalyticsHelper.SendCustomEvent_SNS_Follow(type, placement, FollowCount);
        return true;
    }

    /// <summary>Whether the lobby shows the button that leads to the channels.</summary>
    public bool IsActiveSNSButton() => !HasNothingToGive
        && SocialRules.ShowsButton(PlayDaysTracker.PlayDay, UserDataManager.Playtime.DayPlayTime, LastOffer, User.LocalNow);

    /// <summary>Asks the player to follow a channel, at most once a day.</summary>
    /// <param name="type">The channel.</param>
    /// <param name="doneCallback">Called once: when the popup has gone, or at once when there is none.</param>
    public void TryShowSocialOfferView(ESocialPlatform type, Action doneCallback)
    {
        if (FindReasonNotToOffer(type) is { } reason)
        {
            Printer.Log("TryShowSocialOfferView", reason);
            doneCallback();
            return;
        }

        Host.Current.Preferences.Set(KEY_LAST_DATE_SNS_OFFER, User.LocalNow.DateTimeToString());
        if (ObjectUtil.OpenView<SocialOfferView>(PATH_SNS_OFFER_VIEW, missing: doneCallback) is not { } view) return;
        var picture = Host.Current.Content.Get<Picture>(PATH_ICON + type);
        view.Init(type, picture, REWARD_AMOUNT, position => TryGetReward(type, ESocialPlacement.Popup, position), doneCallback);
    }

    private static void CountVisit()
    {
        var kept = Host.Current.Preferences;
        bool isAnotherDay = User.LocalNow.Date != kept.GetText(KEY_LAST_SHOW_DATE).ToDateTime().Date;
        int count = isAnotherDay ? 1 : kept.GetInt(KEY_TODAY_SHOW_COUNT) + 1;
        kept.Set(KEY_TODAY_SHOW_COUNT, count);
        kept.Set(KEY_LAST_SHOW_DATE, User.LocalNow.DateTimeToString());
        AnalyticsHelper.SendCustomEvent_SocialEnter(count);
    }

    private string? FindReasonNotToOffer(ESocialPlatform type)
    {
        if (!HasChannel(type)) return $"{type}의 링크가 없습니다.";
        if (IsCompleted(type)) return $"{type}타입은 이미 팔로우 됐습니다.";
        bool hasPlayedEnough = SocialRules.HasPlayedEnough(
            PlayDaysTracker.PlayDay,
            UserDataManager.Stage.TotalAttempt,
            RemoteConfig.SNS_POPUP_ATTEMPT.RemoteConfigAsInt(),
            UserDataManager.Playtime.DayPlayTime,
            RemoteConfig.SNS_POPUP_DAYPLAYTIME.RemoteConfigAsInt());
        if (!hasPlayedEnough) return $"{type}, 플레이가 부족하여 취소";
        return User.LocalNow.Date != LastOffer.Date ? null : "마지막으로 시청한 날짜로 부터 하루가 지나지 않아 취소";
    }
}
