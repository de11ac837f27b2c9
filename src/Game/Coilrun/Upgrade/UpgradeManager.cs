/*
 * Raises upgrade levels for coins or, when they don't suffice, for a rewarded video, and decides
 * when a finger points at an upgrade. CreateView hands TryUpgrade to the panel; a sale or an
 * earned video then goes through Upgrade, which stores the level, publishes it, redraws the panel
 * and calls the listener set by Init. Both guides pick the cheapest affordable type and need
 * CreateView to have put up the panel. Their progress lives in one saved state, part of which a
 * change of level resets.
 */
using System.Text.Json.Serialization;
using Coilrun.CoinReward;
using Coilrun.GlobalEvent;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Upgrade;

/// <summary>Sells what makes the snake stronger from the start, each level dearer than the one before.</summary>
public sealed class UpgradeManager : SingletonBase<UpgradeManager>
{
    private const string PATH_UPGRADE_VIEW = "Upgrade/UpgradeView";

    private static readonly LogClassPrinter Printer = new("UpgradeManager", "#118844");
    private static readonly SaveFile<GuideState> Saved = new("upgrade_save_data");

    /// <summary>In the order in which they stand.</summary>
    private static readonly EUpgradeType[] Types = [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item];

    private readonly GuideState _state = Saved.Load();
    private UpgradeView? _upgradeView;
    private Action<EUpgradeType>? _onUpgrade;

    /// <summary>How often the finger reminded him since the program was started.</summary>
    private int _remindGuideCount;

    public bool IsGuideShown => _upgradeView is { IsGuideShown: true };

    /// <param name="onUpgrade">Called after every change of a level.</param>
    public void Init(Action<EUpgradeType> onUpgrade) => _onUpgrade = onUpgrade;

    /// <summary>Puts the panel up where it isn't yet.</summary>
    public void CreateView(Transform parent)
    {
        // A panel that still stands is kept, so repeated calls don't stack a second one.
        if (!_upgradeView.IsGone()) return;
        _upgradeView = ObjectUtil.OpenView<UpgradeView>(PATH_UPGRADE_VIEW, parent);
        if (_upgradeView is null) return;
        ((RectTransform)_upgradeView.Transform).SetFullStretch();
        _upgradeView.Init(Types, new UpgradeViewContext(TryUpgrade, GetDesc, GetPrice));
        _upgradeView.RefreshButton(UserDataManager.Wallet.Coin);
        // Taken off before it is added, so that a panel built anew doesn't leave the handler
        // subscribed twice.
        UserDataManager.Wallet.OnChangedCoinEvent -= OnChangedCoin;
        UserDataManager.Wallet.OnChangedCoinEvent += OnChangedCoin;
    }

    /// <summary>What the next level costs. <see cref="ECoinRewardType.UpgradeBased"/> rewards are worth one and a half of it.</summary>
    public long GetPrice(EUpgradeType type) => (GetUpgradeValue(type) + 1L) * CurrencyTestHelper.UpgradePriceStep;

    /// <summary>What the next level brings.</summary>
    public string GetDesc(EUpgradeType type) => $"Lv +{GetUpgradeValue(type) + 1}";

    /// <summary>How many levels the player has, without the first one that everybody has.</summary>
    public int GetUpgradeValue(EUpgradeType type) => UserDataManager.Upgrade.GetValue(type);

