/*
 * Runs one player's course, a match per call of PlayMatch, against the managers of the game that
 * is open. A match is drawn, counted and paid, then the lobby's gifts are collected, and only then
 * is money spent, so that whatever came in can be used at once. Losses and News grow by one entry
 * per match for the tables to read. The coins meant for looks stay in the wallet; _coinsForLooks
 * only says how many of them upgrades and talents must leave alone.
 */
using Coilrun.Field;
using Coilrun.GlobalEvent;
using Coilrun.Lobby;
using Coilrun.Mission;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SkinShop;
using Coilrun.Talent;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// Plays match after match, takes all that waits at home, and spends what he earns: a third of his coins on looks, the rest on
/// whatever makes him stronger and is cheapest.
/// </summary>
/// <param name="skill">How well he plays.</param>
/// <param name="videos">What he watches.</param>
internal sealed class SimulatedPlayer(ESkill skill, Videos videos)
{
    private const int VideoMultiplier = 3;
    /// <summary>
    /// The 3.0 matters: 1 / 3 in whole numbers would be 0.
    /// </summary>
    private const double ShareForLooks = 1 / 3.0;
    private const int Patience = 3; // lost matches in a row, until he buys a boost

    /// <summary>
    /// On equal prices MinBy takes the first, so the order here decides ties.
    /// </summary>
    private static readonly EUpgradeType[] Upgrades = [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item];

    private readonly Track _track = new();
    private readonly Missions _missions = new();
    private readonly Talents _talents = new();
    private readonly Achievements _achievements = new();
    private readonly WinterMarket _market = new();
    /// <summary>
    /// Filled when the player is created, so buttons open from the start are no news. The managers
    /// must be ready by then.
    /// </summary>
    private readonly HashSet<ELobbyButtonType> _buttons = [.. OpenButtons()];
    private readonly List<string> _newThings = [];
    private double _coinsForLooks;

    /// <summary>What was new after each match, without skins and upgrades.</summary>
    public List<string[]> News { get; } = [];

    /// <summary>The stage on which each match was lost, 0 for a victory.</summary>
    public List<int> Losses { get; } = [];

    public League League { get; } = new();

    public Races Races { get; } = new();

    public int Chapters => _missions.Chapters;

    /// <summary>Of missions, on which he works.</summary>
    public IMissionChapterData Chapter => _missions.Chapter;

    public int AchievementPoints => _achievements.Points;

    public int TalentCount => _talents.Count;

    public int UpgradeCount => Upgrades.Sum(UpgradeManager.Instance.GetUpgradeValue);

    private static WalletModel Wallet => UserDataManager.Wallet;

    public void PlayMatch()
    {
        // Both are read before anything is booked: Pay may move the player to another stage, while
        // the boxes belong to the one just played.
        int stage = UserDataManager.Stage.StageNumber;
        long earned = Wallet.Total_Coin_Get;
        // Learned talents count like levels of upgrades. A race can change how the match ends, so
        // all that follows uses the result it returns.
        var match = Races.Play(MatchFigures.Draw(skill, stage, UpgradeCount + _talents.Strength, Host.Current.Chance), skill);
        Losses.Add(match.IsWon ? 0 : stage);
        CountDeeds(match);
        HalfTimes.Take(stage);
        Pay(match, stage);
        if (UserDataManager.Stage.TotalAttempt >= RemoteConfig.LB_UNLOCK_ATTEMPT.RemoteConfigAsInt()) League.AddMatch(match.Place, User.LocalNow);
        Take("box", () => _track.Take(stage, match.IsWon));
        if (match.IsWon) _newThings.Add("stage");
        SkinTrials.Play();
        Looks.LookIntoShadow(videos);
        VisitLobby();
        // The total only counts income, so it takes in match, boxes and gifts alike: 900 more
        // coins add 300 to the share for looks.
        _coinsForLooks += (Wallet.Total_Coin_Get - earned) * ShareForLooks;
        Spend();
        // Copied before the list is cleared, and each thing is named once however often it came
        // up.
        News.Add([.. _newThings.Distinct()]);
        _newThings.Clear();
    }

