using System.Xml;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;

namespace Engine.Bindings;

/// <summary>A template file that was read, or what is wrong with it.</summary>
internal sealed class TemplateFile(string path, Element? root, Problem? problem)
{
    private const string ContentFolder = "/content/";

    /// <summary>How other templates name it: below the content folder, without ending.</summary>
    public string Path => path;

    public Element? Root => root;

    public Problem? Problem => problem;

    public static TemplateFile Read(AdditionalText file, CancellationToken cancel)
    {
        string path = file.Path.Replace('\\', '/');
        int start = path.LastIndexOf(ContentFolder, StringComparison.Ordinal) + ContentFolder.Length;
        string shortPath = path.Substring(start, path.Length - start - ".xml".Length);
        try
        {
            var xml = XDocument.Parse(file.GetText(cancel)?.ToString() ?? "", LoadOptions.SetLineInfo);
            return new TemplateFile(shortPath, Element.From(xml.Root!, file.Path), null);
        }
        catch (XmlException e)
        {
            return new TemplateFile(shortPath, null, new Problem(file.Path, e.LineNumber, e.Message));
        }
    }
}
