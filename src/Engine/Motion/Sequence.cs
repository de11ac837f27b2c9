namespace Engine.Motion;

/// <summary>
/// Tweens in an order: <c>new Sequence().Append(a).Join(b).Interval(0.2).Call(Open)</c>.
/// It ends silently once nothing that it moves is left.
/// </summary>
public sealed class Sequence() : Tween(Host.Current, 0, EEase.Linear)
{
    private readonly record struct Part(double Start, Tween Tween);

    private readonly List<Part> _parts = [];
    private double _lastStart;
    private double _time;
    private long _run;

    internal override bool? OwnerLives
    {
        get
        {
            if (base.OwnerLives is { } lives) return lives;
            bool? any = null;
            foreach (var part in _parts)
            {
                if (part.Tween.OwnerLives == true) return true;
                any = part.Tween.OwnerLives ?? any;
            }

            return any;
        }
    }

    /// <summary>Adds a tween after everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);

    /// <summary>Lets a tween begin together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    /// <summary>Lets a tween begin at a time of the sequence.</summary>
    public Sequence Insert(double seconds, Tween tween)
    {
        if (double.IsPositiveInfinity(tween.WholeLength)) throw new ArgumentException("A part of a sequence needs an end");
        tween.IsPart = true;
        _lastStart = seconds;
        Length = Math.Max(Length, seconds + tween.WholeLength);
        int place = _parts.Count;
        while (place > 0 && _parts[place - 1].Start > seconds) place--;
        _parts.Insert(place, new Part(seconds, tween));
        return this;
    }

    /// <summary>Waits before what is appended next.</summary>
    public Sequence Interval(double seconds)
    {
        _lastStart = Length;
        Length += seconds;
        return this;
    }

    /// <summary>Calls something once everything so far is done. On the way back of a yoyo it is not called.</summary>
    public Sequence Call(Action call) => Append(new EmptyTween(Host.Current).OnDone(call));

    public override Tween Loop(ELoop kind, int? runs = null) => kind == ELoop.Incremental
        ? throw new ArgumentException("Only the parts of a sequence can loop incrementally")
        : base.Loop(kind, runs);

    internal override void StopOn(SceneObject target)
    {
        base.StopOn(target);
        foreach (var part in _parts) part.Tween.StopOn(target);
    }

    private protected override void ShowStart()
    {
        _run = 0;
        _time = 0;
        // Last first: of two parts that move the same thing, the first knows where it began.
        for (int i = _parts.Count - 1; i >= 0; i--) _parts[i].Tween.Rewind();
    }

    private protected override void Show(long run, float progress, ELoop loop)
    {
        while (_run < run && !IsStopped)
        {
            // A long frame: what is left of the earlier runs happens first.
            long next = _run + 1;
            PlayPartsTo(loop == ELoop.Yoyo && _run % 2 == 1 ? 0 : Length);
            if (loop == ELoop.Restart) ShowStart();
            _run = next;
        }

        _run = run;
        PlayPartsTo(Length * progress);
    }

    private void PlayPartsTo(double time)
    {
        if (time >= _time) PlayForth(time);
        else PlayBack(time);
        _time = time;
    }

    private void PlayForth(double time)
    {
        for (int i = 0; i < _parts.Count && !IsStopped; i++)
        {
            var (start, tween) = _parts[i];
            if (start > time + Tolerance) return;
            if (!tween.IsOver) tween.PlayTo(time - start);
        }
    }

    private void PlayBack(double time)
    {
        for (int i = _parts.Count - 1; i >= 0; i--)
        {
            var (start, tween) = _parts[i];
            if (tween.IsUntouched) continue;
            if (start > time) tween.Rewind();
            else if (time - start < tween.WholeLength) tween.PlayTo(time - start);
        }
    }
}
