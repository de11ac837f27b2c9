using System.Collections;
using System.Numerics;
using Engine;
using Engine.Overlay;

namespace Coilrun.Util;

/// <summary>A small gauge in the world that fills over a time. It doesn't turn with what carries it.</summary>
public sealed class UISimpleGauge : Component
{
    private float _elapsedTime;

    public Vector3 LocalOffset { get; init; } = new(0, 3, 0);

    /// <summary>In the world, in degrees.</summary>
    public Vector3 Angle { get; init; }

    /// <summary>What shows the share of the time that is over.</summary>
    public WorldGauge Gauge { get; init; } = null!;

    /// <param name="duration">In seconds.</param>
    /// <param name="isStop">Time stands still while it says so.</param>
    /// <param name="doneCallback">Called once it is full.</param>
    public void Init(float duration, Func<bool> isStop, Action? doneCallback)
    {
        Transform.LocalPosition = LocalOffset;
        Transform.LocalScale = Vector3.One;
        Transform.Euler = Angle;
        StartRoutine(Co_Fill(duration, isStop, doneCallback));
    }

    public void ResetElapsedTime() => _elapsedTime = 0;

    protected override void OnDisabled() => SceneObject.Destroy();

    private IEnumerator Co_Fill(float duration, Func<bool> isStop, Action? doneCallback)
    {
        _elapsedTime = 0;
        while (_elapsedTime < duration)
        {
            bool isStopped = isStop();
            yield return null;
            if (isStopped) continue;
            _elapsedTime += Host.Clock.DeltaTime;
            Gauge.Amount = Math.Clamp(_elapsedTime / duration, 0, 1);
            Transform.Euler = Angle;
        }

        // Its routine ends with it, but this step runs to its end.
        SceneObject.SetActive(false);
        doneCallback?.Invoke();
    }
}
