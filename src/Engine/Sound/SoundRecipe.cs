using Engine.Content;

namespace Engine.Sound;

/// <summary>
/// Reads the notes of a sound. A line is an instrument and its notes, by name ("C5", "F#4") or in hertz, then what differs
/// from the usual: "at", "every" and "long" in seconds, "volume", and "to" for a tone that slides.
/// </summary>
internal static class SoundRecipe
{
    private const string Steps = "C D EF G A B";
    private const int StepsOfOctave = 12;

    /// <exception cref="FormatException">Says what is wrong.</exception>
    public static IEnumerable<SoundNote> Read(string line)
    {
        var words = new Queue<string>(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        string name = words.Dequeue();
        if (!Instrument.All.TryGetValue(name, out var instrument))
            throw new FormatException($"there is no instrument {name}, only {string.Join(", ", Instrument.All.Keys)}");

        var pitches = new List<float>();
        float? end = null;
        float start = 0, step = 0.1f, length = instrument.Fade, volume = 1;
        while (words.TryDequeue(out string? word))
        {
            if (word == "at") start = Number(words);
            else if (word == "every") step = Number(words);
            else if (word == "long") length = Number(words);
            else if (word == "volume") volume = Number(words);
            else if (word == "to" && words.TryDequeue(out string? target)) end = Pitch(target);
            else pitches.Add(word == "-" ? 0 : Pitch(word));
        }

        if (pitches.Count == 0) throw new FormatException($"{name} has no notes");
        // A "-" is a pause.
        return pitches.Select((pitch, i) => new SoundNote(instrument, pitch, end, start + (i * step), length, volume)).Where(note => note.Pitch > 0);
    }

    private static float Number(Queue<string> words) =>
        words.TryDequeue(out string? word) && WrittenNumber.TryParse(word, out float number)
            ? number
            : throw new FormatException($"expected a number, not \"{word}\"");

    private static float Pitch(string word)
    {
        if (WrittenNumber.TryParse(word, out float hertz) && hertz > 0) return hertz;
        int step = word.Length > 1 ? Steps.IndexOf(word[0]) : -1;
        bool isSharp = word.Length > 2 && word[1] == '#';
        if (word[0] == ' ' || step < 0 || !int.TryParse(word.AsSpan(isSharp ? 2 : 1), out int octave))
            throw new FormatException($"\"{word}\" is no note, write C5, F#4 or a number of hertz");
        if (isSharp) step++;
        const float A4 = 440;
        return A4 * MathF.Pow(2, octave - 4 + ((step - 9f) / StepsOfOctave));
    }
}
