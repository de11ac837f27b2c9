using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Lamps around a frame with round corners. They chase each other while something turns, and blink when it stands.</summary>
public sealed class FrameLights : Component
{
    private const int ChaseLength = 4;

    private readonly List<Box> _lamps = [];
    private Routine? _coShine;

    public int Count { get; init; }

    /// <summary>The radius of the frame's corners.</summary>
    public float Corner { get; init; }

    public SurfaceStyle On { get; init; } = null!;

    public SurfaceStyle Off { get; init; } = null!;

    /// <param name="seconds">After which the next lamp has its turn.</param>
    public void Chase(float seconds) => this.SwapCoroutine(ref _coShine, Co_Chase(seconds));

    /// <param name="even">Seconds for which every other lamp is lit.</param>
    /// <param name="odd">And then the ones between them.</param>
    public void Blink(float even = 0.3f, float odd = 0.2f) => this.SwapCoroutine(ref _coShine, Co_Blink(even, odd));

    protected override void OnCreated()
    {
        var frame = ((RectTransform)Transform).Size;
        for (int i = 0; i < Count; i++)
        {
            var lamp = new SceneObject("Lamp", Transform, place: new RectTransform()).Add<Box>();
            (lamp.Place.Width, lamp.Place.Height) = (On.Corner * 2, On.Corner * 2);
            lamp.Place.AnchoredPosition = PointOnFrame(frame, (float)i / Count);
            lamp.Surface = Off;
            _lamps.Add(lamp);
        }
    }

    // Clockwise from the upper left, by the share of the way around.
    private Vector2 PointOnFrame(Vector2 frame, float share)
    {
        var half = frame / 2;
        var straight = frame - new Vector2(Corner * 2);
        float bend = MathF.PI * Corner / 2;
        float way = share * 2 * (straight.X + straight.Y + (2 * bend));
        // Two sides and two corners; then the same once more, from the opposite end.
        float sign = 1;
        if (way >= straight.X + straight.Y + (2 * bend)) (way, sign) = (way - straight.X - straight.Y - (2 * bend), -1);
        Vector2 point;
        if (way < straight.X) point = new Vector2(-half.X + Corner + way, half.Y);
        else if ((way -= straight.X) < bend) point = Bend(new Vector2(half.X - Corner, half.Y - Corner), way / Corner);
        else if ((way -= bend) < straight.Y) point = new Vector2(half.X, half.Y - Corner - way);
        else point = Bend(new Vector2(half.X - Corner, -half.Y + Corner), (way - straight.Y) / Corner + (MathF.PI / 2));
        return point * sign;
    }

    private Vector2 Bend(Vector2 center, float angle) => center + (new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * Corner);

    private IEnumerator Co_Chase(float seconds)
    {
        for (int first = 0; ; first = (first + 1) % Count)
        {
            for (int i = 0; i < Count; i++) _lamps[i].Surface = (i - first + Count) % Count < ChaseLength ? On : Off;
            yield return CoroutineUtil.WaitForSeconds(seconds);
        }
    }

    private IEnumerator Co_Blink(float even, float odd)
    {
        for (bool isEven = true; ; isEven = !isEven)
        {
            for (int i = 0; i < Count; i++) _lamps[i].Surface = i % 2 == 0 == isEven ? On : Off;
            yield return CoroutineUtil.WaitForSeconds(isEven ? even : odd);
        }
    }
}
