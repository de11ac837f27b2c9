namespace Engine.Sound;

/// <summary>Computes the samples of a recipe's notes.</summary>
internal static class Synthesizer
{
    private const float Loudest = 0.7f;

    // To a thousandth: after that nothing is heard.
    private const float Silence = 6.9f;

    public static float[] Render(IReadOnlyList<SoundNote> notes)
    {
        float end = notes.Max(static note => note.Start + note.Instrument.Attack + note.Length);
        var samples = new float[(int)(end * SoundClip.Rate) + 1];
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
        int start = (int)(note.Start * SoundClip.Rate), count = (int)((instrument.Attack + note.Length) * SoundClip.Rate);
        float bend = note.End is { } end ? end / note.Pitch : instrument.Bend;
        double phase = 0;
        float low = 0, band = 0;
        for (int i = 0; i < count && start + i < samples.Length; i++)
        {
            float time = (float)i / SoundClip.Rate, share = (float)i / count;
            float pitch = note.Pitch * MathF.Pow(bend, share);
            phase += pitch / SoundClip.Rate;
            float value = 0;
            foreach (var (overtone, volume, speed) in instrument.Overtones)
                value += MathF.Sin((float)(phase * overtone % 1 * Math.Tau)) * volume * MathF.Exp(-Silence * share * speed);
            if (instrument.Noise > 0)
            {
                // Air around the tone's own pitch.
                float width = MathF.Min(0.9f, 2 * MathF.Sin(MathF.PI * MathF.Min(pitch, 8000) / SoundClip.Rate));
                float noise = (chance.NextSingle() * 2) - 1;
                low += width * band;
                band += width * (noise - low - (0.5f * band));
                value += band * instrument.Noise * MathF.Exp(-Silence * share) * 1.4f;
            }

            samples[start + i] += value * note.Volume * MathF.Min(1, time / instrument.Attack) * MathF.Min(1, (count - i) / 64f);
        }
    }
}
