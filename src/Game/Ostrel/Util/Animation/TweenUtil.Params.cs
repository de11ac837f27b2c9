using Engine;
using Engine.Motion;

namespace Ostrel.Util;

public static partial class TweenUtil
{
    // In the order of TimeType.
    private static readonly Func<double>[] TIME =
    [
        static () => Host.Current.Clock.Time,
        static () => Host.Current.Clock.UnscaledTime,
        static () => Host.Current.Clock.Time,
        static () => Host.Current.Clock.UnscaledTime,
        static () => Host.Current.Clock.RealTime,
    ];

    /// <summary>The clock of a tween.</summary>
    public enum TimeType
    {
        Scale,
        Unscale,

        /// <summary>That of the contacts, whose pass comes once a frame: the same as <see cref="Scale"/>.</summary>
        FixedScale,
        FixedUnscale,
        Real,
    }

    /// <summary>How a tween runs.</summary>
    /// <param name="IsYoyo">There and back within the duration.</param>
    /// <param name="SecDuration">Seconds of one run.</param>
    public readonly record struct Params(bool IsYoyo, double SecDuration)
    {
        public Params(TimeType timeType, double? secBegin = null)
            : this(false, 0) => (TimeType, SecBegin) = (timeType, secBegin);

        /// <summary>By the clock of another tween, from now on or so many seconds later.</summary>
        public Params(Token token, float secOffset = 0)
            : this(token.TypeTime, TIME[(int)token.TypeTime]() + secOffset)
        {
        }

        public TimeType TimeType { get; init; }

        /// <summary>When the clock shows this, it is at its start. The moment at which it starts, unless it is given.</summary>
        public double? SecBegin { get; init; }

        /// <summary>Bends the progress, such as <c>curve.Evaluate</c>.</summary>
        public Func<float, float>? TimeModular { get; init; }

        /// <summary>Reads its clock.</summary>
        public Func<double> GetTimer() => TIME[(int)TimeType];

        public Params SetBeginNow() => this with { SecBegin = GetTimer()() };

        /// <summary>Runs along a curve, for as many seconds as that has.</summary>
        public Params SetCurve(Curve curve)
        {
            float length = curve.Keys[^1].Time;
            return this with { SecDuration = length, TimeModular = progress => curve.Evaluate(progress * length) };
        }
    }

    /// <summary>The handle of a tween, with its clock and what that showed at its start.</summary>
    public readonly record struct Token(int Value, TimeType TypeTime, double SecBegin)
    {
        public bool IsValid() => UpdateService.Instance.ContainsJob(Value);

        /// <summary>Leaves the value where it is and calls nobody. False when it had ended before.</summary>
        public bool Stop() => UpdateService.Instance.RemoveJob(Value);
    }
}
