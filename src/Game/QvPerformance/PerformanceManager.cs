using Ostrel.Util;

namespace QvPerformance;

/// <summary>Watches the frame rate for the whole run. What it finds stays on the device.</summary>
public sealed class PerformanceManager : SingletonBase<PerformanceManager>
{
    private readonly FpsMonitor _fpsMonitor = new();

    public void StartMeasurement() => _fpsMonitor.StartMeasurement((_, _, _, _) => StartMeasurement(), static _ => { });

    public void Pause() => _fpsMonitor.Pause();

    public void Resume() => _fpsMonitor.Resume();

    public void Cleanup() => _fpsMonitor.StopMeasurement();
}
