using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Drawing;

/// <summary>The pattern on the ground's first colour, and the flecks strewn on its second one.</summary>
/// <param name="Pattern">What it is made of.</param>
/// <param name="TileSize">Length of one tile.</param>
/// <param name="Petals">Of each fleck; 1 is a round dot.</param>
internal readonly record struct GroundOrnament(EGroundPattern Pattern, float TileSize, int Petals)
{
    private const int Size = 1024;
    private const float ShortestPeriod = 25; // or one would see the flecks repeat
    private const float FleckGap = 2.9f;
    private const float Soft = 0.03f; // units from full to nothing, to each side of an edge

    public GroundPicture NewPicture()
    {
        // In tiles, until the pattern begins anew.
        var period = TileSize * Pattern switch
        {
            EGroundPattern.Hexagons => new Vector2(3, 5.196152f),
            EGroundPattern.Waves => new Vector2(3),
            EGroundPattern.Diamonds => new Vector2(1.414214f),
            EGroundPattern.Stripes => new Vector2(2, 4),
            EGroundPattern.Ripples => new Vector2(4, 2),
            _ => new Vector2(2),
        };
        var times = new Vector2(MathF.Ceiling(ShortestPeriod / period.X), MathF.Ceiling(ShortestPeriod / period.Y));
        return new GroundPicture(Size, values: 2, period * times);
    }

    public void Draw(GroundPicture picture, Span<byte> pixels)
    {
        DrawPattern(picture.Period / (Size * TileSize), pixels);
        if (Petals > 0) DrawFlecks(picture.Period, pixels);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void DrawPattern(Vector2 step, Span<byte> pixels)
    {
        for (int y = 0, i = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++, i += 2)
            {
                var (across, up) = ((x + 0.5f) * step.X, (y + 0.5f) * step.Y);
                pixels[i] = ToByte(Pattern switch
                {
                    EGroundPattern.Hexagons => Hexagons(across, up),
                    EGroundPattern.Waves => Waves(across, up),
                    EGroundPattern.Diamonds => Facets((across + up) * 0.707107f, (across - up) * 0.707107f),
                    EGroundPattern.Stripes => Stripes(across, up),
                    EGroundPattern.Ripples => Ripples(across, up),
                    _ => Tiles(across, up),
                });
            }
        }
    }

    // One in most squares, in two sizes.
    private void DrawFlecks(Vector2 period, Span<byte> pixels)
    {
        var chance = new Chance(1);
        var (columns, rows) = ((int)MathF.Round(period.X / FleckGap), (int)MathF.Round(period.Y / FleckGap));
        for (int i = 0; i < columns * rows; i++)
        {
            var place = new Vector2((i % columns) + chance.Range(0.28f, 0.72f), (i / columns) + chance.Range(0.28f, 0.72f));
            var (radius, turn) = (chance.Value < 0.35f ? 0.8f : 0.45f, chance.Range(0, MathF.Tau));
            if (chance.Value < 0.7f) DrawFleck(place * period / new Vector2(columns, rows), radius, turn, period / Size, pixels);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void DrawFleck(Vector2 middle, float radius, float turn, Vector2 pixel, Span<byte> pixels)
    {
        var (low, high) = ((middle - new Vector2(radius)) / pixel, (middle + new Vector2(radius)) / pixel);
        for (int y = (int)low.Y; y <= high.Y; y++)
        {
            for (int x = (int)low.X; x <= high.X; x++)
            {
                var away = (new Vector2(x + 0.5f, y + 0.5f) * pixel) - middle;
                pixels[(((y & (Size - 1)) * Size) + (x & (Size - 1))) * 2 + 1] = ToByte(Fleck(away, radius, turn));
            }
        }
    }

    private float Fleck(Vector2 away, float radius, float turn)
    {
        float far = away.Length();
        if (Petals == 1) return Step(Soft, -Soft, far - (radius * 0.7f));
        // Two are a pair of leaves, more a blossom, which is open in its middle.
        float notch = MathF.Max(0.29f, 0.6f - (0.08f * Petals));
        float edge = radius * (1 - notch + (notch * MathF.Cos((MathF.Atan2(away.Y, away.X) * Petals) + turn)));
        return Step(Soft, -Soft, far - edge) * (Petals == 2 ? 1 : Step(0.14f, 0.22f, far / radius));
    }

    // Each second one, its corners round.
    private static float Tiles(float x, float y)
    {
        var (column, row) = (MathF.Floor(x), MathF.Floor(y));
        if (((int)(column + row) & 1) == 0) return 0;
        var fromMiddle = Vector2.Abs(new Vector2(x - column, y - row) - new Vector2(0.5f));
        var corner = Vector2.Max(fromMiddle - new Vector2(0.36f), Vector2.Zero);
        return Step(0.132f, 0.108f, corner.Length());
    }

    // In three tones.
    private static float Hexagons(float x, float y)
    {
        var (cell, place) = (new Vector2(1, 1.7320508f), new Vector2(x, y));
        var (a, b) = (FromNearest(place, cell), FromNearest(place - (cell / 2), cell));
        var inside = a.LengthSquared() < b.LengthSquared() ? a : b;
        var (middle, corner) = (place - inside, Vector2.Abs(inside));
        int tone = ((int)(MathF.Round(middle.X * 2) + MathF.Round(middle.Y / 0.8660254f)) + 3) % 3;
        float edge = MathF.Max((corner.X * 0.5f) + (corner.Y * 0.8660254f), corner.X);
        return Step(0.47f, 0.44f, edge) * (tone == 0 ? 1 : tone == 1 ? 0.6f : 0.3f);
    }

    // Sand or snow as the wind leaves it: a sharp edge, then a long slope.
    private static float Waves(float x, float y)
    {
        const float Third = MathF.Tau / 3;
        float wave = y + (0.16f * MathF.Sin(x * Third)) + (0.07f * MathF.Sin(((x * 2) + y) * Third));
        wave -= MathF.Floor(wave);
        return Step(0, 0.03f, wave) * Step(0.95f, 0.05f, wave);
    }

    // Of a cut stone: each has its own light, and the top lies flat.
    private static float Facets(float x, float y)
    {
        var inside = new Vector2(x - MathF.Floor(x), y - MathF.Floor(y)) - new Vector2(0.5f);
        var away = Vector2.Abs(inside);
        float face = away.X > away.Y ? (inside.X < 0 ? 0 : 0.75f) : inside.Y < 0 ? 1 : 0.25f;
        return float.Lerp(0.4f, face, Step(0.24f, 0.26f, MathF.Max(away.X, away.Y)));
    }

    // A mown lawn.
    private static float Stripes(float x, float y)
    {
        float stripe = (x * 0.5f) + (y * 0.25f) + (0.03f * MathF.Sin(y * MathF.Tau * 0.75f));
        return Step(0.24f, 0.26f, MathF.Abs(stripe - MathF.Floor(stripe) - 0.5f));
    }

    // Light on the bottom of shallow water.
    private static float Ripples(float x, float y)
    {
        var (across, up) = (x * MathF.PI, y * MathF.PI);
        float light = MathF.Sin(across + (1.3f * MathF.Sin(up))) + MathF.Sin(up + (1.4f * MathF.Sin((across / 2) + 1)) + 0.5f);
        return Step(0.30f, 0.08f, MathF.Abs(light));
    }

    private static Vector2 FromNearest(Vector2 place, Vector2 cell) =>
        place - (new Vector2(MathF.Round(place.X / cell.X), MathF.Round(place.Y / cell.Y)) * cell);

    // 0 up to one end, 1 from the other one on, and smooth between them.
    private static float Step(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - (2 * share));
    }

    private static byte ToByte(float share) => (byte)((share * 255) + 0.5f);
}
