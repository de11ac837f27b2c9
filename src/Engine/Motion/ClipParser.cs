/*
 * Turns the text of a clip file into a ClipFile, line by line. A line in brackets opens a clip,
 * and other lines go to Read, which sorts them by their first word. Tracks, keys, events and exits
 * gather in shared lists until the next header or the end of the text closes the clip and empties
 * them. Targets of exits are checked last, when the names of all clips are known. The lists of
 * clips and common exits are never emptied, so one parser serves one text.
 */
using System.Globalization;
using System.Numerics;
using Engine.Content;

namespace Engine.Motion;

/// <summary>Reads a <c>.clip</c> file; content/README.md shows how one is written.</summary>
internal sealed class ClipParser(string file)
{
    private static readonly string[] Relations = ["=", "<", ">"];

    private readonly List<Clip> _clips = [];
    /// <summary>
    /// Keeps the line of each exit, because its target can only be checked after the last line is
    /// read.
    /// </summary>
    private readonly List<(ClipExit Exit, int Line)> _allExits = [];
    private readonly List<ClipExit> _commonExits = [];

    private readonly List<ClipEvent> _events = [];
    private readonly List<ClipTrack> _tracks = [];
    private readonly List<ClipExit> _exits = [];
    private readonly List<ClipKey> _keys = [];
    /// <summary>
    /// Null while no track is open; a key read then is refused.
    /// </summary>
    private (string Name, string Path, ClipProperty Property, int Axis)? _track;
    private string? _name;
    /// <summary>
    /// Null when the clip writes no length, which then comes from its last key or event.
    /// </summary>
    private float? _length;
    private bool _isLooping;
    private int _line;

