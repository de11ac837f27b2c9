using System.Collections;

namespace Engine.Motion;

/// <summary>
/// A movement over time and its handle: <c>panel.ScaleTo(1, 0.25f).Ease(EEase.OutBack).OnDone(Open)</c>.
/// It reads its start value when it begins, runs on play time and ends silently with the object that it moves.
/// A routine waits for it with <c>yield return tween</c>.
/// </summary>
public abstract class Tween : IEnumerator
{
    // Sixtieths of a second don't add up exactly; a movement of one second still takes 60 frames.
    private protected const double Tolerance = 1e-6;

    private readonly Tweens _tweens;
    private EEase _ease;
    private Curve? _curve;
    private ELoop _loop;
    private double _runs = 1;
    private double _delay;
    private bool _delayIsRealTime;
    private Action? _done;
    private double _position;
    private bool _hasBegun;
    private bool _isAtEnd;
    private bool _isStopped;

    private protected Tween(Host host, double length, EEase ease)
    {
        _tweens = host.Tweens;
        _ease = ease;
        Length = length;
        _tweens.Join(this);
    }

    /// <summary>True once it has come to its end or was stopped.</summary>
    public bool IsOver => _isAtEnd || _isStopped;

    public bool IsPaused { get; private set; }

    object? IEnumerator.Current => null;

    /// <summary>Seconds of one run.</summary>
    internal double Length { get; private protected set; }

    /// <summary>Seconds from the start to the end, delay and all runs included.</summary>
    internal double WholeLength => Length > 0 ? _delay + _runs * Length : _delay;

    /// <summary>The frame in which it was started: that frame still shows its start.</summary>
    internal long JoinedFrame { get; set; }

    /// <summary>True while it stands in the list of those that run by themselves.</summary>
    internal bool IsListed { get; set; }

    /// <summary>True for a part of a sequence, which alone moves it.</summary>
    internal bool IsPart { get; set; }

    internal bool IsUntouched => _position == 0 && !_isAtEnd;

    /// <summary>Whether the object that it belongs to is still there; none when it belongs to no object.</summary>
    internal virtual bool? OwnerLives => _isStopped ? false : Owner is null ? null : !Owner.IsDestroyed;

    private protected SceneItem? Owner { get; set; }

    private protected bool IsStopped => _isStopped;

    /// <summary>A number on its way, for everything that has no movement of its own.</summary>
    public static Tween Number(float from, float to, double seconds, Action<float> set) =>
        new NumberTween(from, to, seconds, value => set((float)value));

    /// <summary>A whole number on its way, such as a counter that runs up.</summary>
    public static Tween Count(long from, long to, double seconds, Action<long> set) =>
        new NumberTween(from, to, seconds, value => set((long)Math.Round(value)));

    /// <summary>Calls something later. Tie it to an object when the call makes no sense without that.</summary>
    public static Tween After(double seconds, Action call, bool realTime = false) =>
        new EmptyTween(Host.Current).Delay(seconds, realTime).OnDone(call);

    public Tween Ease(EEase ease)
    {
        _ease = ease;
        _curve = null;
        return this;
    }

    /// <summary>Follows a curve from time 0 to 1, in which 0 is the start value and 1 the end value.</summary>
    public Tween Ease(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <param name="seconds">Time before the first run.</param>
    /// <param name="realTime">Counts the delay alone in real time, whatever the time scale. Not for parts of a sequence.</param>
    public Tween Delay(double seconds, bool realTime = false)
    {
        _delay = Math.Max(seconds, 0);
        _delayIsRealTime = realTime;
        return this;
    }

    /// <summary>Runs again and again, without end unless a number of runs is given.</summary>
    public virtual Tween Loop(ELoop kind, int? runs = null)
    {
        _loop = kind;
        _runs = runs ?? double.PositiveInfinity;
        return this;
    }

    /// <summary>Calls something at its end; not when it is stopped or its object is gone.</summary>
    public Tween OnDone(Action call)
    {
        _done += call;
        return this;
    }

    /// <summary>Ends it with an object, and lets it be stopped by that object.</summary>
    public Tween TiedTo(SceneItem owner)
    {
        Owner = owner;
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Ends it silently and leaves everything where it is.</summary>
    public void Stop() => _isStopped = true;

    /// <summary>Puts everything at its end now and calls what waits for that. An endless one just stops.</summary>
    public void Finish()
    {
        if (IsOver || OwnerLives == false) return;
        if (double.IsPositiveInfinity(WholeLength)) Stop();
        else PlayTo(WholeLength);
    }

    /// <summary>Goes back to its start, delay included, and runs again, also when it was over.</summary>
    public void Restart()
    {
        _isStopped = false;
        IsPaused = false;
        if (OwnerLives == false) return;
        Rewind();
        if (!IsPart) _tweens.Join(this);
    }

    bool IEnumerator.MoveNext() => !IsOver;

    void IEnumerator.Reset() => throw new NotSupportedException();

    internal void Advance(double seconds, double realSeconds)
    {
        if (!IsPaused) PlayTo(_position + (_delayIsRealTime && _position < _delay ? realSeconds : seconds));
    }

    /// <summary>Moves on, or back, to a time since its start.</summary>
    internal void PlayTo(double position)
    {
        if (OwnerLives == false) return;
        _position = position >= WholeLength - Tolerance ? WholeLength : position;
        if (_position >= _delay) Show(_position - _delay);
        else if (_hasBegun) Show(0);

        // What was called on the way may have stopped or restarted it.
        bool wasAtEnd = _isAtEnd;
        _isAtEnd = !_isStopped && _position >= WholeLength;
        if (_isAtEnd && !wasAtEnd) _done?.Invoke();
    }

    /// <summary>Puts everything back to its start, without a call to anybody.</summary>
    internal void Rewind()
    {
        _position = 0;
        _isAtEnd = false;
        if (_hasBegun && OwnerLives != false) ShowStart();
    }

    internal virtual void StopOn(SceneObject target)
    {
        if (IsOf(Owner, target)) Stop();
    }

    private protected static bool IsOf(SceneItem? item, SceneObject target) =>
        item == target || (item as Component)?.SceneObject == target;

    /// <summary>Reads where everything stands, once, at the beginning of the first run.</summary>
    private protected virtual void Begin()
    {
    }

    private protected abstract void ShowStart();

    /// <param name="run">The number of whole runs before this one.</param>
    /// <param name="progress">0 at the start value and 1 at the end value, eased: it may swing beyond both.</param>
    /// <param name="loop">What happened between the runs.</param>
    private protected abstract void Show(long run, float progress, ELoop loop);

    private void Show(double played)
    {
        if (!_hasBegun) Begin();
        _hasBegun = true;
        double runs = Length > 0 ? played / Length : _runs;
        double run = Math.Min(Math.Floor(runs), _runs - 1);
        float progress = double.IsFinite(run) ? (float)Math.Min(runs - run, 1) : 1;
        if (_loop == ELoop.Yoyo && run % 2 == 1) progress = 1 - progress;
        Show(double.IsFinite(run) ? (long)run : 0, _curve?.Evaluate(progress) ?? _ease.Evaluate(progress), _loop);
    }
}
