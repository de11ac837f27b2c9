/*
 * Keeps the set of states a snake is in and starts or ends what each one shows. AddState and
 * RemoveState change the set and hand over to Apply and Undo, which mirror each other case by
 * case, so a new visible state needs a case in both. A state without a case, such as
 * Invincible_Force, is only recorded for Contains. Frozen ends by itself through its gauge; the
 * others last until they are removed or cleared.
 */
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>The states that a snake is in, and how they show on it.</summary>
public sealed class SnakeBehavior_State(
    BaseInfo baseInfo, Func<IReadOnlyList<SnakePart>> getParts, Func<Routine?> changeOutlineColor, Action resetOutlineColor)
    : ISnakeBehavior
{
    private const float FREEZE_DURATION = 5; // seconds

    private readonly HashSet<ESnakeState> _stateSet = [];

    // One sign over the head serves both speed states.
    private StateSign? _stateSign;
    private Routine? _coGlowOutline;
    private UISimpleGauge? _freezeGauge;

    public bool Contains(ESnakeState state) => _stateSet.Contains(state);

    /// <summary>
    /// A dead or paused snake takes on no state. One that it already has is ignored, except Frozen:
    /// while its gauge is there only the time starts again, and with the gauge gone the whole
    /// freeze is applied anew.
    /// </summary>
    public void AddState(ESnakeState state)
    {
        if (baseInfo.IsDead || baseInfo.IsPaused) return;
        if (_stateSet.Contains(state))
        {
            if (state != ESnakeState.Frozen) return;
            if (!_freezeGauge.IsGone())
            {
                _freezeGauge.ResetElapsedTime();
                return;
            }
        }

        _stateSet.Add(state);
        Apply(state);
    }

    public void RemoveState(ESnakeState state)
    {
        // Undo runs only if the state was in the set, so removing it twice ends its effects once.
        if (_stateSet.Remove(state)) Undo(state);
    }

    public void ClearState()
    {
        foreach (var state in _stateSet) Undo(state);
        _stateSet.Clear();
    }

    public void Release() => ClearState();

    private void Apply(ESnakeState state)
    {
        switch (state)
        {
            case ESnakeState.Speed_Down:
                ShowSign(EFieldObjectType.Speed_Down);
                break;
            case ESnakeState.Speed_Up:
                ShowSign(EFieldObjectType.Speed_Up);
                break;
            case ESnakeState.Invincible:
                _coGlowOutline?.Stop();
                _coGlowOutline = changeOutlineColor();
                break;
            case ESnakeState.Frozen:
                Freeze();
                break;
        }
    }

    private void Undo(ESnakeState state)
    {
        switch (state)
        {
            case ESnakeState.Speed_Down or ESnakeState.Speed_Up:
                FieldObjectPool.Instance.Return(_stateSign);
                _stateSign = null;
                break;
            case ESnakeState.Invincible:
                _coGlowOutline?.Stop();
                _coGlowOutline = null;
                resetOutlineColor();
                break;
            case ESnakeState.Frozen:
                foreach (var part in getParts()) part.HideFreeze();
                DestroyGauge();
                break;
        }
    }

    private void ShowSign(EFieldObjectType type)
    {
        if (!_stateSign.IsGone()) return;
        _stateSign = FieldObjectPool.Instance.Get(type) as StateSign;
        _stateSign?.Init(baseInfo.HeadTF);
    }

    private void Freeze()
    {
        foreach (var part in getParts()) part.ShowFreeze(part.Type);
        DestroyGauge();
        // The gauge is the clock of the freeze: its callback removes the state, which leads
        // through Undo to DestroyGauge.
        _freezeGauge = TemporaryViewHelper.Create_SimpleGauge_Ice(
            baseInfo.HeadTF, FREEZE_DURATION, () => baseInfo.IsPaused, () => RemoveState(ESnakeState.Frozen));
    }

    private void DestroyGauge()
    {
        if (!_freezeGauge.IsGone()) _freezeGauge.SceneObject.Destroy();
        _freezeGauge = null;
    }
}
