using System.Text.Json;
using System.Xml;
using System.Xml.Linq;

namespace Engine.Content;

/// <summary>One file of the content. Whoever reads one reads it by this, so that each fault is told with file and line.</summary>
public sealed class ContentFile
{
    private readonly string _fullName;

    internal ContentFile(ContentStore store, ContentFolder folder, string name)
    {
        Store = store;
        Path = name[..^System.IO.Path.GetExtension(name).Length];
        ShortName = $"{folder.ShortName}/{name}";
        _fullName = System.IO.Path.Combine(folder.FullName, name);
    }

    public ContentStore Store { get; }

    /// <summary>How the game asks for it: below the content folder, without ending.</summary>
    public string Path { get; }

    /// <summary>How a message names it.</summary>
    public string ShortName { get; }

    public static int LineOf(XObject where) => where is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;

    public string ReadText() => Read(static text => text);

    /// <summary>The root element; every element knows its line.</summary>
    public XElement ReadXml() => Read(static text => XDocument.Parse(text, LoadOptions.SetLineInfo).Root!);

    /// <summary>A value of exactly that shape: a name that nobody knows, or one that is missing, is a slip too.</summary>
    public T ReadJson<T>()
        where T : class => Read(static text => JsonSerializer.Deserialize<T>(text, JsonSerializerOptions.Strict) ?? throw new FormatException("holds nothing"));

    /// <summary>Gives the text to somebody who makes something of it.</summary>
    /// <exception cref="ContentException">The file can't be read, or its reader found it wrong.</exception>
    public T Read<T>(Func<string, T> read)
    {
        string text = "";
        try
        {
            text = File.ReadAllText(_fullName);
            return read(text);
        }
        catch (XmlException e)
        {
            throw Error(e.LineNumber, e.Message);
        }
        catch (JsonException e)
        {
            throw Error(LineOf(e, text), e.Message.Split(" Path: ")[0].Split(" LineNumber: ")[0]);
        }
        catch (Exception e) when (e is not ContentException)
        {
            throw Error(0, e.Message);
        }
    }

    public ContentException Error(int line, string reason) => new(ShortName, line, reason);

    public ContentException Error(XObject where, string reason) => Error(LineOf(where), reason);

    private static int LineOf(JsonException fault, string text)
    {
        if (fault.LineNumber is not { } number) return 0;
        int line = (int)number;
        string[] lines = text.Split('\n');
        // What begins a line is sound itself: the one before it lacks its end, such as a comma.
        bool isBegun = line < lines.Length && fault.BytePositionInLine is { } place
            && place <= lines[line].Length && string.IsNullOrWhiteSpace(lines[line][..(int)place]);
        if (isBegun)
            do line--;
            while (line > 0 && string.IsNullOrWhiteSpace(lines[line]));
        return Math.Max(line, 0) + 1;
    }
}
