namespace Engine.Sound;

/// <summary>Computes the samples of a recipe's notes.</summary>
internal static class Synthesizer
{
    private const float Loudest = 0.7f;

    // To a thousandth: after that nothing is heard.
    private const double Silence = 6.9;

    // Samples in which a note closes, so that its end is no click.
    private const float Closing = 64;

    /// <summary>How many seconds they take.</summary>
    public static float Measure(IReadOnlyList<SoundNote> notes) =>
        notes.Max(static note => note.Start + note.Instrument.Attack + note.Length);

    public static float[] Render(IReadOnlyList<SoundNote> notes)
    {
        var samples = new float[(int)(Measure(notes) * SoundClip.Rate) + 1];
        // The same sound in every run.
        var chance = new Random(7);
        foreach (var note in notes) Add(note, samples, chance);
        float peak = samples.Max(MathF.Abs);
        // What is written quieter than full stays so; only what would be too loud is turned down.
        float scale = peak > 1 ? Loudest / peak : Loudest;
        foreach (ref float sample in samples.AsSpan()) sample *= scale;
        return samples;
    }

    private static void Add(in SoundNote note, float[] samples, Random chance)
    {
        var instrument = note.Instrument;
        float attack = instrument.Attack * SoundClip.Rate;
        var sound = new float[(int)(attack + (note.Length * SoundClip.Rate))];
        if (sound.Length == 0) return;
        double slide = Math.Pow(note.End is { } end ? end / note.Pitch : instrument.Bend, 1.0 / sound.Length);
        foreach (var (pitch, volume, speed) in instrument.Overtones) AddTone(sound, note.Pitch * pitch, slide, volume, speed);
        if (instrument.Noise > 0) AddAir(sound, note.Pitch, slide, instrument.Noise, chance);

        int start = (int)(note.Start * SoundClip.Rate);
        for (int i = 0; i < sound.Length && start + i < samples.Length; i++)
            samples[start + i] += sound[i] * note.Volume * MathF.Min(1, i / attack) * MathF.Min(1, (sound.Length - i) / Closing);
    }

    private static void AddTone(float[] sound, double pitch, double slide, double volume, double speed)
    {
        double phase = 0, fade = Math.Exp(-Silence * speed / sound.Length);
        foreach (ref float sample in sound.AsSpan())
        {
            phase += pitch / SoundClip.Rate;
            phase -= (int)phase;
            sample += MathF.Sin((float)(phase * Math.Tau)) * (float)volume;
            pitch *= slide;
            volume *= fade;
        }
    }

    // Noise around a pitch. The narrower the band, the less of it is left: that is made up for, so low air is as loud as high.
    private static void AddAir(float[] sound, double pitch, double slide, double volume, Random chance)
    {
        double fade = Math.Exp(-Silence / sound.Length);
        float low = 0, band = 0;
        foreach (ref float sample in sound.AsSpan())
        {
            float width = MathF.Min(0.9f, 2 * MathF.Sin(MathF.PI * MathF.Min((float)pitch, 8000) / SoundClip.Rate));
            float noise = (chance.NextSingle() * 2) - 1;
            low += width * band;
            band += width * (noise - low - (0.5f * band));
            sample += band * (float)volume / MathF.Sqrt(width);
            pitch *= slide;
            volume *= fade;
        }
    }
}
