using Engine.Motion;

namespace Engine.Particles;

/// <summary>How one kind of particle comes into being, moves and goes. Lengths count in the units of the object.</summary>
public sealed record EmitterRecipe
{
    private readonly Burst[] _bursts = [];

    public string Name { get; init; } = "";

    public EParticleLook Look { get; init; }

    /// <summary>
    /// Paths of pictures that it shows on the canvas in place of its look: one after the other from its birth to its end.
    /// </summary>
    public IReadOnlyList<string> Pictures { get; init; } = [];

    /// <summary>Seconds for which new ones come.</summary>
    public float Length { get; init; } = 1;

    public bool IsLooping { get; init; }

    /// <summary>New ones a second.</summary>
    public float Rate { get; init; }

    /// <summary>By rising time.</summary>
    public ReadOnlySpan<Burst> Bursts
    {
        get => _bursts;
        init => _bursts = value.ToArray();
    }

    public EShape Shape { get; init; }

    /// <summary>The size of the shape: its radius, or half the length of an edge.</summary>
    public float Radius { get; init; }

    /// <summary>How far a cone opens to each side, in degrees.</summary>
    public float Angle { get; init; }

    /// <summary>Seconds.</summary>
    public FloatRange Life { get; init; } = 1;

    public FloatRange Speed { get; init; } = 1;

    public FloatRange Size { get; init; } = 1;

    /// <summary>Each particle begins with a colour from somewhere along it.</summary>
    public Gradient Color { get; init; } = Engine.Color.White;

    /// <summary>Degrees, anticlockwise.</summary>
    public FloatRange Turn { get; init; }

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; init; }

    /// <summary>How much faster they fall each second; what rises has a negative one.</summary>
    public float Gravity { get; init; }

    /// <summary>The share of speed that the air takes: 1 leaves a third of it after a second, 2 a seventh.</summary>
    public float Drag { get; init; }

    /// <summary>Multiplies the size, from birth (0) to the end (1).</summary>
    public Curve? SizeOverLife { get; init; }

    /// <summary>Multiplies the colour, from birth (0) to the end (1).</summary>
    public Gradient? ColorOverLife { get; init; }

    /// <summary>0 covers what lies behind like paint, 1 adds to it like light.</summary>
    public float Glow { get; init; }

    /// <summary>Stay where they are in the world when their object moves on; otherwise they go with it.</summary>
    public bool StaysInWorld { get; init; }

    /// <summary>The most that can live at once.</summary>
    internal int Capacity
    {
        get
        {
            int inBursts = 0;
            foreach (var burst in Bursts) inBursts += burst.Most;
            float rounds = IsLooping ? MathF.Ceiling(Life.High / Length) + 1 : 1;
            return (int)Math.Min(inBursts * rounds + MathF.Ceiling(Rate * Life.High) + 1, 5000);
        }
    }
}
