/*
 * Samples the frame rate once a frame in a routine until the counted frames fill the duration,
 * then reports lowest, highest and average. Starting stops a running measurement first, so a
 * monitor has one at a time. Pause and Resume only set a flag that the routine reads, and a new
 * start leaves it as it is.
 */
using System.Collections;
using Engine;
using Ostrel.Core;

namespace QvPerformance;

/// <summary>Measures how many frames a second the player gets, over a stretch of play.</summary>
public sealed class FpsMonitor
{
    private const float MeasurementDuration = 100; // seconds
    private const int TargetFps = 20;

    private Routine? _routine;
    private bool _isPaused;

    /// <summary>A finished stretch.</summary>
    public delegate void MeasurementComplete(float duration, float minFps, float maxFps, float avgFps);

    /// <param name="onLowFps">Told once for each time that the game becomes slow.</param>
    public void StartMeasurement(MeasurementComplete onComplete, Action<float> onLowFps)
    {
        StopMeasurement();
        _routine = App.Coroutine(Co_Measure(onComplete, onLowFps));
    }

    public void StopMeasurement()
    {
        _routine?.Stop();
        _routine = null;
    }

    public void Pause() => _isPaused = true;

    public void Resume() => _isPaused = false;

    private IEnumerator Co_Measure(MeasurementComplete onComplete, Action<float> onLowFps)
    {
        var (min, max, total, frames, isLow) = (float.MaxValue, float.MinValue, 0.0, 0, false);
        while (total < MeasurementDuration)
        {
            yield return null;
            double seconds = Host.Current.Clock.UnscaledDeltaTime;
            if (_isPaused || seconds <= 0) continue;
            float fps = (float)(1 / seconds);
            (min, max) = (MathF.Min(min, fps), MathF.Max(max, fps));
            total += seconds;
            frames++;
            // A slow spell is told once: rates of 25, 18, 15, 22, 19 call onLowFps for 18 and 19.
            if (fps < TargetFps && !isLow) onLowFps(fps);
            isLow = fps < TargetFps;
        }

        // Frames over time, not the mean of the rates: frames of 0.1 and 0.02 seconds give 2 /
        // 0.12 = 16.7, not 30.
        onComplete(MeasurementDuration, min, max, (float)(frames / total));
    }
}
