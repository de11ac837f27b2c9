/*
 * Applies level, speed and magnet boosts to one snake. Boost looks up the strength, adds the
 * ability bonus and either grants levels at once or hands a timed boost to Run. Each timed boost
 * has an entry in _running, which its routine counts down and removes; speed and remaining share
 * are read from these entries. The speed effects on head and tail are shared by both sources, so
 * they go only when neither speed boost is left. RefreshBoostRVLevel has to run before a level
 * boost from RV, which uses the number it stores.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Ability;
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>The boosts that a player brings into a match or earns by a video.</summary>
public sealed class SnakeBehavior_Boost(
    BaseInfo baseInfo,
    Func<IReadOnlyList<SnakePart>> getParts,
    Action<bool, bool, bool, bool> tryAddBody,
    Action<float> activeMagnet,
    Func<AbilityTable> getAbilityTable,
    IReadOnlyDictionary<EBoostType, BoostItemBuff> boostItemBuffs,
    IReadOnlyDictionary<EBoostType, BoostRVBuff> boostRVBuffs) : ISnakeBehavior
{
    private const float SPEED_CORRECTION_VALUE = 0.4f;

    private static readonly Vector3 TailFXPosition = new(0, 0.5f, -0.5f);

    /// <summary>
    /// One entry for each pair: the same type can run from both sources side by side, but not twice
    /// from one.
    /// </summary>
    private readonly Dictionary<(EBoostSource, EBoostType), TimedBoost> _running = [];
    private FieldFX? _speedFXHead;
    private FieldFX? _speedFXTail;

    /// <summary>Extra speed of the two boosts, in speed units.</summary>
    public float BoostSpeed_RV => SpeedOf(EBoostSource.RV);

    public float BoostSpeed_BoostItem => SpeedOf(EBoostSource.BoostItem);

    /// <summary>The levels that a video gives.</summary>
    public int BoostLevel_RV { get; private set; }

    /// <summary>
    /// Null while the head is the only part, since the head doesn't count as a tail.
    /// </summary>
    private SnakePart? Tail => getParts() is { Count: > 1 } parts ? parts[^1] : null;

    /// <summary>
    /// The bonus is a share of the value. Level 3 with ability 0.1 gives 0.3, rounded up to 1, so 4
    /// levels. Speed 0.5 with ability 0.2 gives 0.6; at a snake speed of 10 that is 0.6 * 10 * 0.4
    /// = 2.4, fixed at the start even if the snake grows later. A speed boost on an inactive snake
    /// does nothing.
    /// </summary>
    public void Boost(EBoostSource source, EBoostType type)
    {
        var (value, duration) = StrengthOf(source, type);
        float bonus = value * getAbilityTable().GetValue(EAbilityType.BoostBuff);
        switch (type)
        {
            case EBoostType.Level:
                GainLevels(value + MathF.Ceiling(bonus));
                break;
            case EBoostType.Speed when baseInfo.IsActiveInHierarchy():
                ShowSpeedFX();
                Run(source, type, new TimedBoost(duration, (value + bonus) * baseInfo.Speed * SPEED_CORRECTION_VALUE));
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Boost_Speed);
                break;
            case EBoostType.Magnet:
                activeMagnet(duration);
                // Adds no speed; the entry is there so that GetShareLeft can report the time.
                Run(source, type, new TimedBoost(duration, Speed: 0));
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Boost_Magnet);
                break;
        }
    }

    /// <summary>How much is left of a boost that takes time, 1 to 0. Of two it is the one that has more.</summary>
    public float GetShareLeft(EBoostType type) =>
        Math.Max(ShareLeft(EBoostSource.RV, type), ShareLeft(EBoostSource.BoostItem, type));

    /// <summary>
    /// Percent rounds down before it clamps: 10 percent of level 57 is 5.7, so 5, then held between
    /// min and max. With an unknown calculation or no row, the last number stays.
    /// </summary>
    public void RefreshBoostRVLevel(int playerLevel)
    {
        if (!boostRVBuffs.TryGetValue(EBoostType.Level, out var row))
        {
            Host.Current.Log.Error("Level 데이터가 없습니다.");
            return;
        }

        BoostLevel_RV = row.CalculationType switch
        {
            ECalculationType.Plus => (int)row.value,
            ECalculationType.Percent => Math.Clamp((int)MathF.Floor(row.value * 0.01f * playerLevel), row.min, row.max),
            _ => BoostLevel_RV,
        };
        Host.Current.Log.Info($"[SnakeBehavior_Boost - RefreshBoostRVLevel] boostLevel: {BoostLevel_RV}");
    }

    /// <summary>Moves the tail's effect to the part that is the tail now.</summary>
    public void AdaptTailSpeedFX_Boost()
    {
        if (_speedFXTail.IsGone()) return;
        if (Tail is { } tail)
        {
            FieldFXPool.Place(_speedFXTail, tail.Carrier, TailFXPosition, Space.FromEuler(0, 180, 0), 2.3f);
            return;
        }

        // Nothing is left but the head, and the part that carried the effect will soon belong to another snake.
        FieldFXPool.Instance.Return(_speedFXTail);
        _speedFXTail = null;
    }

    /// <summary>
    /// A stopped routine never reaches its own cleanup, so the entries and effects are removed
    /// here.
    /// </summary>
    public void Clear()
    {
        foreach (var boost in _running.Values) boost.Routine?.Stop();
        _running.Clear();
        HideSpeedFX();
    }

    public void Release() => Clear();

    /// <summary>
    /// A level boost from RV takes BoostLevel_RV instead of the row's value. The third case is
    /// reached only when the row is missing; like an unknown source, it yields zero for both
    /// numbers.
    /// </summary>
    private (float Value, float Duration) StrengthOf(EBoostSource source, EBoostType type)
    {
        switch (source)
        {
            case EBoostSource.RV when boostRVBuffs.TryGetValue(type, out var row):
                return (type == EBoostType.Level ? BoostLevel_RV : row.value, row.duration);
            case EBoostSource.BoostItem when boostItemBuffs.TryGetValue(type, out var row):
                return (row.value, row.duration);
            case EBoostSource.RV or EBoostSource.BoostItem:
                Host.Current.Log.Error($"{type} 데이터가 없습니다.");
                return default;
            default:
                Host.Current.Log.Error($"Unknown boost source: {source}");
                return default;
        }
    }

    private void GainLevels(float levels)
    {
        // All at once: no wave runs through the body for each.
        for (int gained = 0; gained < levels; gained++) tryAddBody(true, true, true, false);
        // Position and scale are read after the loop, so the effect fits the snake as it has
        // grown.
        FieldFXPool.Instance.TrySpawnFX(
            EFieldFXType.LevelUp, force: true, baseInfo.HeadPos + new Vector3(0, 1.5f, 0),
            baseInfo.Scale * 4, Space.FromEuler(-90, 0, 0));
        WorldTMPPool.Instance.Show(baseInfo.HeadPos + new Vector3(0, baseInfo.Scale.Y, 0), baseInfo.Scale, $"+{levels:0}");
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Level_Up);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Boost_LevelUp);
    }

    private void Run(EBoostSource source, EBoostType type, TimedBoost boost)
    {
        // A repeated boost starts over with its full time and adds nothing to the old one. The old
        // routine must stop first: it removes by key and would otherwise take the new entry away
        // when it ends.
        if (_running.TryGetValue((source, type), out var last)) last.Routine?.Stop();
        _running[(source, type)] = boost;
        boost.Routine = baseInfo.StartRoutine(Co_Run(source, type, boost));
    }

    private IEnumerator Co_Run(EBoostSource source, EBoostType type, TimedBoost boost)
    {
        while (boost.Left > 0)
        {
            // Time stands still while the snake is paused or frozen, so the boost isn't used up
            // meanwhile.
            if (!baseInfo.IsPaused && !baseInfo.IsFrozen) boost.Left -= baseInfo.BaseGO.Host.Clock.DeltaTime;
            yield return null;
        }

        // Removed before the check below, which would otherwise still count this boost's own
        // speed.
        _running.Remove((source, type));
        // The other boost may still run and needs them.
        if (BoostSpeed_RV == 0 && BoostSpeed_BoostItem == 0) HideSpeedFX();
    }

    private float SpeedOf(EBoostSource source) =>
        _running.TryGetValue((source, EBoostType.Speed), out var boost) ? boost.Speed : 0;

    /// <summary>
    /// With 4 of 10 seconds left this is 0.4. The last countdown step can push Left below zero,
    /// hence the clamp.
    /// </summary>
    private float ShareLeft(EBoostSource source, EBoostType type) =>
        _running.TryGetValue((source, type), out var boost) ? Math.Clamp(boost.Left / boost.Duration, 0, 1) : 0;

    private void ShowSpeedFX()
    {
        // Effects of a speed boost already running go back first, or their references would be
        // overwritten and lost.
        HideSpeedFX();
        _speedFXHead = FieldFXPool.Instance.Attach(
            EFieldFXType.Boost_Speed_Head, baseInfo.HeadTF, Vector3.Zero, Quaternion.Identity, 1);
        if (Tail is null) return;
        _speedFXTail = FieldFXPool.Instance.Get(EFieldFXType.Boost_Speed_Tail);
        AdaptTailSpeedFX_Boost();
    }

    private void HideSpeedFX()
    {
        FieldFXPool.Instance.Return(_speedFXHead);
        FieldFXPool.Instance.Return(_speedFXTail);
        // The pool may hand these effects out again, so no reference to them is kept.
        _speedFXHead = _speedFXTail = null;
    }

    private sealed record TimedBoost(float Duration, float Speed)
    {
        public float Left { get; set; } = Duration;

        public Routine? Routine { get; set; }
    }
}
