using System.Globalization;
using Engine;

namespace Ostrel.Util;

/// <summary>Counts the frames of a second and writes them on the screen for developers.</summary>
public sealed class FrameHelper : SingletonBase<FrameHelper>
{
    private Action<float>? _onChangeFrameAction;
    private PrinterHandler? _line;
    private float[] _avgFpsList = [];
    private int _avgIndex;
    private double _prevRealtime;

    /// <summary>Whether it writes. It counts on in any case.</summary>
    public bool Visible { get; set; } = true;

    public float FPS { get; private set; }

    public float MinFPS { get; private set; } = float.MaxValue;

    public float MaxFPS { get; private set; }

    public float AvgFPS { get; private set; }

    /// <summary>The average that was told last.</summary>
    public float OldAvgFPS { get; private set; }

    /// <summary>Enough frames are counted for an average.</summary>
    public bool ValidAvgFPS { get; private set; }

    /// <summary>Begins to count, once.</summary>
    /// <param name="useAvg">Whether it takes an average.</param>
    /// <param name="avgCount">How many frames the average takes.</param>
    public void Init(bool useAvg = false, int avgCount = 10)
    {
        if (_line is not null) return;
        _line = ScreenLogPrinter.Instance.GetPrinterHandler("FPS");
        _avgFpsList = new float[useAvg ? avgCount : 0];
        _prevRealtime = Host.Current.Clock.RealTime;
        var counter = new SceneObject("[FrameHelper]");
        counter.KeepAcrossScenes();
        counter.Add<FrameCounter>();
    }

    /// <summary>Tells the average whenever it has changed by a whole frame.</summary>
    public void AddOnChangeFrameListener(Action<float> callback) => _onChangeFrameAction += callback;

    public void RemoveOnChangeFrameListener(Action<float> callback) => _onChangeFrameAction -= callback;

    public void RemoveallOnChangeFrameListeners() => _onChangeFrameAction = null;

    /// <summary>Forgets the lowest and highest number.</summary>
    public void Clear() => (MinFPS, MaxFPS) = (float.MaxValue, 0);

    private void Count(double realtime)
    {
        double seconds = realtime - _prevRealtime;
        _prevRealtime = realtime;
        if (seconds <= 0) return;
        FPS = (float)(1 / seconds);
        if (_avgFpsList.Length > 0) TakeAverage();
        (MinFPS, MaxFPS) = (MathF.Min(MinFPS, FPS), MathF.Max(MaxFPS, FPS));
        var (name, last) = _avgFpsList.Length > 0 ? ("AVG", AvgFPS) : ("FPS", FPS);
        _line!.Log = Visible
            ? string.Create(CultureInfo.InvariantCulture, $"MIN: {MinFPS:0.#},  MAX: {MaxFPS:0.#},  {name}: {last:0.#}")
            : "";
    }

    private void TakeAverage()
    {
        _avgFpsList[_avgIndex] = FPS;
        _avgIndex = (_avgIndex + 1) % _avgFpsList.Length;
        AvgFPS = _avgFpsList.Average();
        if (_avgIndex == 0 && !ValidAvgFPS)
        {
            // What the start of the game cost is no measure of it.
            Clear();
            (ValidAvgFPS, OldAvgFPS) = (true, AvgFPS);
        }

        if (!ValidAvgFPS || MathF.Abs(OldAvgFPS - AvgFPS) < 1) return;
        OldAvgFPS = AvgFPS;
        _onChangeFrameAction?.Invoke(AvgFPS);
    }

    private sealed class FrameCounter : Component
    {
        protected override void Update() => Instance.Count(Host.Clock.RealTime);
    }
}
