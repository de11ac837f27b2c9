using Engine;

namespace Ostrel.Util;

public static partial class TweenUtil
{
    /// <summary>The clock of a tween.</summary>
    public enum TimeType
    {
        Scale,
        Unscale,
        Real,
    }

    /// <summary>How a tween runs.</summary>
    /// <param name="IsYoyo">There and back within the duration.</param>
    /// <param name="SecDuration">Seconds of one run.</param>
    public readonly record struct Params(bool IsYoyo, double SecDuration)
    {
        public TimeType TimeType { get; init; }

        /// <summary>When the clock shows this, it is at its start. Now, unless it is given.</summary>
        public double? SecBegin { get; init; }

        /// <summary>Bends the progress, such as <c>curve.Evaluate</c>.</summary>
        public Func<float, float>? TimeModular { get; init; }

        internal double Now
        {
            get
            {
                var clock = Host.Current.Clock;
                return TimeType switch
                {
                    TimeType.Scale => clock.Time,
                    TimeType.Unscale => clock.UnscaledTime,
                    _ => clock.RealTime,
                };
            }
        }
    }

    /// <summary>The handle of a tween.</summary>
    public readonly record struct Token(int Value)
    {
        public bool IsValid() => UpdateService.Instance.ContainsJob(Value);

        /// <summary>Leaves the value where it is and calls nobody. False when it had ended before.</summary>
        public bool Stop() => UpdateService.Instance.RemoveJob(Value);
    }
}
