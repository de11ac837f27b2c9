/*
 * Hangs one flag from the pool on the last part of the snake and hides it for a while after a
 * catch. AddFlag takes the flag, AdaptTailFlag moves it to the present last part, and RemoveFlag
 * gives it back. _coHideFlag is set while the flag is hidden, and it blocks further catches until
 * Co_HideFlag or ShowFlag clears it.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.Snake.Behavior;

/// <summary>A flag at the tail, for others to catch. Nothing in the game gives one yet.</summary>
public sealed class SnakeBehavior_Flag(Func<IReadOnlyList<SnakePart>> getParts) : ISnakeBehavior
{
    private const float FLAG_HIDE_DURATION = 3; // seconds

    private Flag? _tailFlagObj;
    private Action<ESnakeType, EColorType>? _onCatchFlag;
    private Routine? _coHideFlag;

    /// <param name="colorType">The colour of the flag.</param>
    /// <param name="onCatchFlag">Told who caught it, and its colour.</param>
    public void AddFlag(EColorType colorType, Action<ESnakeType, EColorType>? onCatchFlag)
    {
        if (_tailFlagObj is not null || getParts().Count == 0) return;
        var taken = FieldObjectPool.Instance.Get(EFieldObjectType.Flag);
        if (taken is not Flag flag)
        {
            // An object of another kind goes back to the pool, as nothing here would keep hold of
            // it.
            FieldObjectPool.Instance.Return(taken);
            Host.Current.Log.Warning("Failed to get flag object from pool");
            return;
        }

        flag.Init(colorType);
        (_tailFlagObj, _onCatchFlag) = (flag, onCatchFlag);
        HangOnTail(height: 1.5f, scale: 3);
    }

    public void RemoveFlag()
    {
        if (_tailFlagObj is null) return;
        // Ends a running hide first, so that the flag returns to the pool active and no routine
        // switches it on later.
        ShowFlag();
        FieldObjectPool.Instance.Return(_tailFlagObj);
        _tailFlagObj = null;
    }

    /// <summary>The body has another end now.</summary>
    public void AdaptTailFlag() => HangOnTail(height: 1, scale: 2);

    /// <summary>It is gone for a moment, then it can be caught again.</summary>
    public void OnCatchFlag(ESnakeType cutterType)
    {
        if (_tailFlagObj is not { } flag || _coHideFlag is not null) return;
        // The hide starts before the callback, so a catch made from within the callback is
        // ignored.
        _coHideFlag = App.Coroutine(Co_HideFlag(flag));
        _onCatchFlag?.Invoke(cutterType, flag.ColorType);
    }

    public void ShowFlag()
    {
        if (_tailFlagObj is null || _coHideFlag is null) return;
        App.ReleaseCoroutine(ref _coHideFlag);
        _tailFlagObj.SceneObject.SetActive(true);
    }

    public void Release() => RemoveFlag();

    private void HangOnTail(float height, float scale)
    {
        var parts = getParts();
        if (_tailFlagObj.IsGone() || parts.Count == 0) return;
        var flag = _tailFlagObj.Transform;
        // The local place and scale are set after the new parent, since they are measured from it.
        flag.SetParent(parts[^1].Carrier, keepWorldPlace: false);
        flag.LocalPosition = new Vector3(0, height, 0);
        flag.LocalScale = new Vector3(scale);
    }

    private IEnumerator Co_HideFlag(Flag flag)
    {
        flag.SceneObject.SetActive(false);
        yield return Wait.Seconds(FLAG_HIDE_DURATION);
        flag.SceneObject.SetActive(true);
        _coHideFlag = null;
    }
}
