/*
 * Receives contacts from two mouths and hands the items to _onGetFieldItem. The fixed mouth takes
 * items that a magnet can't move, at once; the dynamic one takes the others and starts Co_Absorb,
 * which draws the item in over a short time and delivers it at the end. Both go through ItemIn,
 * which turns contacts down during a pause, and through Bite, which plays the head's reaction.
 * _pulledCount holds the number of pulls under way.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.Snake.Behavior;

/// <summary>Takes field items in: some at a touch, others are pulled into the mouth.</summary>
public sealed class SnakeBehavior_Mouth : ISnakeBehavior
{
    private const float DEFAULT_ABSORB_DURATION = 0.2f; // seconds
    private const float MAGNET_ABSORB_DURATION = 0.5f; // seconds
    private const float ShootingExtraDuration = 0.25f; // seconds
    private const float ShootingWobble = 20; // degrees

    private readonly BaseInfo _baseInfo;
    private readonly SnakeMouth_Dynamic _dynamicMouth;
    private readonly SnakeMouth_Fixed _fixedMouth;
    private readonly Func<bool>? _isShooting;
    private readonly Func<bool> _tryPlayHeadAnimation;
    private readonly Action<FieldItem> _onGetFieldItem;
    private int _pulledCount;

    public SnakeBehavior_Mouth(
        BaseInfo baseInfo,
        SnakeMouth_Dynamic dynamicMouth,
        SnakeMouth_Fixed fixedMouth,
        Func<bool>? isShooting,
        Func<bool> tryPlayHeadAnimation,
        Action<FieldItem> onGetFieldItem)
    {
        _baseInfo = baseInfo;
        _dynamicMouth = dynamicMouth;
        _fixedMouth = fixedMouth;
        _isShooting = isShooting;
        _tryPlayHeadAnimation = tryPlayHeadAnimation;
        _onGetFieldItem = onGetFieldItem;
        // The callbacks are handed over last, when the fields that they read have been set.
        dynamicMouth.Init(OnEnterItem_Dynamic);
        fixedMouth.Init(OnEnterItem_Fixed);
    }

    /// <summary>Something is still on its way in.</summary>
    public bool IsSwallowing => _pulledCount > 0;

    public void EnableCollider(bool active)
    {
        _dynamicMouth.EnableCollider(active);
        _fixedMouth.EnableCollider(active);
    }

    public void SetVisibleMouthCollider(bool active)
    {
        _dynamicMouth.SetVisible(active);
        _fixedMouth.SetVisible(active);
    }

    public void EnableMagnet(bool active) => _dynamicMouth.EnableMagnet(active);

    public void SetMouthBonusSize(float amount) => _dynamicMouth.SetMouthBonusSize(amount);

    public void SetMouthBuffSize(float amount) => _dynamicMouth.SetMouthBuffSize(amount);

    public void Release()
    {
    }

    private void OnEnterItem_Dynamic(Collider other)
    {
        // The two handlers ask for opposite values of MagnetInteractable, so an item that touches
        // both mouths is taken by one of them only.
        if (ItemIn(other) is not { MagnetInteractable: true } item) return;
        Bite(item);
        // A pull takes 0.2 seconds, or 0.5 with the magnet on; shooting adds 0.25, which makes
        // 0.75 with both.
        float duration = _dynamicMouth.IsEnableMagnet ? MAGNET_ABSORB_DURATION : DEFAULT_ABSORB_DURATION;
        // The pull outlives the snake's own routines, which a death ends all at once.
        App.Coroutine(_isShooting?.Invoke() == true
            ? Co_Absorb("Absorb_Shooting", item, duration + ShootingExtraDuration, ArcStep)
            : Co_Absorb("Absorb", item, duration, StraightStep));
    }

    private void OnEnterItem_Fixed(Collider other)
    {
        if (ItemIn(other) is not { MagnetInteractable: false } item) return;
        Bite(item);
        _onGetFieldItem(item);
    }

    private FieldItem? ItemIn(Collider other)
    {
        if (_baseInfo.IsPaused || other.IsGone()) return null;
        return other.Get<FieldItem>() is { IsEnable: true } item && !item.IsGone() ? item : null;
    }

    private void Bite(FieldItem item)
    {
        // The bubble appears only when the head animation could be played, and an item that isn't
        // edible doesn't ask for the animation at all.
        if (item.IsEdible && _tryPlayHeadAnimation())
            FieldFXPool.Instance.TrySpawnFX(EFieldFXType.Bubble, _baseInfo.HeadPos, _baseInfo.Scale + Vector3.One, force: false);
    }

    /// <summary>
    /// Pulls an item in. It acts on this one life of the item only: once it is back in its pool, the pull is over.
    /// </summary>
    private IEnumerator Co_Absorb(string name, FieldItem item, float duration, Func<Vector3, float, Vector3> step)
    {
        _pulledCount++;
        // The count must go down on every way out, also on the early breaks, or IsSwallowing would
        // stay true.
        try
        {
            // Remembered to tell this use of the item from a later one: a pooled object can be
            // handed out again while the pull still holds its reference.
            int life = item.Life;
            // Off during the pull, so that the item can't enter a mouth a second time.
            item.SetEnableCollider(false);
            if (item.IsCulling)
            {
                // A culled item isn't moved, but it is delivered after the same delay.
                yield return Wait.Seconds(duration);
            }
            else
            {
                for (float elapsed = 0; elapsed < duration; elapsed += item.Host.Clock.DeltaTime)
                {
                    if (item.IsGone() || item.Life != life) yield break;
                    // A snake that has gone inactive ends the movement but not the routine: the
                    // item stays where it is, isn't eaten and gets its collider back below.
                    if (!_baseInfo.IsActiveInHierarchy()) break;
                    // The step starts from the item's present place. With a mouth at rest,
                    // straight steps of 0.25 and then 0.5 leave 0.75 * 0.5 = 0.375 of the way.
                    item.Transform.Position = step(
                        item.Transform.Position, AnimationCurveHelper.Preset.EaseIn.Evaluate(elapsed / duration));
                    yield return null;
                }
            }

            bool isEaten = _baseInfo.IsActiveInHierarchy();
            if (item.IsGone()) Host.Current.Log.Warning($"[Absorb] 이상 상황 발생 - {name}.{(isEaten ? "onComplete" : "onStop")}");
            if (item.IsGone() || item.Life != life) yield break;
            if (isEaten) _onGetFieldItem(item);
            // Checked again because the callback may have destroyed the item or sent it back to
            // its pool; its next life must not be touched.
            if (!item.IsGone() && item.Life == life) item.SetEnableCollider(true);
        }
        finally
        {
            _pulledCount--;
        }
    }

    // A share of the way that is left, so that the item speeds up towards a mouth that moves on.
    private Vector3 StraightStep(Vector3 position, float t) =>
        Vector3.Lerp(position, _dynamicMouth.Position, Math.Clamp(t, 0, 1));

    private Vector3 ArcStep(Vector3 position, float t)
    {
        float scale = _baseInfo.Scale.X;
        // Drawn anew at every step, so the curve shakes by up to 20 degrees to either side of the
        // head's direction.
        float angle = _baseInfo.BaseGO.Host.Chance.Range(-ShootingWobble, ShootingWobble) * Space.Degree;
        var (sin, cos) = MathF.SinCos(angle);
        var forward = _baseInfo.HeadTF.Forward;
        // The head's forward turned about the vertical axis by that angle; its height stays the
        // same.
        var aside = new Vector3(forward.X * cos - forward.Z * sin, forward.Y, forward.X * sin + forward.Z * cos);
        var up = Vector3.UnitY * scale;
        return position.CalcBezier(position + aside * scale + up, _dynamicMouth.Position + up, t);
    }
}
