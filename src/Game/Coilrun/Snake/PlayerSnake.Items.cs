/*
 * Applies what the player picks up and keeps the match's coins, score and event items.
 * OnGetFieldItem passes each item to Take, which picks the effect by type, puts most items back
 * into the pool and says whether the match should hear of it. Feed and gold rush coins also make
 * him grow, timed items go through ApplyItem, and lobby coins go straight to the wallet instead of
 * BaseCoin. Durations and amounts come from configuration, the upgrade level and the current
 * stage.
 */
using System.Numerics;
using Coilrun.Ability;
using Coilrun.CoinReward;
using Coilrun.CurrencyHUD;
using Coilrun.Field;
using Coilrun.Lobby;
using Coilrun.Popup;
using Coilrun.Snake.Behavior;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>What the player picks up, and what it is worth.</summary>
public sealed partial class PlayerSnake
{
    /// <summary>
    /// Bounds of a draw that Eat cuts down to whole coins, so the upper one lies one above the most
    /// he can get: 1 to 3 coins are kept as 1 and 4.
    /// </summary>
    private Vector2 _earningRange = new(1, 10);

    /// <summary>Coins collected in the match.</summary>
    public int BaseCoin { get; set; }

    /// <summary>Feed and flesh eaten in the match.</summary>
    public int Score { get; set; }

    public int GoldRushCoin { get; set; }

    public int EventItemCount { get; set; }

    /// <summary>Something that he has bitten doesn't count yet.</summary>
    public bool IsSwallowing => Mouth.IsSwallowing;

    /// <summary>
    /// Read anew at each use, so an upgrade counts from the next item on.
    /// </summary>
    private static int ItemLevel => UserDataManager.Upgrade.Item;

    public override void OnGetFieldItem(FieldItem fieldItem)
    {
        // A contact may still be reported when he is gone or switched off; the item then stays
        // untouched.
        if (this.IsGone() || !SceneObject.ActiveInHierarchy) return;
        if (Take(fieldItem)) _playerContext.OnGetFieldItem?.Invoke(fieldItem.Type);
    }

    /// <summary>An item that was given, not picked up.</summary>
    public void OnGetBoostItem(EFieldItemType type) => ApplyItem(type, rate: 1);

    public void Boost(EBoostSource source, EBoostType type) => _boostBehavior.Boost(source, type);

    /// <summary>How much is left of a boost that takes time, 1 to 0.</summary>
    public float GetBoostShareLeft(EBoostType type) => _boostBehavior.GetShareLeft(type);

    public void RefreshBoostRVLevel() => _boostBehavior.RefreshBoostRVLevel(BaseStat.Level);

    public int GetBoostRVLevel() => _boostBehavior.BoostLevel_RV;

    public void AddCoin(int amount) => BaseCoin += amount;

    /// <summary>Sets what a bite is worth; both ends are equally likely.</summary>
    public void SetEarningRange(int minCoin, int maxCoin) => _earningRange = new Vector2(minCoin, maxCoin + 1);

    /// <summary>The coins of the match with what the skin adds.</summary>
    public int GetProcessedBaseCoin() => BaseCoin + (int)MathF.Floor(GetSkinCoinBonusPercent() * BaseCoin);

    /// <summary>
    /// A share, not a number out of a hundred: 0.25 on 50 coins gives 12.5, which
    /// GetProcessedBaseCoin rounds down to 12, for 62 in all.
    /// </summary>
    public float GetSkinCoinBonusPercent() => AbilityTable.GetValue(EAbilityResourceType.Skin, EAbilityType.RewardCoin);

