/*
 * Fills a Theme from the lines of its file, one element at a time. Add checks the name and picks
 * what to make, and Fill sets its properties from the attributes. The text reader shares the
 * half-built theme, so what a value names has to be there already. Some lines add more than one
 * entry: a paint also adds colours, a button size adds a button for each paint so far.
 */
using System.Xml.Linq;

namespace Engine.Content;

/// <summary>Reads the theme file from top to bottom: a line may name what stands above it.</summary>
internal sealed class ThemeReader
{
    private readonly ContentFile _file;
    private readonly Theme _theme = new();
    private readonly SettingText _text;
    private readonly List<Paint> _paints = [];
    private readonly HashSet<(string Kind, string Name)> _known = [];

    private ThemeReader(ContentFile file)
    {
        _file = file;
        _text = new SettingText(file.Store, _theme);
    }

    public static Theme Read(ContentFile file)
    {
        var reader = new ThemeReader(file);
        foreach (var element in file.ReadXml().Elements()) reader.Add(element);
        return reader._theme;
    }

    private void Add(XElement element)
    {
        string kind = element.Name.LocalName, name = element.Attribute("name")?.Value ?? "";
        // A name is taken only within its kind: a Surface and a Text may share one. A missing name
        // counts as "", so a second nameless line of a kind fails.
        if (!_known.Add((kind, name))) throw _file.Error(element, $"there is already a {kind} \"{name}\"");
        switch (element.Name.LocalName)
        {
            case "Color":
                var color = Fill(new NamedColor(), element);
                _theme.Add(color.Name, color.Value);
                break;
            case "Paint":
                AddPaint(element);
                break;
            case "Surface":
                _theme.Add(Fill(new SurfaceStyle(), element));
                break;
            case "Font":
                _theme.Add(Fill(new FontStyle(), element));
                break;
            case "Text":
                _theme.Add(Fill(new TextStyle(), element));
                break;
            case "ButtonSize":
                var size = Fill(new ButtonSize(), element);
                var off = _theme.Find<Paint>("off") ?? throw _file.Error(element, "buttons need the paint \"off\" above them");
                // Three paints above give three buttons, the one for "off" among them; a paint
                // further down gets none of this size.
                foreach (var paint in _paints) _theme.Add(size.In(paint, off));
                break;
            case "TextButton":
                AddTextButton(element);
                break;
            default:
                throw _file.Error(element, $"the theme knows no {element.Name.LocalName}");
        }
    }

    private void AddPaint(XElement element)
    {
        var paint = Fill(new Paint(), element);
        if (element.Attribute("text") is null) paint = paint with { TextRim = paint.Edge };
        _paints.Add(paint);
        _theme.Add(paint);
        // A paint "epic" also serves as two colours: "epic" is its face, "epic-edge" its edge.
        _theme.Add(paint.Name, paint.Face);
        _theme.Add($"{paint.Name}-edge", paint.Edge);
    }

    private void AddTextButton(XElement element)
    {
        var text = Fill(new TextStyle(), element);
        // A size of 28 gives a height of 56 and an icon of 28. The text goes into the button
        // alone, not into the theme as a Text.
        _theme.Add(new ButtonStyle
        {
            Name = text.Name,
            Height = text.Size * 2,
            Icon = text.Size,
            Text = text,
            OffText = text with { Color = text.Color.WithAlpha(0.5f) },
        });
    }

    private T Fill<T>(T target, XElement element)
        where T : class
    {
        var slots = SettingSlot.Of(typeof(T));
        foreach (var attribute in element.Attributes())
        {
            if (!slots.TryGetValue(attribute.Name.LocalName, out var slot))
                throw _file.Error(attribute, $"{element.Name.LocalName} has no \"{attribute.Name.LocalName}\"");
            try
            {
                // Sets the property on the target itself, even an init-only one. A fixed setting
                // doesn't look at the copy, so null will do.
                slot.With(_text.Read(slot.ValueType, attribute.Value)).Apply(target, null!);
            }
            catch (FormatException e)
            {
                throw _file.Error(attribute, $"{attribute.Name.LocalName}: {e.Message}");
            }
        }

        return target;
    }

    /// <summary>
    /// Lets a Color line go through Fill as the styles do; the theme gets only its name and value.
    /// </summary>
    private sealed record NamedColor
    {
        public string Name { get; init; } = "";

        public Color Value { get; init; }
    }
}
