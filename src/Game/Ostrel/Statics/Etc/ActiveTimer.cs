using Engine;

namespace Ostrel.Statics;

/// <summary>A window of dates in which something runs, with a time of grace after it. Both ends belong to it.</summary>
public sealed class ActiveTimer
{
    /// <summary>The window that is never open.</summary>
    public static readonly ActiveTimer MIN_TIMER = new(DateTime.MinValue, DateTime.MinValue, () => DateTime.MaxValue);

    private readonly Func<DateTime> _getLocalNow;
    private DateTime _start;
    private DateTime _end;
    private DateTime _extraEnd;

    public ActiveTimer(DateTime start, DateTime end, Func<DateTime> getLocalNow)
        : this(start, end, 0, getLocalNow)
    {
    }

    public ActiveTimer(DateTime start, DateTime end, long extraMinutes, Func<DateTime> getLocalNow)
    {
        _start = start;
        _end = end;
        _extraEnd = end.AddMinutes(extraMinutes);
        _getLocalNow = getLocalNow;
    }

    public bool IsLivePeriod => IsOpenUntil(_end);

    public bool IsGracePeriod => IsOpenUntil(_extraEnd);

    /// <summary>Below zero once the end has passed.</summary>
    public TimeSpan RemainTime => _end - _getLocalNow();

    /// <summary>The window of two remote dates, or the never open one unless the enable key says 1.</summary>
    public static ActiveTimer CreateFromRemoteConfig(
        string enableKey, string startDateKey, string endDateKey, Func<DateTime> clock) =>
        enableKey.RemoteConfigAsInt() == 1
            ? new ActiveTimer(startDateKey.RemoteConfigAsDateTime(), endDateKey.RemoteConfigAsDateTime(), clock)
            : MIN_TIMER;

    /// <summary>The same with a time of grace, whose minutes are a remote value too.</summary>
    public static ActiveTimer CreateFromRemoteConfig(
        string enableKey, string startDateKey, string endDateKey, string extraEndKey, Func<DateTime> clock) =>
        enableKey.RemoteConfigAsInt() == 1
            ? new ActiveTimer(
                startDateKey.RemoteConfigAsDateTime(), endDateKey.RemoteConfigAsDateTime(),
                extraEndKey.RemoteConfigAsInt(), clock)
            : MIN_TIMER;

    /// <summary>Closes the window for good.</summary>
    public void SetEnd() => _start = _end = _extraEnd = DateTime.MinValue;

    /// <summary>Opens the window for the next days.</summary>
    public void ForceActive_ForCheat()
    {
        var now = _getLocalNow();
        (_start, _end) = (now.AddDays(-1), now.AddDays(5));
        _extraEnd = _end.AddDays(1);
        Host.Current.Log.Warning($"ActiveTimer - _start : {_start} / _end : {_end} / _extraEnd : {_extraEnd}");
    }

    private bool IsOpenUntil(DateTime end)
    {
        var now = _getLocalNow();
        return _start <= now && now <= end;
    }
}
