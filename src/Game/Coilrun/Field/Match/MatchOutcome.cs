using Coilrun.CoinReward;
using Coilrun.LeaderBoard;
using Coilrun.Progress;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Shop;
using Coilrun.Snake;
using Coilrun.Talent;
using Coilrun.UserData;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>
/// How a match ended and what it brings. Each thing is booked once: as the screens after the match go on, when the window is closed, or
/// by the next start.
/// </summary>
public sealed class MatchOutcome
{
    // The last match of which the player has got them.
    private const string PaidCoin = "match_paid_coin";
    private const string PaidGem = "match_paid_gem";
    private const string PaidPoints = "match_paid_points";

    private static readonly SaveFile<MatchDebt> Debt = new("match_owed");

    private bool _isOwed;
    private bool _isCoinPaid;
    private bool _isGemPaid;
    private bool _arePointsBooked;
    private bool _isBaublePaid;
    private bool _isShadowBooked;
    private int _multiplier = 1;

    public required EGameOverReason Reason { get; init; }

    public required long Coin { get; init; }

    /// <summary>Those among them that only a VIP gets.</summary>
    public long VipCoin { get; init; }

    public required long Gem { get; init; }

    /// <summary>Baubles that were found; none when it isn't winter.</summary>
    public int? Baubles { get; init; }

    /// <summary>The player's place in the match, from 1; 0 when it brings nothing in the league.</summary>
    public int PlayerRank { get; init; }

    /// <summary>What the ranking shows as earned.</summary>
    public required long ShownCoin { get; init; }

    /// <summary>Coins of the gold rush among them.</summary>
    public long GoldRushCoin { get; init; }

    /// <summary>What went into the piggy bank as well, once the coins are paid; 0 without one.</summary>
    public long PiggybankCoin { get; private set; }

    /// <summary>Points in the league; -1 without one.</summary>
    public int LeagueScore { get; private set; } = -1;

    public bool IsStageBooked { get; private set; }

    public static MatchOutcome Of(EGameOverReason reason, PlayerSnake player, int bossLevel, int? baubles = null, int playerRank = 0)
    {
        var talents = TalentManager.Instance;
        float percent = talents.GetAbilityValue(EAbilityType.RewardCoin, EAbilityValueType.Percent) * 0.01f;
        int coinMore = (int)talents.GetAbilityValue(EAbilityType.RewardCoin, EAbilityValueType.Amount);
        int gemMore = (int)talents.GetAbilityValue(EAbilityType.RewardGem, EAbilityValueType.Amount);
        bool isVip = ShopManager.Instance.CheckVIP();
        if (!CurrencyTestHelper.IsTestGroup)
        {
            int collected = player.GetProcessedBaseCoin();
            long usual = RewardRules.Coin(collected, percent, coinMore);
            long coin = isVip ? RewardRules.Coin(RewardRules.WithVipBonus(collected), percent, coinMore) : usual;
            return new MatchOutcome
            {
                Reason = reason,
                Coin = coin,
                VipCoin = coin - usual,
                Gem = RewardRules.Gem(reason) + gemMore,
                Baubles = baubles,
                PlayerRank = playerRank,
                ShownCoin = collected,
                GoldRushCoin = player.GoldRushCoin,
            };
        }

        int level = player.BaseStat.Level;
        float more = player.GetSkinCoinBonusPercent() + percent;
        long coinBefore = GetCoin(more);
        long coinNow = isVip ? GetCoin(more + IapSubscriptionPackage.MONTHLY_VIP_IN_GAME_REWARD_COIN_BONUS) : coinBefore;
        return new MatchOutcome
        {
            Reason = reason,
            Coin = coinNow,
            VipCoin = coinNow - coinBefore,
            Gem = CurrencyRewardCalculator.GetFinalRewardGem(reason, gemMore),
            Baubles = baubles,
            PlayerRank = playerRank,
            ShownCoin = CurrencyRewardCalculator.GetResultViewCoin(reason, level, bossLevel) + player.BaseCoin,
            GoldRushCoin = player.GoldRushCoin,
        };

        long GetCoin(float ratio) =>
            CurrencyRewardCalculator.GetFinalRewardCoin(reason, level, bossLevel, ratio, coinMore) + player.BaseCoin;
    }

    /// <summary>Books what was still owed for the last match when the game ended.</summary>
    public static void SettleOwed()
    {
        if (!Debt.Exists) return;
        var debt = Debt.Load();
        // A damaged file gives way to the version before, which doesn't know of all that was paid. Baubles go with the gems.
        bool isGemPaid = debt.IsGemPaid || IsPaid(PaidGem);
        bool arePointsOwed = debt.ArePointsOwed && !IsPaid(PaidPoints);
        if (arePointsOwed && debt.RacePoints is { } points) RestaurantEventManager.Instance.ResumeMatch(points);
        var outcome = new MatchOutcome
        {
            Reason = debt.Reason,
            Coin = debt.Coin,
            GoldRushCoin = debt.GoldRushCoin,
            Gem = debt.Gem,
            Baubles = isGemPaid ? 0 : debt.Baubles,
            PlayerRank = debt.PlayerRank,
            ShownCoin = debt.Coin,
            IsStageBooked = debt.IsStageBooked,
            _arePointsBooked = !arePointsOwed,
            _isShadowBooked = debt.IsShadowBooked,
            _isCoinPaid = debt.IsCoinPaid || IsPaid(PaidCoin),
            _isGemPaid = isGemPaid,
            _multiplier = debt.Multiplier,
            _isOwed = true,
        };
        outcome.BookPoints();
        outcome.Pay();
        outcome.BookShadow();
        outcome.BookStage();
    }

