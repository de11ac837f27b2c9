namespace Engine.Sound;

/// <summary>How a tone sounds: its overtones, how it begins and how it fades.</summary>
/// <param name="Attack">Seconds until it is at its loudest.</param>
/// <param name="Fade">Seconds in which it gets almost silent, unless the recipe says otherwise.</param>
/// <param name="Bend">How much higher it ends than it begins; 1 keeps its pitch.</param>
/// <param name="Noise">The share of air in it, at its pitch.</param>
/// <param name="Overtones">Multiples of its pitch, their loudness and how much faster they fade.</param>
internal sealed record Instrument(
    float Attack, float Fade, float Bend, float Noise, (float Pitch, float Volume, float Speed)[] Overtones)
{
    /// <summary>Those that a recipe can name. All are round: what is high fades first.</summary>
    public static readonly IReadOnlyDictionary<string, Instrument> All = new Dictionary<string, Instrument>
    {
        ["wood"] = new(0.002f, 0.16f, 1, 0.04f, [(1, 1, 1), (3.98f, 0.32f, 3.5f), (9.2f, 0.08f, 8)]),
        ["glass"] = new(0.002f, 0.7f, 1, 0, [(1, 1, 1), (2.76f, 0.28f, 2), (5.4f, 0.1f, 4)]),
        ["pluck"] = new(0.003f, 0.35f, 1, 0, [(1, 1, 1), (2, 0.5f, 2), (3, 0.24f, 3), (4, 0.1f, 4.5f)]),
        ["soft"] = new(0.05f, 0.6f, 1, 0, [(1, 1, 1), (2, 0.18f, 1.5f)]),
        ["horn"] = new(0.025f, 0.5f, 1, 0, [(1, 1, 1), (2, 0.6f, 1.3f), (3, 0.35f, 1.8f), (4, 0.16f, 2.5f), (5, 0.07f, 3)]),
        ["pop"] = new(0.002f, 0.09f, 1.9f, 0, [(1, 1, 1), (2, 0.15f, 2)]),
        ["drop"] = new(0.002f, 0.16f, 0.45f, 0, [(1, 1, 1), (2, 0.2f, 2)]),
        ["drum"] = new(0.001f, 0.22f, 0.4f, 0.08f, [(1, 1, 1), (1.6f, 0.3f, 2)]),
        ["air"] = new(0.02f, 0.3f, 1, 1, []),
        ["rise"] = new(0.06f, 0.5f, 2.6f, 0.9f, [(1, 0.2f, 1)]),
        ["fall"] = new(0.03f, 0.5f, 0.35f, 0.9f, [(1, 0.2f, 1)]),
    };
}