    // False when the item stays where it is and nobody needs to hear of it.
    private bool Take(FieldItem item)
    {
        // Order matters here: the cases with a condition stand before the one that lists the same
        // types without it. That one catches a coin or box that failed its condition. Cases that
        // break go on to the common return to the pool; those that return decide for themselves.
        switch (item.Type)
        {
            case EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet:
                TakeItem(item.Type);
                break;
            case EFieldItemType.Feed or EFieldItemType.Feed_Physics or EFieldItemType.Flesh:
                Eat(item.Type);
                break;
            case EFieldItemType.Coin when item is Coin coin:
                TakeGoldRushCoin(coin);
                break;
            // A box opens only while the camera sees it. It goes back to the pool in the callback
            // of Open, so this case must not reach the common return below, or the box would be
            // returned twice.
            case EFieldItemType.CoinBox when item is CoinBox box && CameraManager.Instance.IsInViewport(box.Transform.Position):
                box.Open(() => FieldItemPool.Instance.Return(box), BaseStat.Scale);
                return true;
            case EFieldItemType.LobbyCoin when item is LobbyCoin coin:
                TakeLobbyCoin(coin);
                break;
            // Reached when a condition above failed, such as a box out of view: the item stays in
            // the field and can be taken later.
            case EFieldItemType.Coin or EFieldItemType.CoinBox or EFieldItemType.LobbyCoin:
                return false;
            case EFieldItemType.ChristmasBauble:
                EventItemCount++;
                TellSpecial(ESensoryFeedbackMoment.Snake_Player_Get_ChristmasBauble);
                break;
            case EFieldItemType.FreeSkinTrial:
                TellSpecial(ESensoryFeedbackMoment.Snake_Player_Get_TrialSkin);
                break;
            case EFieldItemType.Shooter_Fire:
                EquipShooter(EProjectileType.Fire, EShootType.Forward, 3);
                TellSpecial(ESensoryFeedbackMoment.Snake_Player_Get_Weapon);
                break;
            case EFieldItemType.Shooter_Ice:
                EquipShooter(EProjectileType.Ice, EShootType.Forward, 3);
                TellSpecial(ESensoryFeedbackMoment.Snake_Player_Get_Weapon);
                break;
            case EFieldItemType.Drone:
                _droneBehavior.AddDrone();
                break;
            default:
                return true;
        }

        // Comes after the effects, because some of them still read the item's position to show an
        // amount there.
        FieldItemPool.Instance.Return(item);
        return true;
    }

