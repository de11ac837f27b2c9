using System.Numerics;
using Engine.Content;
using Engine.Lettering;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>One line that a player types.</summary>
public sealed class InputField : Control
{
    private const float SidePadding = 24;
    private const float CaretWidth = 3;
    private const float CaretGap = 2; // to the letter before it
    private const double Blink = 0.5; // seconds

    private string _value = "";
    private int _caret;
    private double _typedAt;

    // As after the first press: what is typed next takes the place of what stands there.
    private bool _isAllChosen;

    private TextLayout? _layout;
    private float _caretPlace;
    private (string Text, int Caret, TextStyle Style, int Version, float Room) _isSetFor;

    public event Action<string>? Changed;

    /// <summary>The player is done: pressed Enter or went elsewhere.</summary>
    public event Action<string>? Submitted;

    [WrittenAs("text")]
    public string Value
    {
        get => _value;
        set
        {
            value = Cut(value);
            _caret = Math.Min(_caret, value.Length);
            if (_value == value) return;
            _value = value;
            Changed?.Invoke(value);
        }
    }

    /// <summary>Letters that fit, as a reader counts them; 0 for any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>The key of what it shows while it is empty.</summary>
    [Names("text")]
    public string? Placeholder { get; set; }

    public TextStyle? Style { get; set; }

    public bool IsFocused => Host.Pointer.Focused == this;

    private TextStyle Shown => Style ?? Host.Content.Theme.Find<TextStyle>("text") ?? new TextStyle();

    public void Focus()
    {
        _isAllChosen = !IsFocused && _value.Length > 0;
        _caret = _value.Length;
        _typedAt = Host.Clock.UnscaledTime;
        Host.Pointer.Focused = this;
    }

    protected internal override float Measure(int axis) => axis == 0 ? 320 : 72;

    protected internal override void OnReleased(bool isClick)
    {
        if (isClick && IsUsable) Focus();
    }

    protected internal override void Draw(in Pen pen)
    {
        base.Draw(pen);
        var (style, room) = (Shown, Place.Rect.Inset(Padding + new Vector4(SidePadding, 0, SidePadding, 0)));
        bool isEmpty = _value.Length == 0;
        var layout = Set(isEmpty && Placeholder is not null && !IsFocused ? Host.Texts.Translate(Placeholder) : _value, style, room.Width);
        var color = isEmpty ? style.Color.WithAlpha(0.5f) : style.Color;
        bool runsLeft = layout.Align == EAlign.Right;
        // The end of a long text stays in sight, on whichever side it is, until the cursor goes before what is seen.
        float hidden = MathF.Min(MathF.Max(0, layout.Size.X - room.Width), MathF.Abs(_caretPlace));
        var place = room with { X = room.X + (runsLeft ? hidden : -hidden) };
        bool isAllChosen = IsFocused && _isAllChosen;
        var line = new Rect(runsLeft ? place.Right - layout.Size.X : place.X, place.Center.Y - (style.Size * 0.6f), layout.Size.X, style.Size * 1.2f);
        if (isAllChosen) pen.Shape(line, 6, new ShapePaint(style.Color.WithAlpha(0.25f)));
        layout.Draw(pen with { Clip = pen.Clip.Cut(pen.Frame.Around(room.Grow(4))) }, place, color * Color, style.Rim);
        if (!IsFocused || isAllChosen || (Host.Clock.UnscaledTime - _typedAt) % (2 * Blink) > Blink) return;
        // Beside the letter that backspace takes, which may run the other way than the text.
        bool isLeftOfIt = _caret > 0 ? TextSetter.RunsLeft(_value[LetterRules.StartBefore(_value, _caret).._caret]) : runsLeft;
        float caret = (runsLeft ? place.Right : place.X) + _caretPlace + (isLeftOfIt ? -CaretGap - CaretWidth : CaretGap);
        pen.Shape(line with { X = caret, Width = CaretWidth }, 1, new ShapePaint(style.Color * Color));
    }

    internal void Type(string text)
    {
        string typed = new([.. text.Where(static letter => !char.IsControl(letter))]);
        if (_isAllChosen && typed.Length > 0) Clear();
        string next = Cut(_value.Insert(_caret, typed));
        int caret = Math.Min(next.Length, _caret + typed.Length);
        Value = next;
        _caret = caret;
        _typedAt = Host.Clock.UnscaledTime;
    }

    internal void Press(EKey key)
    {
        _typedAt = Host.Clock.UnscaledTime;
        bool wasAllChosen = _isAllChosen;
        _isAllChosen = false;
        switch (key)
        {
            case EKey.Backspace or EKey.Delete when wasAllChosen:
                Clear();
                break;
            case EKey.Backspace when _caret > 0:
                int before = LetterRules.StartBefore(_value, _caret);
                string left = _value.Remove(before, _caret - before);
                _caret = before;
                Value = left;
                break;
            case EKey.Delete when _caret < _value.Length:
                Value = _value.Remove(_caret, LetterRules.EndBehind(_value, _caret) - _caret);
                break;
            case EKey.Left or EKey.Right when key == EKey.Left == TextSetter.RunsLeft(_value):
                if (_caret < _value.Length) _caret = LetterRules.EndBehind(_value, _caret);
                break;
            case EKey.Left or EKey.Right when _caret > 0:
                _caret = LetterRules.StartBefore(_value, _caret);
                break;
            case EKey.Home:
                _caret = 0;
                break;
            case EKey.End:
                _caret = _value.Length;
                break;
            case EKey.Enter or EKey.Escape:
                Host.Pointer.Focused = null;
                break;
        }
    }

    internal void Finish() => Submitted?.Invoke(_value);

    protected override void OnDisabled()
    {
        if (IsFocused) Host.Pointer.Focused = null;
        base.OnDisabled();
    }

    private void Clear()
    {
        (_isAllChosen, _caret) = (false, 0);
        Value = "";
    }

    private string Cut(string text)
    {
        if (MaxLength <= 0 || text.Length <= MaxLength) return text;
        int end = 0;
        for (int letters = 0; letters < MaxLength && end < text.Length; letters++) end = LetterRules.EndOf(text, end);
        return text[..end];
    }

    /// <param name="room">While nobody types, a longer text is set smaller to be seen whole.</param>
    private TextLayout Set(string text, TextStyle style, float room)
    {
        if (IsFocused) room = float.PositiveInfinity;
        var key = (text, _caret, style, Host.Texts.Version, room);
        if (_layout is not null && key == _isSetFor) return _layout;
        _isSetFor = key;
        _caretPlace = Host.Texts.FindCursor(Ask(_value, style.Size), _caret);
        _layout = Host.Texts.Set(Ask(text, style.Size));
        return _layout.Size.X <= room ? _layout : _layout = Host.Texts.Set(Ask(text, style.Size * room / _layout.Size.X));
    }

    private static TextRequest Ask(string text, float size) => new(text, size) { Align = EAlign.Left, IsPlain = true };
}
