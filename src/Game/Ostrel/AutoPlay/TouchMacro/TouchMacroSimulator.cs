/*
 * Loads a recording when constructed and plays it back as a coroutine. For each touch Co_Simulate
 * waits out the gap since the one before, then SimulateMouseClick looks for a button at that
 * position and works it. The run ends after the last touch, when the stop condition holds, or at
 * an unknown kind of touch.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Ostrel.AutoPlay.TouchMacro;

/// <summary>Repeats recorded touches with the pauses between them. Only buttons feel them.</summary>
public sealed class TouchMacroSimulator
{
    private const string LOG_HEAD = "Simulator";
    private const float BeforeFirst = 0.5f; // seconds of the game

    private readonly List<TouchData> _touches;

    public TouchMacroSimulator(string filename)
    {
        // A missing or unreadable file gives an empty list, and the run then only logs that it is
        // complete.
        _touches = TouchSequence.LoadFromFile(filename).Touches;
        AutoPlayUtils.PrintLog($"{LOG_HEAD} - 생성({_touches.Count})");
    }

    public IEnumerator Co_Simulate(Func<bool> stopCondition)
    {
        // Makes the first gap 0.5 s whenever the recording began: a first touch at 12.0 gives 11.5
        // here, and 12.0 - 11.5 = 0.5.
        float before = _touches.Count > 0 ? _touches[0].Time - BeforeFirst : 0;
        yield return null;
        for (int i = 0; i < _touches.Count; i++)
        {
            var (type, time, position) = _touches[i];
            float gap = time - before;
            float left = gap;
            // The body runs at least once, so even touches with equal times fall in separate
            // frames.
            do
            {
                if (stopCondition())
                {
                    AutoPlayUtils.PrintLog($"{LOG_HEAD} - 정지({i}/{_touches.Count})");
                    yield break;
                }

                yield return null;
                left -= Host.Current.Clock.DeltaTime;
            }
            while (left > 0);

            AutoPlayUtils.PrintLog(string.Create(
                CultureInfo.InvariantCulture, $"{LOG_HEAD} - SimulateMouseClick:{gap:f2} / {position} / {type}"));
            if (!SimulateMouseClick(type, new Vector2(position.X, position.Y))) yield break;
            before = time;
        }

        AutoPlayUtils.PrintLog($"{LOG_HEAD} - 정지(완료)");
    }

    /// <returns>False for a kind of touch that there isn't.</returns>
    public static bool SimulateMouseClick(ETouchType touchType, Vector2 position)
    {
        var host = Host.Current;
        var touched = host.Canvases.FindAt(position);
        var target = AutoPlayUtils.FindButtonParent(touched is [var top, ..] ? top.SceneObject : null);
        AutoPlayUtils.PrintLog($"{LOG_HEAD} - 클릭된 요소: {target?.Name ?? "null"}");
        // A recording holds the kind as a number, which may lie outside the enum: 0 or 7 ends the
        // run here.
        if (touchType is <= ETouchType.None or > ETouchType.Up)
        {
            AutoPlayUtils.PrintLog($"{LOG_HEAD} - 정지({touchType})");
            return false;
        }

        // A touch that hits no button counts as done, so the run goes on.
        if (target is null) return true;
        if (touchType == ETouchType.Click) target.Click();
        else if (touchType == ETouchType.Down) host.Pointer.Press(position);
        else if (touchType == ETouchType.Drag) host.Pointer.Move(position);
        else host.Pointer.Release(position);
        return true;
    }
}