    /// <summary>The player goes on after all, and what he was owed is still to be earned.</summary>
    public static void Forgive() => Debt.Delete();

    /// <summary>From now on the player gets all of it, however the game ends.</summary>
    public void Owe()
    {
        _isOwed = true;
        WriteDown();
    }

    public void Pay()
    {
        PayCoin();
        PayGem();
        PayBaubles();
    }

    public void PayCoin()
    {
        if (_isCoinPaid) return;
        _isCoinPaid = true;
        MarkPaid(PaidCoin);
        UserDataManager.Wallet.UpdateCoin(Coin, new SourceInfo(ECurrencySource.GameReward, (int)Reason), 1, GoldRushCoin);
        PiggybankCoin = PiggybankEventManager.Instance.TryAddCoin(Coin * _multiplier);
        WriteDown();
    }

    public void PayGem()
    {
        if (_isGemPaid) return;
        _isGemPaid = true;
        MarkPaid(PaidGem);
        UserDataManager.Wallet.UpdateGem(Gem, new SourceInfo(ECurrencySource.GameReward, (int)Reason));
        WriteDown();
    }

    /// <summary>Whoever has bought the pass by now gets more for them.</summary>
    public void PayBaubles()
    {
        if (_isBaublePaid || Baubles is not { } found || found == 0) return;
        _isBaublePaid = true;
        ChristmasEventManager.Instance.Currency += ChristmasEventManager.Instance.GetCollected(found);
        WriteDown();
    }

    /// <summary>Pays what a watched video adds to the coins. They themselves are paid as always, and after it.</summary>
    /// <param name="multiplier">How often the coins are worth themselves then.</param>
    public void PayMultiplied(int multiplier)
    {
        if (_isCoinPaid || _multiplier > 1 || multiplier <= 1) return;
        _multiplier = multiplier;
        var source = new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Money_x2), (int)Reason);
        UserDataManager.Wallet.UpdateCoin(Coin * (multiplier - 1), source, multiplier);
        WriteDown();
    }

    /// <summary>Gives the points of the match, once it is decided: for the place in the league, for what was eaten in the race.</summary>
    public void BookPoints()
    {
        if (_arePointsBooked) return;
        _arePointsBooked = true;
        MarkPaid(PaidPoints);
        if (PlayerRank > 0) LeagueScore = LeaderBoardManager.Instance.AddPlayerScore(PlayerRank);
        RestaurantEventManager.Instance.OnGameOver(Reason != EGameOverReason.Fail_By_Enemy);
        WriteDown();
    }

    /// <summary>Counts the match for the skin in the shadow.</summary>
    /// <returns>What there is to see of it; none when that was seen.</returns>
    public ShadowReveal? BookShadow()
    {
        if (_isShadowBooked) return null;
        _isShadowBooked = true;
        WriteDown();
        return ShadowSkin.CountMatch();
    }

    /// <summary>Opens the next stage after a victory.</summary>
    public void BookStage()
    {
        if (IsStageBooked) return;
        IsStageBooked = true;
        WriteDown();
        ProgressManager.Instance.SetStageBossClearFlag(Reason == EGameOverReason.Success);
        if (Reason != EGameOverReason.Success) return;
        UserDataManager.Stage.OnClearStage();
        UserDataManager.Playtime.OnClearStage();
        UserDataManager.Analytics.OnClearStage();
        UserDataManager.Wallet.OnClearStage();
        PiggybankEventManager.Instance.IncreaseStageClearCount();
        RestaurantEventManager.Instance.OnClearStage();
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.KillBoss);
    }

    private static bool IsPaid(string key) => Host.Current.Preferences.GetInt(key) == UserDataManager.Stage.TotalAttempt;

    private static void MarkPaid(string key) => Host.Current.Preferences.Set(key, UserDataManager.Stage.TotalAttempt);

    // In the frame in which something of it is booked: then both are saved, or neither.
    private void WriteDown()
    {
        if (!_isOwed) return;
        bool isBaubleOwed = !_isBaublePaid && Baubles > 0;
        if (_arePointsBooked && _isCoinPaid && _isGemPaid && !isBaubleOwed && IsStageBooked)
        {
            Debt.Delete();
            return;
        }

        Debt.Save(new MatchDebt
        {
            Reason = Reason,
            IsCoinPaid = _isCoinPaid,
            Coin = Coin,
            GoldRushCoin = GoldRushCoin,
            Multiplier = _multiplier,
            IsGemPaid = _isGemPaid,
            Gem = Gem,
            Baubles = isBaubleOwed ? Baubles!.Value : 0,
            ArePointsOwed = !_arePointsBooked,
            PlayerRank = PlayerRank,
            RacePoints = RestaurantEventManager.Instance.MatchPoints,
            IsShadowBooked = _isShadowBooked,
            IsStageBooked = IsStageBooked,
        });
    }
}
