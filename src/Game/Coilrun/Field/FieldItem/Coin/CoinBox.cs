using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>A box full of coins. Touched in view, it opens, throws them around itself and goes.</summary>
public sealed class CoinBox : FieldItem
{
    private const int ThrowEvent = 1;
    private const float CoinHeight = 0.3f;

    private static readonly Vector2 CoinSpawnDistance = new(10, 30);
    private static readonly Vector2 CoinThrowDuration = new(0.7f, 1);
    private static readonly Vector2 CoinBounceDuration = new(0.8f, 1);
    private static readonly Vector3 Mouth = new(0, 2.5f, 0);

    private int _spawnCount;
    private bool _opened;
    private Func<FieldItem?>? _getCoin;
    private Func<Vector3, bool, bool>? _isInsideField;

    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AniTrigger { get; init; } = null!;

    /// <summary>Shows while coins fly.</summary>
    public SceneObject CoinFX { get; init; } = null!;

    public Curve CoinThrowCurve { get; init; } = AnimationCurveHelper.Preset.EaseOut;

    public Curve CoinSpinCurve { get; init; } = AnimationCurveHelper.Preset.Linear_Reverse;

    public Curve CoinBounceSpinCurve { get; init; } = AnimationCurveHelper.Preset.EaseOut;

    private static List<CoinBox> SpawnBoxes => Host.Current.Get<Registry>().Boxes;

    public static void ResetSpawnBoxList() => SpawnBoxes.Clear();

    public static void RegistSpawnBox(CoinBox box) => SpawnBoxes.Add(box);

    public static void UnRegistSpawnBox(CoinBox box) => SpawnBoxes.Remove(box);

    /// <summary>Whether another box may stand there: far enough from the others, and not one too many.</summary>
    public static bool CheckSpawnLocation(Vector3 newSpawnPos, float spawnDistance, int maxSpawnCount) =>
        SpawnBoxes.Count <= maxSpawnCount
        && !SpawnBoxes.Exists(box => Vector3.Distance(box.Transform.Position, newSpawnPos) < spawnDistance);

    /// <param name="worldPosition">Where it stands.</param>
    /// <param name="localScale">Its size, and that of its coins.</param>
    /// <param name="spawnCount">How many coins are in it.</param>
    /// <param name="getCoin">Where they come from.</param>
    /// <param name="isInsideField">Whether one may land at a place.</param>
    public void Init(
        Vector3 worldPosition, Vector3 localScale, int spawnCount,
        Func<FieldItem?> getCoin, Func<Vector3, bool, bool> isInsideField)
    {
        Transform.Position = worldPosition;
        Transform.LocalScale = localScale;
        CoinFX.SetActive(false);
        _opened = false;
        (_spawnCount, _getCoin, _isInsideField) = (spawnCount, getCoin, isInsideField);
    }

    /// <param name="returnPool">Called when the box is empty and may go.</param>
    /// <param name="spawnScale">The size of the snake that opened it: a big one gets them thrown further.</param>
    public void Open(Action returnPool, Vector3 spawnScale)
    {
        if (_opened) return;
        _opened = true;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Touch_CoinBox);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CoinBox_Coin_Pop);
        AniTrigger.Clear();
        AniTrigger.AddAction(ThrowEvent, () => SpawnCoin(returnPool, spawnScale));
        Animator.Play("Open");
    }

    public override void OnReturn()
    {
        base.OnReturn();
        // What waits in the pool outlives the match, and must not keep it.
        (_getCoin, _isInsideField) = (null, null);
        AniTrigger.Clear();
    }

    private void SpawnCoin(Action returnPool, Vector3 spawnScale)
    {
        CoinFX.SetActive(true);
        ThrowCoins(spawnScale.X * 0.7f);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CoinBox_Coin_Sound);
        this.Invoke(CoroutineUtil.WaitForSeconds(CoinThrowDuration.Y + CoinBounceDuration.Y), () =>
        {
            returnPool();
            UnRegistSpawnBox(this);
        });
    }

    private void ThrowCoins(float spread)
    {
        var start = Transform.Position + Mouth;
        for (int i = 0; i < _spawnCount; i++)
        {
            float distance = Host.Chance.Range(spread * CoinSpawnDistance.X, spread * CoinSpawnDistance.Y);
            var target = FieldSpawner.GetRandomPos(distance, CoinHeight, start);
            if (_isInsideField?.Invoke(target, true) != true) return;
            if (_getCoin?.Invoke() is not Coin coin)
            {
                Host.Log.Error("코인을 풀에서 얻어오지 못했습니다.");
                return;
            }

            coin.Init(new CoinThrow(
                CoinThrowCurve, CoinSpinCurve, CoinBounceSpinCurve, Transform.LocalScale,
                start, target, CoinThrowDuration, CoinBounceDuration));
        }
    }

    private sealed class Registry
    {
        public List<CoinBox> Boxes { get; } = [];
    }
}
