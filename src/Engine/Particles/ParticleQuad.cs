using System.Numerics;

namespace Engine.Particles;

/// <summary>One flat shape of a particle, around its place, in a plane whose x goes right and whose y goes up.</summary>
internal readonly record struct ParticleQuad
{
    private const float PaperHeight = 0.6f; // of its width
    private const float Tumbling = 1.7f; // against its turning, so that both never meet in one rhythm
    private const float BallFace = 0.8f; // of its width; the rest is outline
    private const float Glint = 0.24f;

    private static readonly Vector2 GlintPlace = new(-0.15f, 0.17f);
    private static readonly Color Ink = Engine.Color.Parse("#22305A");

    /// <summary>From the place of the particle.</summary>
    public Vector2 Center { get; init; }

    /// <summary>Half its width.</summary>
    public Vector2 Right { get; init; }

    /// <summary>Half its height.</summary>
    public Vector2 Up { get; init; }

    /// <summary>How far its corners lie from the middle of a dot; 0 makes it full to its edges.</summary>
    public float Reach { get; init; }

    /// <summary>Eight bits a channel, red lowest, alpha multiplied in.</summary>
    public uint Color { get; init; }

    /// <summary>How many shapes make one particle, one on the other.</summary>
    public static int CountOf(EParticleLook look) => look == EParticleLook.Ball ? 3 : 1;

    /// <param name="size">Full width of the particle as it is drawn.</param>
    public static ParticleQuad Of(Emitter emitter, in Particle particle, int layer, float size)
    {
        var color = emitter.ColorOf(particle);
        float glow = emitter.Recipe.Glow;
        return (emitter.Recipe.Look, layer) switch
        {
            (EParticleLook.Paper, _) => Paper(particle.Turn, size, Pack(color, glow)),
            (EParticleLook.Ball, 0) => Dot(size, Pack(OutlineOf(color), glow)),
            (EParticleLook.Ball, 1) => Dot(size * BallFace, Pack(color, glow)),
            (EParticleLook.Ball, _) => Dot(size * Glint, Pack(Engine.Color.White.WithAlpha(color.A * 0.6f), glow)) with { Center = GlintPlace * size },
            _ => Dot(size, Pack(color, glow)),
        };
    }

    /// <summary>A colour as quads take it: alpha multiplied in, and the less of it left the more it shines.</summary>
    public static uint Pack(Color color, float glow) =>
        new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A * (1 - glow)).ToRgba32();

    private static ParticleQuad Dot(float size, uint color) =>
        new() { Right = new Vector2(size / 2, 0), Up = new Vector2(0, size / 2), Reach = 1, Color = color };

    private static ParticleQuad Paper(float turn, float size, uint color)
    {
        var (sin, cos) = MathF.SinCos(turn * Space.Degree);
        float height = PaperHeight * MathF.Cos(turn * Tumbling * Space.Degree);
        return new() { Right = new Vector2(cos, sin) * (size / 2), Up = new Vector2(-sin, cos) * (size / 2 * height), Color = color };
    }

    // As the outlines of models: a darker shade of the colour, with some ink.
    private static Color OutlineOf(Color color) =>
        Engine.Color.Lerp(color * color * new Color(0.42f, 0.42f, 0.42f), Ink, 0.45f).WithAlpha(color.A);
}
