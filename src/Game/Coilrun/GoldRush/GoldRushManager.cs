using System.Collections;
using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GoldRush;

/// <summary>
/// The bonus that may sweeten a further try of a stage: some rivals turn gold and drop coins. It is decided once, at the start of
/// a match, and lasts to its end.
/// </summary>
public sealed class GoldRushManager
{
    private const string PATH_GOLD_RUSH_VIEW = "GoldRush/GoldRushView";
    private const float SHOW_VIEW_WAIT_TIME = 2; // seconds
    private const float SHOW_SCATTER_WAIT_TIME = 1; // seconds
    private const int SCATTER_SNAKE_COUNT = 9;

    private static readonly LogClassPrinter Printer = new("GoldRushManager", "#ffc83d");

    private readonly bool _isActive = RemoteConfig.BONUS_STAGE_ON.RemoteConfigAsInt() == 1;
    private readonly bool _isSpawnCoinBox = RemoteConfig.BONUS_STAGE_BOX_ON.RemoteConfigAsInt() == 1;
    private readonly int _goldRushSkinID = Setting(GoldRushConfig.BONUS_SKIN_ID);
    private readonly int _goldRushSnakeCount = Setting(GoldRushConfig.BONUS_SNAKE_COUNT);

    /// <summary>Draws whether it comes now. To be asked before the match counts as a try.</summary>
    public bool IsEnable()
    {
        if (!_isActive || GoldRushData.GetData(UserDataManager.Stage.StageNumber) is not { } row) return false;
        int tries = UserDataManager.Stage.StageAttempt;
        return tries > 0 && tries % Math.Max(1, row.check_interval_value) == 0 && Host.Current.Chance.Value <= row.prob;
    }

    /// <param name="enemyList">The rivals, of whom some turn gold.</param>
    /// <param name="spawnFlesh">Lays down what a golden snake loses.</param>
    /// <param name="spawnCoinBox">Begins to place boxes of coins; none for a match without them.</param>
    /// <param name="snakeSpawnTF">Where the little golden snakes burst out.</param>
    /// <returns>Whether this match is a gold rush.</returns>
    public bool TryStartGoldRush(
        IReadOnlyList<EnemySnake> enemyList,
        Action<Vector3, Vector3, Material?> spawnFlesh,
        Action? spawnCoinBox,
        Transform snakeSpawnTF)
    {
        if (!IsEnable())
        {
            Printer.Log("StartGoldRush", "IsEnable is false.");
            return false;
        }

        if (SkinManager.Instance.GetSkinItem(_goldRushSkinID) is not { } skinItem)
        {
            Printer.Error("StartGoldRush", $"SkinItem is null. skinID: {_goldRushSkinID}");
            return false;
        }

        TurnGold(enemyList, skinItem, spawnFlesh);
        if (_isSpawnCoinBox) spawnCoinBox?.Invoke();
        App.Coroutine(Co_Celebrate(skinItem, snakeSpawnTF));
        return true;
    }

    public void ShowGoldRushView() => ObjectUtil.OpenView<GoldRushView>(PATH_GOLD_RUSH_VIEW)?.Init(null);

    private static int Setting(string key) => (int)(DataBase.Get<GoldRushConfig>(key)?.value ?? 0);

    private void TurnGold(
        IReadOnlyList<EnemySnake> enemyList, SkinItem skinItem, Action<Vector3, Vector3, Material?> spawnFlesh)
    {
        var picker = new WeightedRandomPicker<EnemySnake>();
        foreach (var enemy in enemyList) picker.Add(enemy, 1);
        for (int left = Math.Min(_goldRushSnakeCount, enemyList.Count); left > 0; left--)
        {
            if (picker.RandomPick() is not { } enemy) return;
            enemy.EquipSkin(skinItem);
            enemy.ChangeSpawnFlesh(spawnFlesh);
            picker.Remove(enemy);
        }
    }

    private IEnumerator Co_Celebrate(SkinItem skinItem, Transform snakeSpawnTF)
    {
        yield return CoroutineUtil.WaitForSeconds(SHOW_VIEW_WAIT_TIME);
        // Whoever has left the match by now wouldn't know what is celebrated.
        if (snakeSpawnTF.IsGone()) yield break;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CoinBox_Coin_Sound);
        ShowGoldRushView();
        yield return CoroutineUtil.WaitForSeconds(SHOW_SCATTER_WAIT_TIME);
        if (snakeSpawnTF.IsGone()) yield break;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CoinBox_Coin_Pop);
        SnakeSactterHelper.Instance.StartScatter(SCATTER_SNAKE_COUNT, skinItem, snakeSpawnTF);
    }
}
