namespace Engine.Motion;

/// <summary>The eases as functions: from 0 at 0 to exactly 1 at 1, the springy ones with swings beyond.</summary>
public static class Eases
{
    private const float BackSwing = 1.70158f; // goes 10 % too far
    private const float InOutBackSwing = BackSwing * 1.525f; // the same 10 % of each half

    /// <summary>Reads an ease as content writes it: "out-back".</summary>
    public static bool TryParse(string? name, out EEase ease)
    {
        ease = default;
        return name?.Length > 0 && char.IsLetter(name[0]) && Enum.TryParse(name.Replace("-", ""), ignoreCase: true, out ease);
    }

    public static float Evaluate(this EEase ease, float t)
    {
        if (t <= 0) return 0;
        if (t >= 1) return 1;
        if (ease == EEase.Linear) return t;
        // Three eases a family, in the order In, Out, InOut.
        int family = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t, BackSwing),
            1 => 1 - In(family, 1 - t, BackSwing),
            _ when t < 0.5f => In(family, 2 * t, InOutBackSwing) / 2,
            _ => 1 - In(family, 2 - 2 * t, InOutBackSwing) / 2,
        };
    }

    private static float In(int family, float t, float swing) => family switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        5 => t * t * ((swing + 1) * t - swing),
        6 => InElastic(t),
        _ => 1 - OutBounce(1 - t),
    };

    private static float InElastic(float t)
    {
        const float period = 0.3f;
        if (t is <= 0 or >= 1) return t;
        return -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * 2 * MathF.PI / period);
    }

    // Four arcs, each a quarter as high as the one before.
    private static float OutBounce(float t)
    {
        const float strength = 7.5625f;
        const float step = 1 / 2.75f;
        return t switch
        {
            < step => strength * t * t,
            < 2 * step => strength * (t - 1.5f * step) * (t - 1.5f * step) + 0.75f,
            < 2.5f * step => strength * (t - 2.25f * step) * (t - 2.25f * step) + 0.9375f,
            _ => strength * (t - 2.625f * step) * (t - 2.625f * step) + 0.984375f,
        };
    }
}
