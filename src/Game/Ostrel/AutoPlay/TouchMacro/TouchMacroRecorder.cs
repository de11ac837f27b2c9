/*
 * Polls the pointer once a frame and gathers new presses in memory; when the stop condition holds,
 * Co_Record writes the whole sequence to the named file. Save can also be called by itself and
 * replaces what that file held.
 */
using System.Collections;
using Engine;

namespace Ostrel.AutoPlay.TouchMacro;

/// <summary>Notes down where the screen is touched.</summary>
public sealed class TouchMacroRecorder(string filename)
{
    private const string LOG_HEAD = "Recorder";

    private readonly TouchSequence _sequence = new();

    public IEnumerator Co_Record(Func<bool> stopCondition)
    {
        // The key that began it would end it.
        yield return null;
        while (!stopCondition())
        {
            if (Host.Current.Pointer.IsPressStart) Record();
            yield return null;
        }

        Save();
    }

    public void Save()
    {
        // A failed write is only logged; the touches stay in memory, so a later call can still
        // write them.
        try
        {
            _sequence.Save(filename);
            AutoPlayUtils.PrintLog($"{LOG_HEAD} - 터치 데이터 저장 완료! 파일 경로: {TouchSequence.PathOf(filename)}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Error($"{LOG_HEAD} - {e.Message}");
        }
    }

    private void Record()
    {
        var host = Host.Current;
        var place = host.Pointer.Position;
        // A press is stored as a Click whatever follows it; the simulator uses only the
        // differences between times.
        var touch = new TouchData(ETouchType.Click, (float)host.Clock.Time, new TouchData.Place(place.X, place.Y));
        _sequence.Touches.Add(touch);
        AutoPlayUtils.PrintLog($"{LOG_HEAD} - 터치 기록: {touch}");
    }
}
