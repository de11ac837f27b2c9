/*
 * Throws a number of icons out of one point in a rough circle, lets them rest and then sends them
 * to another point, with callbacks for the counter that they feed. Play starts Co_Play, which has
 * Take reserve icons and plan a Flight for each, then runs one Co_Burst and later one Co_Absorb
 * per icon. Plays that overlap draw on the same list of icons, in which IsUsed marks those in
 * flight. An icon becomes free again when it lands or when HideAllParticle clears everything.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>Lets icons burst out of a point and fly to another, as when coins go to their counter.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class CurrencyEffector : Component
{
    private const float LeastTurn = 0.31415927f; // radians between two icons
    private const float MostTurn = 0.70685834f;

    /// <summary>
    /// Icons are added by Grow and stay here, free or in flight, so that later plays use them
    /// again.
    /// </summary>
    private readonly List<CurrencyParticle> _particleList = [];
    /// <summary>
    /// Index of the icon handed out last; FindFree starts its search behind it.
    /// </summary>
    private int _lastUsedPartialIndex;

    /// <summary>The icons begin to fly home: the first and the last arrive after so many seconds.</summary>
    public delegate void OnPlayAbsorb(float minAbsorbTime, float maxAbsorbTime);

    /// <summary>An icon has landed.</summary>
    public event Action? OnAbsorbParticle;

    /// <summary>Where nobody else calls <see cref="Init"/>.</summary>
    public bool AutoInitOnStart { get; init; }

    /// <summary>What flies. Set by the template like the settings below.</summary>
    public CurrencyParticle? ParticleOrigin { get; init; }

    public int ParticleCount { get; init; } = 100;

    /// <summary>Makes more of them when all are in flight.</summary>
    public bool AutoGenerate { get; init; } = true;

    /// <summary>
    /// The step by which the list grows. It has to be above 0, since FindFree divides by it.
    /// </summary>
    public int AutoGenerateCount { get; init; } = 50;

    /// <summary>
    /// Limits the whole list, not a single growth.
    /// </summary>
    public int AutoGenerateMaxCount { get; init; } = 300;

    /// <summary>How far they burst, from x to y.</summary>
    public Vector2 SpreadDistance { get; init; } = new(30, 130);

    /// <summary>Seconds of the burst, the longer the further.</summary>
    public Vector2 SpreadTime { get; init; } = new(0.2f, 0.45f);

    /// <summary>The size of the icons during the burst, from x to y.</summary>
    public Vector2 SpreadScale { get; init; } = new(0.7f, 0.7f);

    /// <summary>Seconds between the burst and the flight.</summary>
    public float SpreadFinishWaitTime { get; init; }

    /// <summary>Seconds of the flight, the longer the further.</summary>
    public Vector2 AbsorbTime { get; init; } = new(0.3f, 0.7f);

    /// <summary>
    /// The scale at landing; the flight begins at SpreadScale.Y.
    /// </summary>
    public float AbsorbEndScale { get; init; } = 1;

    public Curve SpreadMoveCurve { get; init; } = Curve.From(EEase.OutCubic);

    public Curve SpreadScaleCurve { get; init; } = Curve.From(EEase.OutCubic);

    public Curve AbsorbMoveCurve { get; init; } = Curve.From(EEase.InQuad);

    public Curve AbsorbScaleCurve { get; init; } = Curve.From(EEase.InQuad);

    /// <summary>Where they burst out.</summary>
    public RectTransform? SpreadCenterPoint { get; set; }

    /// <summary>Where they fly.</summary>
    public RectTransform? AbsorbCenterPoint { get; set; }

    /// <summary>
    /// Adds only what the list lacks of ParticleCount, so a second call makes no more icons.
    /// </summary>
    public void Init()
    {
        if (ParticleOrigin is not null) Grow(ParticleCount - _particleList.Count);
    }

    public void HideAllParticle()
    {
        // The routines stop first, so none moves an icon that is already put away. Plays cut short
        // this way call neither their callbacks nor OnAbsorbParticle.
        StopRoutines();
        foreach (var particle in _particleList) particle.Init();
    }

    public void SetSpreadPoint_FromUI(Vector3 worldPosition)
    {
        if (SpreadCenterPoint is not null) SpreadCenterPoint.Position = worldPosition;
    }

    public void SetAbsorbPoint_FromUI(Vector3 worldPosition)
    {
        if (AbsorbCenterPoint is not null) AbsorbCenterPoint.Position = worldPosition;
    }

    /// <summary>
    /// A count of 0 or less does nothing and calls no callback. A spreadPoint moves
    /// SpreadCenterPoint itself, so later plays without one start there too.
    /// </summary>
    public void Play(
        Picture? iconSprite, Vector2 iconSize, int count, OnPlayAbsorb? onPlayAbsorb,
        Action? onFinishAbsorb = null, Transform? spreadPoint = null)
    {
        if (count <= 0) return;
        if (spreadPoint is not null) SetSpreadPoint_FromUI(spreadPoint.Position);
        StartRoutine(Co_Play(iconSprite, iconSize, count, onPlayAbsorb, onFinishAbsorb));
    }

    /// <summary>Plays it with the icon that the effect has.</summary>
    public void Play(int count, OnPlayAbsorb? onPlayAbsorb, Action? onFinishAbsorb = null, Transform? spreadPoint = null) =>
        Play(null, Vector2.Zero, count, onPlayAbsorb, onFinishAbsorb, spreadPoint);

    protected override void Start()
    {
        if (AutoInitOnStart) Init();
    }

    /// <summary>
    /// Where a value lies between low and high, from 0 to 1. A range of almost no width would
    /// divide by zero, so there it is all or nothing. With the default settings, a distance of 80
    /// in 30 to 130 gives 0.5, and so a burst of 0.325 seconds.
    /// </summary>
    private static float Share(float value, float low, float high) =>
        high - low < 1e-4f ? (value >= low ? 1 : 0) : Math.Clamp((value - low) / (high - low), 0, 1);

    /// <summary>
    /// Cuts off what a curve overshoots, so icons never pass their target.
    /// </summary>
    private static float ShareAt(Curve curve, float time) => Math.Clamp(curve.Evaluate(time), 0, 1);

    private static float At(Vector2 range, float share) => range.X + ((range.Y - range.X) * share);

    private IEnumerator Co_Play(Picture? icon, Vector2 size, int count, OnPlayAbsorb? onPlayAbsorb, Action? onFinishAbsorb)
    {
        // Read once: moving AbsorbCenterPoint during a play doesn't redirect its icons.
        var goal = PlaceOf(AbsorbCenterPoint);
        var flights = Take(icon, size, count, goal);
        // With no icon to be had, both callbacks still come at once, so a caller that waits for
        // them goes on.
        if (flights.Count == 0)
        {
            onPlayAbsorb?.Invoke(0, 0);
            onFinishAbsorb?.Invoke();
            yield break;
        }

        foreach (var flight in flights) StartRoutine(Co_Burst(flight));
        // Waits for the slowest burst, so that all icons set off together.
        yield return CoroutineUtil.WaitForSeconds(flights.Max(flight => flight.BurstTime));
        yield return CoroutineUtil.WaitForSeconds(SpreadFinishWaitTime);
        // Flight times are spread between the nearest and the furthest icon of this play. A single
        // icon is both, so Share gives 1 and it takes AbsorbTime.Y.
        float nearest = flights.Min(flight => flight.Distance), furthest = flights.Max(flight => flight.Distance);
        var (first, last) = (float.MaxValue, 0f);
        foreach (var flight in flights)
        {
            float time = At(AbsorbTime, Share(flight.Distance, nearest, furthest));
            (first, last) = (MathF.Min(first, time), MathF.Max(last, time));
            StartRoutine(Co_Absorb(flight.Particle, goal, time));
        }

        onPlayAbsorb?.Invoke(first, last);
        // No flight is planned to last longer than AbsorbTime.Y.
        yield return CoroutineUtil.WaitForSeconds(AbsorbTime.Y);
        onFinishAbsorb?.Invoke();
    }

    private List<Flight> Take(Picture? icon, Vector2 size, int count, Vector2 goal)
    {
        var start = PlaceOf(SpreadCenterPoint);
        float angle = Host.Chance.Range(0, MathF.Tau);
        var flights = new List<Flight>(count);
        for (int i = 0; i < count && FindFree(count - i) is { } particle; i++)
        {
            // Each icon turns 18 to 40.5 degrees on from the last, so neighbours keep apart and a
            // full circle takes about 9 to 20 icons.
            angle += Host.Chance.Range(LeastTurn, MostTurn);
            float distance = SpreadDistance.Draw();
            var end = start + (distance * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
            // Marks the icon as used before the next FindFree, which could otherwise hand it out
            // twice.
            particle.Take(icon, size, start);
            float spread = At(SpreadTime, Share(distance, SpreadDistance.X, SpreadDistance.Y));
            flights.Add(new Flight(particle, end, spread, Vector2.Distance(end, goal)));
        }

        return flights;
    }

    // In turn, so that one that has just landed rests.
    private CurrencyParticle? FindFree(int missing)
    {
        for (int i = 1; i <= _particleList.Count; i++)
        {
            // Goes round the list once and ends at the last used one: with 3 icons and index 2 it
            // tries 0, 1, 2. An empty list skips the loop, and with it the division by zero.
            int index = (_lastUsedPartialIndex + i) % _particleList.Count;
            if (_particleList[index].IsUsed) continue;
            _lastUsedPartialIndex = index;
            return _particleList[index];
        }

        if (!AutoGenerate) return null;
        int before = _particleList.Count;
        // Rounds up to whole steps: 60 missing at 50 a step makes 2 steps, so 100 icons, unless
        // the maximum cuts it. A list already at the maximum gets 0 or less, and Grow then adds
        // nothing.
        int steps = (missing + AutoGenerateCount - 1) / AutoGenerateCount;
        Grow(Math.Min(steps * AutoGenerateCount, AutoGenerateMaxCount - before));
        if (_particleList.Count == before) return null;
        // The first new icon sits at the old count.
        _lastUsedPartialIndex = before;
        return _particleList[before];
    }

    private void Grow(int count)
    {
        for (int i = 0; i < count; i++)
        {
            if (ObjectUtil.Instantiate(ParticleOrigin, Transform) is not { } particle) return;
            particle.Init();
            _particleList.Add(particle);
        }
    }

    /// <summary>
    /// The middle of a point in the local space of this component, under which the icons are made;
    /// zero without a point.
    /// </summary>
    private Vector2 PlaceOf(RectTransform? point)
    {
        if (point is null) return Vector2.Zero;
        var place = Transform.InverseTransformPoint(point.TransformPoint(new Vector3(point.Rect.Center, 0)));
        return new Vector2(place.X, place.Y);
    }

    private IEnumerator Co_Burst(Flight flight)
    {
        var start = flight.Particle.Place.AnchoredPosition;
        // Ends early when the icon is put away. A burst time of 0 skips the loop, so nothing is
        // divided by it.
        for (float elapsed = 0; elapsed < flight.BurstTime && flight.Particle.IsUsed; elapsed += Host.Clock.DeltaTime)
        {
            float time = elapsed / flight.BurstTime;
            flight.Particle.Move(
                Vector2.Lerp(start, flight.End, ShareAt(SpreadMoveCurve, time)), At(SpreadScale, ShareAt(SpreadScaleCurve, time)));
            yield return null;
        }
    }

    private IEnumerator Co_Absorb(CurrencyParticle particle, Vector2 goal, float time)
    {
        // Starts from where the burst really left the icon, since its last frame may fall short of
        // the planned end.
        var start = particle.Place.AnchoredPosition;
        for (float elapsed = 0; elapsed < time; elapsed += Host.Clock.DeltaTime)
        {
            // Put away by something else, it didn't land, so no event is raised.
            if (!particle.IsUsed) yield break;
            particle.Move(
                Vector2.Lerp(start, goal, ShareAt(AbsorbMoveCurve, elapsed / time)),
                float.Lerp(SpreadScale.Y, AbsorbEndScale, ShareAt(AbsorbScaleCurve, elapsed / time)));
            yield return null;
        }

        // Freed before the event, so a handler already finds it available.
        particle.Init();
        OnAbsorbParticle?.Invoke();
    }

    /// <summary>
    /// The plan for one icon: End is where its burst stops, and Distance runs from there to the
    /// goal, not from the start.
    /// </summary>
    private readonly record struct Flight(CurrencyParticle Particle, Vector2 End, float BurstTime, float Distance);
}