    /// <summary>Sells a level, to whoever can't pay it for a video.</summary>
    public void TryUpgrade(EUpgradeType type)
    {
        // Read before the level rises, because GetPrice follows the level: at value 2 it gives 3
        // steps, after the sale 4.
        long price = GetPrice(type);
        if (!UserDataManager.Wallet.CheckEnoughPrice(ECurrencyType.Coin, price))
        {
            // No coins are taken on this way, and a video that isn't earned changes nothing.
            VideoOffer.Watch(GetPlacement(type), isEarned =>
            {
                if (isEarned) Upgrade(type);
            });
            return;
        }

        // The level comes first, so the source info below carries the new one. The listener called
        // within Upgrade therefore still sees the coins before payment.
        Upgrade(type);
        UserDataManager.Wallet.UpdateCoin(-price, new SourceInfo(ECurrencySource.Upgrade, type.ToString(), GetUpgradeValue(type)));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Upgrade_Coin_Success);
    }

    /// <summary>Gives a level away.</summary>
    public void Upgrade(EUpgradeType type)
    {
        // Must come first: the calls below read the raised value back through GetUpgradeValue.
        UserDataManager.Upgrade.AddValue(type, 1, autoSave: true);
        GlobalEventManager.SetValue(GetGlobalEventType(type), GetUpgradeValue(type));
        OnUpdateUpgradeCount(type);
        if (GetAchievementEvent(type) is { } achievement) UserDataManager.Achievement.OnDataChanged(achievement);
    }

    /// <summary>
    /// Sets the level outright instead of adding to it, and doesn't report to the achievements.
    /// </summary>
    public void SetUpgradeCount_Cheat(EUpgradeType type, int amount)
    {
        UserDataManager.Upgrade.SetValue(type, amount, autoSave: true);
        GlobalEventManager.SetValue(GetGlobalEventType(type), amount);
        OnUpdateUpgradeCount(type);
    }

    /// <summary>Points at the cheapest one, once ever.</summary>
    public void TryShowFirstGuide()
    {
        if (_state.IsFirstGuided) return;
        int attempts = UserDataManager.Stage.TotalAttempt;
        int first = RemoteConfig.UP_FIRST_ATTEMPT.RemoteConfigAsInt();
        if (attempts < first)
        {
            Printer.Log("TryShowFirstGuide", $"{attempts} < {first} 전체 시도횟수가 첫 세션 시도 횟수에 미치지 못합니다.");
        }
        else if (GetUpgradableType_MinPrice("TryShowFirstGuide") is { } type && _upgradeView is not null)
        {
            // The flag is set only once the finger is shown. Too few attempts, no affordable type
            // or no panel leave the guide open for a later call.
            _upgradeView.ShowGuide(type);
            _state.IsFirstGuided = true;
            Saved.Save(_state);
            Printer.Log("TryShowFirstGuide", "첫 세션 온보딩을 노출합니다.");
        }
    }

    /// <summary>Points at it again for whoever has the coins and forgot it.</summary>
    public bool TryShowRemindGuide()
    {
        int attempts = UserDataManager.Stage.TotalAttempt;
        int first = RemoteConfig.UP_REMIND_FIRST_ATTEMPT.RemoteConfigAsInt();
        if (attempts < first) return Refuse($"{attempts} < {first} 전체 시도횟수가 리마인드 첫 시도 횟수에 미치지 못합니다.");
        int most = RemoteConfig.UP_REMIND_COUNT.RemoteConfigAsInt();
        // Counts reminders since the program started, not saved ones; a limit of 0 turns them off.
        if (_remindGuideCount >= most) return Refuse($"{_remindGuideCount} >= {most} 리마인드 기회를 전부 소진했습니다.");
        // Needs no Refuse for a missing type, since the search logs that itself.
        if (GetUpgradableType_MinPrice("TryShowRemindGuide") is not { } type || _upgradeView is null) return false;
        long coins = UserDataManager.Wallet.Coin;
        long average = GetAveragePrice();
        // Affording the cheapest isn't enough: with prices of 1, 2 and 6 steps the average is 3,
        // so 2 steps of coins are refused.
        if (coins < average) return Refuse($"{coins} < {average} 가진 코인이 평균 가격보다 적습니다.");
        // The first reminder after a start skips this wait. Later ones count only calls that
        // passed the checks above: with a setting of 3, three calls are refused and the fourth
        // points.
        if (_remindGuideCount > 0)
        {
            _state.TryShowGuideCount++;
            Saved.Save(_state);
            int visits = RemoteConfig.UP_REMIND_ATTEMPT.RemoteConfigAsInt();
            if (_state.TryShowGuideCount <= visits)
                return Refuse($"{_state.TryShowGuideCount} <= {visits} 트라이 횟수가 기대에 미치지 못했습니다.");
        }

        _upgradeView.ShowGuide(type);
        _remindGuideCount++;
        // Starts the wait for the next reminder afresh.
        _state.TryShowGuideCount = 0;
        Saved.Save(_state);
        return true;

        static bool Refuse(string reason)
        {
            Printer.Log("TryShowRemindGuide", reason);
            return false;
        }
    }

    public void HideGuide() => _upgradeView?.HideGuide();

    private static ERewardedPlacement GetPlacement(EUpgradeType type) => type switch
    {
        EUpgradeType.Level => ERewardedPlacement.Upgrade_Level,
        EUpgradeType.Speed => ERewardedPlacement.Upgrade_Speed,
        EUpgradeType.Item => ERewardedPlacement.Upgrade_Item,
        _ => ERewardedPlacement.Unknown,
    };

    private static EGlobalEventType GetGlobalEventType(EUpgradeType type) => type switch
    {
        EUpgradeType.Level => EGlobalEventType.Upgrade_Level,
        EUpgradeType.Speed => EGlobalEventType.Upgrade_Speed,
        EUpgradeType.Item => EGlobalEventType.Upgrade_Item,
        _ => EGlobalEventType.Unknown,
    };

    /// <summary>
    /// Null for a type without an achievement, which makes Upgrade skip the report.
    /// </summary>
    private static EAchievementEvent? GetAchievementEvent(EUpgradeType type) => type switch
    {
        EUpgradeType.Level => EAchievementEvent.UpgradeStartLevel,
        EUpgradeType.Speed => EAchievementEvent.UpgradeMoveSpeed,
        EUpgradeType.Item => EAchievementEvent.UpgradeItemPower,
        _ => null,
    };

    /// <summary>
    /// Runs after the new level is stored, since the redraw asks for prices and texts that depend
    /// on it. It restarts the wait between reminders but leaves their number since the start as it
    /// is.
    /// </summary>
    private void OnUpdateUpgradeCount(EUpgradeType type)
    {
        _upgradeView?.RefreshButton(UserDataManager.Wallet.Coin);
        HideGuide();
        _state.TryShowGuideCount = 0;
        Saved.Save(_state);
        _onUpgrade?.Invoke(type);
    }

    private void OnChangedCoin(long coin)
    {
        _upgradeView?.RefreshButton(coin);
        // The finger goes only when nothing is affordable any more; it may stay on a type that has
        // become too dear while another can still be paid.
        if (GetUpgradableTypes().Count == 0) HideGuide();
    }

    private List<EUpgradeType> GetUpgradableTypes() =>
        [.. Types.Where(type => UserDataManager.Wallet.CheckEnoughPrice(ECurrencyType.Coin, GetPrice(type)))];

    /// <summary>
    /// Whole-number division, so a fraction of a coin is dropped.
    /// </summary>
    private long GetAveragePrice() => Types.Sum(GetPrice) / Types.Length;

    // Of those that the player can pay, and of equal ones the first.
    private EUpgradeType? GetUpgradableType_MinPrice(string asker)
    {
        var types = GetUpgradableTypes();
        // The count is checked first because MinBy throws on an empty list of enum values.
        if (types.Count > 0) return types.MinBy(GetPrice);
        Printer.Log(asker, "가장 저렴한 타입을 찾을 수 없습니다.");
        return null;
    }

    /// <summary>What the pointing finger has to remember.</summary>
    private sealed class GuideState
    {
        /// <summary>
        /// The names in quotes are the keys in the save file; with another name, the values already
        /// stored there wouldn't be found.
        /// </summary>
        [JsonPropertyName("upgrade_first_guided")]
        public bool IsFirstGuided { get; set; }

        /// <summary>Visits to the lobby since it last pointed or something was bought.</summary>
        [JsonPropertyName("upgrade_try_show_guide_count")]
        public int TryShowGuideCount { get; set; }
    }
}