    private static void TellSpecial(ESensoryFeedbackMoment moment)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Special_Item_Get_Ingame);
        SensoryFeedbackManager.DoFeedback(moment);
    }

    private void TakeItem(EFieldItemType type)
    {
        var statistics = UserDataManager.InGameStatistics;
        // Only speed and magnet are counted as used; a shield leaves no trace in these statistics.
        if (type == EFieldItemType.Speed) statistics.AddCount(EAchievementEvent.UseFieldItemSpeed);
        else if (type == EFieldItemType.Magnet) statistics.AddCount(EAchievementEvent.UseFieldItemMagnet);
        // Without a callback the comparison with true fails and the rate is 1. The pass is asked
        // here and not in ApplyItem, so items that were given always last their plain time.
        ApplyItem(type, _playerContext.IsLivePassEffect?.Invoke() == true ? _playerContext.EventPassItemRate : 1);
        SensoryFeedbackManager.DoFeedback(type switch
        {
            EFieldItemType.Speed => ESensoryFeedbackMoment.Snake_Player_Get_Speed,
            EFieldItemType.Shield => ESensoryFeedbackMoment.Snake_Player_Get_Shield,
            _ => ESensoryFeedbackMoment.Snake_Player_Get_Magnet,
        });
    }

    private void ApplyItem(EFieldItemType type, float rate)
    {
        // The rate stretches both parts: 5 seconds at the start and 2 extra, at a rate of 1.5,
        // last 10.5 seconds. The item level sets the time, while the value of a speed item depends
        // on the snake's level. Types without a branch below change nothing.
        float duration =
            (FieldConfig.GetItemStartDuration(type, ItemLevel) + FieldConfig.GetItemExtraDuration(type, ItemLevel)) * rate;
        if (type == EFieldItemType.Speed)
            Items.ApplySpeedItem(duration, FieldConfig.GetItemExtraValue(type, BaseStat.Level));
        else if (type == EFieldItemType.Shield) Items.ApplyShieldItem(duration);
        else if (type == EFieldItemType.Magnet) Items.ApplyMagnetItem(duration);
    }

    private void Eat(EFieldItemType type)
    {
        Score++;
        UserDataManager.Analytics.OnUpdateScore(1);
        // Flesh counts for score, coins and growth like feed does, but not for the achievement of
        // collecting feed.
        if (type != EFieldItemType.Flesh) UserDataManager.InGameStatistics.AddCount(EAchievementEvent.CollectFeed);
        // Players in the test group get no coins for eating. For the others the cast drops the
        // fraction, which is why the upper bound is one too high.
        if (!CurrencyTestHelper.IsTestGroup) BaseCoin += (int)_earningRange.Draw();
        Grow();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Get_Feed);
    }

    /// <summary>
    /// Each call asks for a level, a bounce and a fresh plate text; whether a part is added as well
    /// depends on the level reached.
    /// </summary>
    private void Grow() => TryAddBody(levelUp: true, skipBounceSoft: false, skipBounceForce: false, skipUpdateTmp: false);

    private void TakeGoldRushCoin(Coin coin)
    {
        int min = (int)GoldRush(GoldRushConfig.COIN_AMOUNT_MIN), max = (int)GoldRush(GoldRushConfig.COIN_AMOUNT_MAX);
        int amount = Host.Chance.Range(min, max);
        // Added to both: BaseCoin is the total of the match, GoldRushCoin the share of it that
        // came from these coins.
        BaseCoin += amount;
        GoldRushCoin += amount;
        Grow();
        ShowAmount(coin.Transform.Position, amount, min, max);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Get_Coin);
    }

    private void TakeLobbyCoin(LobbyCoin coin)
    {
        // A stage without a row pays nothing and shows nothing, yet Take still puts the coin back
        // into the pool.
        if (LobbyCoinData.GetData(UserDataManager.Stage.StageNumber) is not { } row) return;
        int amount = (int)Host.Chance.Range((float)row.value_min, row.value_max);
        // The coin itself was seen going into the snake.
        CoinHUD.UseFX(false);
        // Has to stay between the two UseFX calls, so that the HUD's effects are off for this
        // change only and on again for later ones.
        UserDataManager.Wallet.UpdateCoin(amount, new SourceInfo(ECurrencySource.LobbyCoin));
        CoinHUD.UseFX(true);
        // At home he always turns left, around his name: to his right nothing is written.
        ShowAmount(HeadPosition + (BaseInfo.HeadTF.Right * BaseStat.Scale.X), amount, row.value_min, row.value_max);
        // Behind another tab or a popup nobody sees what chimes there.
        if (LobbyManager.Instance.FocusButtonType == ELobbyButtonType.Home && PopupManager.Instance.Count == 0)
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Get_LobbyCoin);
    }

    /// <summary>
    /// A missing row counts as 0, so an incomplete table makes the coins worthless instead of
    /// failing.
    /// </summary>
    private static float GoldRush(string key) => DataBase.Get<GoldRushConfig>(key)?.value ?? 0;

    // The more it is, the larger it is written.
    private void ShowAmount(Vector3 place, int amount, float min, float max)
    {
        // Runs from 0.3 for the least to 0.6 for the most: 20 coins in a range of 10 to 30 are
        // halfway and give 0.45. This is multiplied by his own scale, so the text grows with him.
        float size = 0.3f + (0.3f * MathUtil.Lerp_Percent_Between_A_and_B(min, max, amount, 0, 1));
        WorldTMPPool.Instance.Show(
            place + new Vector3(0, BaseStat.Scale.Y, 0),
            BaseStat.Scale * size, $"+{CurrencyHUDManager.GetCurrencyUnit(amount)}");
    }
}
