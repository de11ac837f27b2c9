/*
 * Turns the text of a particles file into a ParticleRecipe, line by line. Parse hands each [Name]
 * header to Begin and the other lines to Read, which replaces _emitter with a copy that has one
 * setting changed. Bursts gather in _bursts until End, called at the next header and after the
 * last line, checks the emitter and stores it with them. The fields are not reset after a parse,
 * so an instance serves for one text.
 */
using Engine.Content;
using Engine.Motion;

namespace Engine.Particles;

/// <summary>Reads a <c>.particles</c> file; content/README.md shows how one is written.</summary>
internal sealed class ParticleParser(string file)
{
    private readonly List<EmitterRecipe> _emitters = [];
    private readonly List<Burst> _bursts = [];
    private EmitterRecipe? _emitter;
    private string _word = "";
    private int _line;

    public ParticleRecipe Parse(string text)
    {
        foreach (var raw in text.Split('\n'))
        {
            _line++;
            // Trim also takes off the '\r' of Windows line ends. Two slashes begin a comment even
            // inside a picture path.
            string line = raw.Split("//")[0].Trim();
            if (line == "") continue;
            if (line[0] == '[') Begin(line);
            else Read(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        }

        // No header follows the last emitter, so without this call it would be lost. An error from
        // here names the last line of the text.
        End();
        return _emitters.Count > 0
            ? new ParticleRecipe(file, _emitters)
            : throw Error("there are no particles, write [Name] above their settings");
    }

    private void Begin(string line)
    {
        // Must come before _emitter is replaced, or the bursts gathered so far would go to the new
        // emitter.
        End();
        string name = line.Trim('[', ']').Trim();
        if (line[^1] != ']' || name == "") throw Error("a name stands in brackets: [Name]");
        _emitter = new EmitterRecipe { Name = name };
    }

    private void End()
    {
        if (_emitter is null) return;
        if (_emitter.Rate == 0 && _bursts.Count == 0)
            throw Error($"'{_emitter.Name}' has neither 'rate' nor 'burst': nothing comes");
        // The bursts are copied, so clearing the list leaves the stored ones intact. Those with
        // equal times keep their written order, as OrderBy is stable.
        _emitters.Add(_emitter with { Bursts = [.. _bursts.OrderBy(burst => burst.Time)] });
        _bursts.Clear();
    }

    private void Read(string[] words)
    {
        // Set before anything can fail, because the helpers name the setting in their messages
        // through this field.
        _word = words[0];
        if (_emitter is null) throw Error($"'{_word}' stands above the first [Name]");
        var rest = words[1..];
        // A setting written twice keeps its last value, while each 'burst' adds one more. A 'glow'
        // out of range is clamped, not refused.
        _emitter = _word switch
        {
            "burst" => WithBurst(_emitter, rest),
            "rate" => _emitter with { Rate = Positive(rest) },
            "length" => _emitter with { Length = Above0(rest) },
            "loop" => _emitter with { Length = rest.Length == 0 ? 1 : Above0(rest), IsLooping = true },
            "from" => WithShape(_emitter, rest),
            "life" => _emitter with { Life = Range(rest, least: 0.001f) },
            "speed" => _emitter with { Speed = Range(rest) },
            "size" => _emitter with { Size = Range(rest, least: 0) },
            "turn" => _emitter with { Turn = Range(rest) },
            "spin" => _emitter with { Spin = Range(rest) },
            "gravity" => _emitter with { Gravity = Number(rest) },
            "drag" => _emitter with { Drag = Positive(rest) },
            "glow" => _emitter with { Glow = Math.Clamp(Number(rest), 0, 1) },
            "color" => _emitter with { Color = Gradient.Steps(Colors(rest)) },
            "color-over-life" => _emitter with { ColorOverLife = Gradient.Even(Colors(rest)) },
            "size-over-life" => _emitter with { SizeOverLife = Sizes(rest) },
            "look" => _emitter with { Look = Name<EParticleLook>(rest) },
            "picture" => _emitter with { Pictures = rest.Length > 0 ? rest : throw Error("'picture' names no picture") },
            "stays-in-world" => _emitter with { StaysInWorld = true },
            _ => throw Error($"there is no setting '{_word}'"),
        };
    }

    /// <summary>
    /// 'burst 5 10 at 0.5' gives a count of 5 to 10 at time 0.5; without 'at' the time is 0.
    /// Fractions of a count are cut off, so 2.9 becomes 2.
    /// </summary>
    private EmitterRecipe WithBurst(EmitterRecipe emitter, string[] words)
    {
        float time = 0;
        if (words is [.., "at", var when])
        {
            time = Positive([when]);
            words = words[..^2];
        }

        var count = Range(words, least: 0);
        _bursts.Add(new Burst(time, (int)count.Low, (int)count.High));
        return emitter with { Length = MathF.Max(emitter.Length, time) };
    }

    private EmitterRecipe WithShape(EmitterRecipe emitter, string[] words)
    {
        // Name refuses an empty list, so the slice below can't fail. 'from cone 30 0.5' gives
        // angle 30 and radius 0.5; other shapes take only a radius. Numbers left out become 0.
        var shape = Name<EShape>(words);
        var numbers = Numbers(words[1..], 0, shape == EShape.Cone ? 2 : 1);
        return emitter with
        {
            Shape = shape,
            Angle = shape == EShape.Cone && numbers.Length > 0 ? numbers[0] : 0,
            Radius = shape == EShape.Cone ? numbers.ElementAtOrDefault(1) : numbers.ElementAtOrDefault(0),
        };
    }

    /// <summary>
    /// Enum.TryParse also accepts numeric values, so a word that begins with a digit is refused
    /// first.
    /// </summary>
    private T Name<T>(string[] words)
        where T : struct, Enum =>
        words.Length > 0 && !char.IsDigit(words[0][0]) && Enum.TryParse<T>(words[0], ignoreCase: true, out var value)
            ? value
            : throw Error($"'{_word}' takes one of: {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    private Color[] Colors(string[] words)
    {
        if (words.Length == 0) throw Error($"'{_word}' has no colour");
        return [.. words.Select(word => Color.TryParse(word, out var color) ? color : throw Error($"'{word}' is no colour"))];
    }

    /// <summary>
    /// Keys lie 1/(n-1) apart, so a slope is the difference of neighbours times n-1. For '1 3 2'
    /// the middle key stands at 0.5, arrives with 4 and leaves with -2. Fewer than two values would
    /// mean dividing by 0.
    /// </summary>
    private Curve Sizes(string[] words)
    {
        var values = Numbers(words, 2, 20);
        var keys = new CurveKey[values.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            // Straight lines between the values: a slope of its own for each side.
            float arrive = i == 0 ? 0 : (values[i] - values[i - 1]) * (keys.Length - 1);
            float leave = i == keys.Length - 1 ? 0 : (values[i + 1] - values[i]) * (keys.Length - 1);
            keys[i] = new CurveKey(i / (keys.Length - 1f), values[i], arrive, leave);
        }

        return new Curve(keys);
    }

    /// <summary>
    /// A single number becomes both ends: '3' gives 3 to 3. '5 2' is refused.
    /// </summary>
    private FloatRange Range(string[] words, float least = float.MinValue)
    {
        var numbers = Numbers(words, 1, 2);
        if (numbers[0] < least || numbers[^1] < numbers[0])
            throw Error($"'{_word}' takes one number, or a smaller and a larger one");
        return new FloatRange(numbers[0], numbers[^1]);
    }

    private float Number(string[] words) => Numbers(words, 1, 1)[0];

    private float Positive(string[] words) =>
        Number(words) is >= 0 and var number ? number : throw Error($"'{_word}' can't be below 0");

    private float Above0(string[] words) =>
        Number(words) is > 0 and var number ? number : throw Error($"'{_word}' must be above 0");

    private float[] Numbers(string[] words, int least, int most)
    {
        if (words.Length < least || words.Length > most)
            throw Error($"'{_word}' takes {(least == most ? least : $"{least} to {most}")} numbers, not {words.Length}");
        return [.. words.Select(word => WrittenNumber.TryParse(word, out float number) ? number : throw Error($"'{word}' is no number"))];
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can use it in throw
    /// expressions.
    /// </summary>
    private FormatException Error(string reason) => new($"{file}:{_line}: {reason}");
}