    /// <summary>
    /// Mission and Talent needn't be available by the lobby's rule, but must be openable like the
    /// others.
    /// </summary>
    private static IEnumerable<ELobbyButtonType> OpenButtons() => DataBase.GetValues<LobbyButtonData>(DataBase.TYPE_BY.ID)
        .Where(static row => row.ButtonType is ELobbyButtonType.Mission or ELobbyButtonType.Talent || LobbyManager.Instance.IsAvailable(row.ButtonType))
        .Where(LobbyManager.IsOpenable)
        .Select(static row => row.ButtonType);

    private static void CountDeeds(MatchResult match)
    {
        UserDataManager.Stage.OnStartGame();
        GlobalEventManager.AddValue(EGlobalEventType.Game_Start, 1);
        GlobalEventManager.AddValue(EGlobalEventType.Kill_Enemy, match.Kills);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Feed, match.Level);
        GlobalEventManager.AddValue(EGlobalEventType.Eat_Item, match.Items);
        GlobalEventManager.AddValue(match.IsWon ? EGlobalEventType.Kill_Boss : EGlobalEventType.Die, 1);
        Count(EAchievementEvent.KillEnemy, match.Kills);
        // Whole-number division drops the rest: level 50 counts as 6 feeds.
        Count(EAchievementEvent.CollectFeed, match.Level / 8); // the rest is flesh
        Count(EAchievementEvent.UseFieldItemSpeed, match.Items / 2);
        Count(EAchievementEvent.UseFieldItemMagnet, match.Items / 3);
        if (!match.IsWon) Count(EAchievementEvent.Die, 1);
        UserDataManager.Stage.OnDiePlayer(match.Level);

