/*
 * Runs the speed, shield and magnet effects of a snake for a limited time. Speed is a routine that
 * moves SpeedMultiplier up, along and down again; the magnet is a countdown in _magnetDuration
 * that one loop uses up; the shield is left to the enableInvincible callback. The Apply methods do
 * nothing while the snake is inactive in the hierarchy. The speed and magnet clocks count only
 * while the snake is neither paused nor frozen.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Field;
using Engine;

namespace Coilrun.Snake.Behavior;

/// <summary>The timed pickups of the arena: speed, shield and magnet.</summary>
public sealed class SnakeBehavior_FieldItem(
    BaseInfo baseInfo, Action<bool> enableManget, Func<float, Action, Routine?> enableInvincible) : ISnakeBehavior
{
    private const float LongestRamp = 4; // seconds
    private const float MagnetFXScale = 3.748651f;

    /// <summary>
    /// Seconds left, and also the mark that a magnet loop is running: above zero means yes.
    /// </summary>
    private float _magnetDuration;
    private FieldFX? _speedFX;
    private FieldFX? _magnetFX;
    private Routine? _coBoostSpeed;
    private Routine? _coEnableInvincible;

    /// <summary>What the speed item adds, as a share of the base speed.</summary>
    public float SpeedMultiplier { get; private set; }

    private bool IsHeld => baseInfo.IsPaused || baseInfo.IsFrozen;

    private float DeltaTime => baseInfo.BaseGO.Host.Clock.DeltaTime;

    /// <summary>Speeds up, holds and slows down again. A second one goes on from the speed that the first has reached.</summary>
    public void ApplySpeedItem(float duration, float targetMultiplier)
    {
        if (!baseInfo.IsActiveInHierarchy()) return;
        Host.Current.Log.Info($"@@ ApplySpeedItem duration: {duration}");
        // Stopping leaves SpeedMultiplier and _speedFX as they are, so the new routine ramps from
        // the speed reached and keeps the same effect.
        _coBoostSpeed?.Stop();
        _coBoostSpeed = baseInfo.StartRoutine(Co_BoostSpeed(duration, targetMultiplier));
    }

    public void ApplyShieldItem(float duration)
    {
        if (!baseInfo.IsActiveInHierarchy()) return;
        Host.Current.Log.Info($"ApplyShieldItem duration: {duration}");
        // A second shield replaces the first, so its duration counts from now even when it is the
        // shorter one.
        _coEnableInvincible?.Stop();
        _coEnableInvincible = enableInvincible(duration, () => _coEnableInvincible = null);
    }

    /// <summary>Stretches a magnet that runs only when that makes it longer.</summary>
    public void ApplyMagnetItem(float duration)
    {
        if (!baseInfo.IsActiveInHierarchy()) return;
        Host.Current.Log.Info($"ApplyMagnetItem duration: {duration}");
        // Read before the duration changes, or a second loop would start and count the time down
        // twice as fast. With 3 seconds left, an item of 5 gives 5 and an item of 2 leaves 3.
        bool isRunning = _magnetDuration > 0;
        _magnetDuration = Math.Max(_magnetDuration, duration);
        if (!isRunning) baseInfo.StartRoutine(Co_Magnet());
    }

    public void Clear()
    {
        // Zero also ends the loop of a running Co_Magnet at its next step, and that step switches
        // the magnet off.
        _magnetDuration = 0;
        SpeedMultiplier = 0;
        _coBoostSpeed = null;
        Hide(ref _speedFX);
        Hide(ref _magnetFX);
    }

    public void Release() => Clear();

    private static void Hide(ref FieldFX? effect)
    {
        FieldFXPool.Instance.Return(effect);
        effect = null;
    }

    private IEnumerator Co_BoostSpeed(float duration, float target)
    {
        _speedFX ??= FieldFXPool.Instance.Attach(
            EFieldFXType.Boost_Speed_Head, baseInfo.HeadTF, Vector3.Zero, Quaternion.Identity, 1);
        // A duration of 10 gives 4 seconds up, 2 held and 4 down; a duration of 6 gives 3 up, none
        // held and 3 down.
        float ramp = Math.Min(duration * 0.5f, LongestRamp);
        float start = SpeedMultiplier;
        yield return Co_Through(ramp, t => start + (target - start) * t);
        yield return Co_Through(duration - 2 * ramp, _ => target);
        yield return Co_Through(ramp, t => target * (1 - t));
        SpeedMultiplier = 0;
        _coBoostSpeed = null;
        Hide(ref _speedFX);
    }

    // Its clock stands still while the snake does.
    private IEnumerator Co_Through(float seconds, Func<float, float> multiplierAt)
    {
        // Because of the <=, a stretch of zero seconds still takes a step, with a share of 1.
        for (float elapsed = 0; elapsed <= seconds;)
        {
            if (!IsHeld)
            {
                elapsed += DeltaTime;
                SpeedMultiplier = multiplierAt(seconds > 0 ? Math.Clamp(elapsed / seconds, 0, 1) : 1);
            }

            yield return null;
        }
    }

    private IEnumerator Co_Magnet()
    {
        _magnetFX ??= FieldFXPool.Instance.Attach(
            EFieldFXType.Magnet, baseInfo.HeadTF, new Vector3(0, 0.5f, 0), Space.FromEuler(-90, 0, 0), MagnetFXScale);
        enableManget(true);
        while (_magnetDuration > 0)
        {
            if (!IsHeld)
            {
                _magnetDuration -= DeltaTime;
                if (!_magnetFX.IsGone()) _magnetFX.Transform.Position = baseInfo.HeadPos + new Vector3(0, baseInfo.Scale.Y, 0);
            }

            yield return null;
        }

        _magnetDuration = 0;
        enableManget(false);
        Hide(ref _magnetFX);
    }
}
