using System.Xml;
using System.Xml.Linq;

namespace Engine.Content;

/// <summary>One file that a reader turns into a thing the game can use.</summary>
public sealed class ContentFile(ContentStore store, string path, string fullName)
{
    public ContentStore Store => store;

    /// <summary>How the game asks for it: below the content folder, without ending.</summary>
    public string Path => path;

    public string FullName => fullName;

    /// <summary>How a message names it: below the content folder, with its ending.</summary>
    public string ShortName => $"{store.FolderName}/{System.IO.Path.GetRelativePath(store.Folder, fullName).Replace('\\', '/')}";

    public string ReadText() => File.ReadAllText(fullName);

    public byte[] ReadBytes() => File.ReadAllBytes(fullName);

    /// <summary>The root element; every element knows its line.</summary>
    public XElement ReadXml()
    {
        try
        {
            using var stream = File.OpenRead(fullName);
            return XDocument.Load(stream, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            throw new ContentException(ShortName, e.LineNumber, e.Message);
        }
    }

    public ContentException Error(int line, string reason) => new(ShortName, line, reason);

    public ContentException Error(XObject where, string reason) => Error(LineOf(where), reason);

    public static int LineOf(XObject where) => where is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;
}