        static void Count(EAchievementEvent deed, int times)
        {
            for (int i = 0; i < times; i++) UserDataManager.InGameStatistics.AddCount(deed);
        }
    }

    /// <summary>
    /// Deeds that leave a trace elsewhere are read from there: on stage 5, four bosses are beaten.
    /// The others come from the statistics that CountDeeds fills.
    /// </summary>
    private static long ProgressOf(EAchievementEvent deed) => deed switch
    {
        EAchievementEvent.PlayNormalMode => UserDataManager.Stage.TotalAttempt,
        EAchievementEvent.KillBoss => UserDataManager.Stage.StageNumber - 1,
        EAchievementEvent.UpgradeStartLevel => UserDataManager.Upgrade.Level,
        EAchievementEvent.UpgradeMoveSpeed => UserDataManager.Upgrade.Speed,
        EAchievementEvent.UpgradeItemPower => UserDataManager.Upgrade.Item,
        EAchievementEvent.GetSkin => SkinShopManager.Instance.HasSkinCount,
        EAchievementEvent.WatchRewardedAd => UserDataManager.Analytics.TotalRVWatchCount,
        EAchievementEvent.GainCoin => Wallet.Total_Coin_Get,
        EAchievementEvent.GainGem => Wallet.Total_Gem_Get,
        EAchievementEvent.UseCoin => Wallet.Total_Coin_Use,
        EAchievementEvent.UseGem => Wallet.Total_Gem_Use,
        _ => UserDataManager.InGameStatistics.GetCount(deed),
    };

    private void Pay(MatchResult match, int stage)
    {
        var config = new FieldConfig(StageData.GetData(stage)!.dynamic_balance == 1);
        // The middle of the range, multiplied before it is halved so that little is lost to
        // rounding: level 5 at 1 to 2 coins gives 15 / 2 = 7, where halving first would give 5.
        long collected = match.Level * (config.EarnCoinMin + config.EarnCoinMax) / 2;
        var outcome = new MatchOutcome
        {
            Reason = match.Reason,
            Coin = RewardRules.Coin(collected, _talents.CoinBonus, _talents.CoinsMore),
            ShownCoin = collected,
            Gem = RewardRules.Gem(match.Reason),
            Baubles = ChristmasEventManager.Instance.IsLive ? Host.Current.Chance.Range(2, 6) : null,
        };
        // Offered before the ordinary payment, which follows whether or not he watches.
        videos.WatchFor(ERewardedPlacement.Money_x2, () => outcome.PayMultiplied(VideoMultiplier));
        outcome.Pay();
        outcome.BookPoints();
        outcome.BookStage();
    }

    private void VisitLobby()
    {
        // The way home does it: what a match counted is there the next evening.
        GlobalEventManager.Save();
        // Add is true only the first time, so a button is news once. This comes before the gifts
        // and missions because they ask _buttons what is open.
        foreach (var button in OpenButtons())
            if (_buttons.Add(button)) _newThings.Add("button");
        TakeGifts();
        if (_buttons.Contains(ELobbyButtonType.Mission)) Take("mission", _missions.Take);
        Take("achievement", () => _achievements.Take(deed => deed switch
        {
            EAchievementEvent.CompleteMissionChapter => Chapters,
            EAchievementEvent.UpgradeTalent => TalentCount,
            _ => ProgressOf(deed),
        }));
    }

    private void TakeGifts()
    {
        AttendanceBoards.Visit(videos);
        PiggyBanks.Visit(videos);
        if (_buttons.Contains(ELobbyButtonType.Luckyspin)) LuckySpins.Visit(videos);
        if (_buttons.Contains(ELobbyButtonType.StepUp)) Ladder.Visit(videos);
        ShopGifts.Take(videos);
        Races.Visit();
        League.Visit(User.LocalNow);
        _market.Visit();
    }

    private void Spend()
    {
        // Looks are bought first, and never for more than the wallet holds.
        _coinsForLooks -= Looks.Buy(ECurrencyType.Coin, (long)Math.Min(_coinsForLooks, Wallet.Coin));
        // He reserves no more than the next look costs: of 5000 set aside for one at 3000, 2000
        // are released for upgrades.
        _coinsForLooks = Math.Min(_coinsForLooks, Looks.NextPrice(ECurrencyType.Coin));
        while (TryGetStronger())
        {
        }

        // Holds after each further loss as well, until a victory puts a 0 among the last three.
        if (Losses.Count >= Patience && Losses.TakeLast(Patience).All(static stage => stage > 0)) BuyBoost();
        // At most one special talent per match, and ahead of the gem looks, which may use up all
        // the gems.
        if (FindTalent(ETalentType.Special) is { } special && Wallet.CheckEnoughPrice(special.Item.CurrencyType, special.Item.currency_value)) Learn(special);
        Looks.Buy(ECurrencyType.Gem, Wallet.Gem);
    }

    private static void BuyBoost()
    {
        // The row is found by its name, Level_x1, and must exist, since First throws otherwise.
        int price = DataBase.GetValues<ShopIgpData>(DataBase.TYPE_BY.ID).First(static row => row.igp_product_name == $"{EBoostType.Level}_x1").price_gem;
        if (Wallet.Gem >= price) Wallet.UpdateGem(-price, new SourceInfo(ECurrencySource.Shop));
    }

    /// <summary>
    /// Makes one purchase and returns true, or returns false when nothing is affordable. Spend
    /// repeats it until then, so true has to mean that something was bought.
    /// </summary>
    private bool TryGetStronger()
    {
        var upgrades = UpgradeManager.Instance;
        var upgrade = Upgrades.MinBy(upgrades.GetPrice);
        long price = upgrades.GetPrice(upgrade), coins = Wallet.Coin - (long)_coinsForLooks;
        // A talent wins if it costs no more than the cheapest upgrade and the free coins: with an
        // upgrade at 500 and 450 coins, one at 400 is learned. The first talent skips this
        // comparison.
        if (FindTalent(ETalentType.Normal) is { } talent && (TalentCount == 0 || talent.Item.currency_value <= Math.Min(price, coins)))
        {
            Learn(talent);
            return true;
        }

        if (price > coins) return false;
        upgrades.TryUpgrade(upgrade);
        return true;
    }

    /// <summary>
    /// Null while the lobby has no talent button, which holds back both types.
    /// </summary>
    private Talent? FindTalent(ETalentType type) => _buttons.Contains(ELobbyButtonType.Talent) ? TalentManager.Instance.FindNext(type) : null;

    private void Learn(Talent talent)
    {
        _talents.Learn(talent);
        _newThings.Add("talent");
    }

    /// <summary>
    /// The action runs in any case; only a count above zero makes news.
    /// </summary>
    private void Take(string what, Func<int> take)
    {
        if (take() > 0) _newThings.Add(what);
    }
}