    public ClipFile Parse(string text)
    {
        foreach (var raw in text.Split('\n'))
        {
            _line++;
            // Trim also takes the carriage return that splitting at the line feed leaves behind.
            string line = raw.Split("//")[0].Trim();
            if (line == "") continue;
            if (line[0] == '[') BeginClip(line);
            else Read(line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        }

        // No header follows the last clip, so it is closed here.
        EndClip();
        if (_clips.Count == 0) throw Error("there is no clip, write [Name] above its tracks");
        CheckExits();
        return new ClipFile(file, _clips, [.. _commonExits]);
    }

    private void Read(string[] words)
    {
        // Tested before the name, since 'when' alone may come ahead of the first clip, where it
        // leads out of every state.
        if (words[0] == "when") ReadExit(words);
        else if (_name is null) throw Error("only 'when' may stand above the first [Name]");
        else if (IsNumber(words[0])) ReadKey(words);
        else if (words is ["loop"]) _isLooping = true;
        else if (words is ["length", var length]) _length = Positive(length);
        else if (words is ["event", var time, var number]) _events.Add(new ClipEvent(Positive(time), Whole(number)));
        else if (words is ["then", var target]) AddExit(new ClipExit(target));
        else BeginTrack(words);
    }

    private void BeginClip(string line)
    {
        // Must run before the name changes, because EndClip stores the gathered lists under the
        // old one.
        EndClip();
        _name = line.Trim('[', ']').Trim();
        if (line[^1] != ']' || _name == "") throw Error("a name stands in brackets: [Name]");
        if (_clips.Any(clip => clip.Name == _name)) throw Error($"there are two clips '{_name}'");
    }

    private void EndClip()
    {
        if (_name is null) return;
        EndTrack();
        float last = 0;
        foreach (var track in _tracks) last = MathF.Max(last, track.Keys[^1].Time);
        foreach (var told in _events) last = MathF.Max(last, told.Time);
        // A comparison with null is false, so this only catches a written length that is too
        // short. Without one, a last key at 0.5 and an event at 0.8 give a length of 0.8.
        if (_length < last) throw Error($"'{_name}' goes on to {last}, after its length of {_length}");
        float length = _length ?? last;
        if (_isLooping && length == 0) throw Error($"'{_name}' has no length and can't loop");
        // The spreads copy the lists, which are cleared next. OrderBy is stable: events at the
        // same time keep the order of the file.
        _clips.Add(new Clip(_name, length, _isLooping, [.. _events.OrderBy(e => e.Time)], [.. _tracks], [.. _exits]));
        _events.Clear();
        _tracks.Clear();
        _exits.Clear();
        (_length, _isLooping) = (null, false);
    }

    // "Body/Jaw rotation", "position.y"
    private void BeginTrack(string[] words)
    {
        EndTrack();
        var name = words[^1].Split('.');
        if (words.Length > 2 || !ClipProperty.All.TryGetValue(name[0], out var property))
            throw Error($"'{string.Join(' ', words)}' names no property, write one of: {string.Join(", ", ClipProperty.All.Keys)}");
        // "position.y" gives 1 and an unknown letter gives -1. IndexOf also finds "" and "xy" at
        // 0, hence the length test below.
        int axis = name.Length == 1 ? PropertyTween.AllAxes : "xyz".IndexOf(name[1], StringComparison.Ordinal);
        if (name.Length > 1 && (axis < 0 || name[1].Length != 1 || property.Width != 3 || name[0] == "rotation"))
            throw Error($"there is no '{words[^1]}'");
        if (words is ["active"]) throw Error("an animator can't switch its own object on or off: name a child");
        _track = (string.Join(' ', words), words.Length == 2 ? words[0] : "", property, axis);
    }

    private void EndTrack()
    {
        // Nothing is open before a clip's first track, so closing is harmless there. The keys are
        // copied before the list is cleared for the next track.
        if (_track is not var (name, target, property, axis)) return;
        if (_keys.Count == 0) throw Error("the track before has no keys");
        _tracks.Add(new ClipTrack(name, target, property, axis, [.. _keys]));
        _keys.Clear();
        _track = null;
    }

    // "0.25  1 1.2 1  out-back"
    private void ReadKey(string[] words)
    {
        if (_track is not var (_, _, property, axis)) throw Error("the key belongs to no property, name one above it");
        float time = Positive(words[0]);
        // ClipTrack.Evaluate searches the keys forward and relies on their rising times.
        if (_keys.Count > 0 && time <= _keys[^1].Time) throw Error($"{time} doesn't lie after the key before");
        // Finds where the values end and the ease begins: in "0.25 1 1.2 1 out-back" count stops
        // at 4, so words 1 to 3 are values and word 4 is the way.
        int count = 1;
        while (count < words.Length && (IsNumber(words[count]) || words[count][0] == '#')) count++;
        var (ease, curve) = ReadWay(words[count..]);
        _keys.Add(new ClipKey(time, ReadValue(words[1..count], property, axis), ease, curve));
    }

    private Vector4 ReadValue(string[] words, ClipProperty property, int axis)
    {
        if (property == ClipProperty.All["color"])
            return words is [var text] && Color.TryParse(text, out var color)
                ? color.ToVector()
                : throw Error("a key here has a time and a colour");
        var numbers = words.Select(Number).ToArray();
        // The other axes get the neutral value, so 2 on "scale.y" becomes (1, 2, 1), which leaves
        // x and z alone when multiplied with the scale at rest.
        if (axis >= 0 && numbers.Length == 1) return property.Neutral.WithElement(axis, numbers[0]);
        // One number for all three makes an even scale.
        if (axis < 0 && numbers.Length == 1 && (property.Width == 1 || property == ClipProperty.All["scale"]))
            return new Vector4(numbers[0]);
        // Colours and single numbers have been dealt with, so only properties of width 3 get past
        // this test.
        if (axis >= 0 || numbers.Length != property.Width)
            throw Error($"a key here has a time and {(axis >= 0 ? 1 : property.Width)} numbers");
        return new Vector4(numbers[0], numbers[1], numbers[2], 0);
    }

    private (EEase Ease, Curve? Curve) ReadWay(string[] words)
    {
        if (words is []) return (EEase.InOutSine, null);
        // The curve stays at 0 until its end and jumps to 1 there, because of two keys at the same
        // time the later one holds. The ease is ignored wherever a curve is given.
        if (words is ["hold"]) return (default, new Curve(new CurveKey(0, 0), new CurveKey(1, 0), new CurveKey(1, 1)));
        // Slopes count in shares of the way per share of the time: "slope 1 1" is a straight line,
        // "slope 2 0" leaves at twice the even speed and arrives at rest.
        if (words is ["slope", var leave, var arrive])
            return (default, new Curve(new CurveKey(0, 0, SlopeOut: Number(leave)), new CurveKey(1, 1, SlopeIn: Number(arrive))));
        if (words is [var name] && Eases.TryParse(name, out var ease)) return (ease, null);
        throw Error($"'{string.Join(' ', words)}' is no ease; write one such as out-back, or 'hold', or 'slope 2 0'");
    }

    // "when Hit then Shake", "when not Open then Closed", "when Step > 3 then Last"
    private void ReadExit(string[] words)
    {
        // A bare name uses the defaults of ClipExit and is open when the parameter isn't 0; "not"
        // asks for exactly 0.
        var exit = words switch
        {
            [_, "not", var name, "then", var target] => new ClipExit(target, name, '='),
            [_, var name, "then", var target] => new ClipExit(target, name),
            [_, var name, var relation, var value, "then", var target] when Relations.Contains(relation) =>
                new ClipExit(target, name, relation[0], Whole(value)),
            _ => throw Error("write 'when NAME then CLIP', 'when not NAME then CLIP' or 'when NAME > 3 then CLIP'"),
        };
        AddExit(exit);
    }

    private void AddExit(ClipExit exit)
    {
        (_name is null ? _commonExits : _exits).Add(exit);
        _allExits.Add((exit, _line));
    }

    private void CheckExits()
    {
        foreach (var (exit, line) in _allExits)
        {
            // Error reports _line, so it is set back to where the exit was written.
            _line = line;
            if (_clips.All(clip => clip.Name != exit.Target)) throw Error($"there is no clip '{exit.Target}'");
        }
    }

    private static bool IsNumber(string word) => WrittenNumber.TryParse(word, out _);

    private float Number(string word) =>
        WrittenNumber.TryParse(word, out float number) ? number : throw Error($"'{word}' is no number");

    /// <summary>
    /// 0 is allowed: a key or event may stand at the very start.
    /// </summary>
    private float Positive(string word) =>
        Number(word) is >= 0 and var number ? number : throw Error($"{word} lies before the start");

    /// <summary>
    /// A number too large for an int fails here like any other unreadable word.
    /// </summary>
    private int Whole(string word) =>
        int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : throw Error($"'{word}' is no whole number");

    private FormatException Error(string reason) => new($"{file}:{_line}: {reason}");
}
