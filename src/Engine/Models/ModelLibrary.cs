using System.Numerics;
using Engine.Content;
using Engine.Drawing;
using Engine.Overlay;

namespace Engine.Models;

/// <summary>Makes meshes from the recipes in the content folder. Each one is made once for each set of colours.</summary>
public sealed class ModelLibrary(ContentStore content, Log log)
{
    private readonly Dictionary<string, RecipeFile?> _files = [];
    private readonly Dictionary<(string Path, string Colors), Mesh?> _meshes = [];
    private readonly HashSet<string> _told = [];

    /// <summary>The mesh of a recipe such as "Toys/Car", the recipe "Car" in the file "Toys".</summary>
    /// <param name="path">File and recipe.</param>
    /// <param name="colors">Colours in place of the file's own, such as "main #FF5A6E gloss .6".</param>
    /// <returns>None for a missing or broken recipe; the log then names file, line and reason, once.</returns>
    public Mesh? Find(string path, string colors = "")
    {
        if (_meshes.TryGetValue((path, colors), out var mesh)) return mesh;
        return _meshes[(path, colors)] = TryBuild(path, colors);
    }

    /// <summary>The mesh of a recipe in the colours of others, and with more recipes put on it, as a hat is on a head.</summary>
    /// <param name="path">File and recipe.</param>
    /// <param name="colors">Whose colours it has, as for <see cref="ColorsOf"/>.</param>
    /// <param name="worn">What is put on it, each a file and a recipe.</param>
    public Mesh? FindInColorsOf(string path, string colors, params IReadOnlyList<string> worn)
    {
        string key = $"{string.Join(' ', [path, .. worn])} in {colors}";
        if (_meshes.TryGetValue((key, ""), out var mesh)) return mesh;
        return _meshes[(key, "")] = TryBuild(path, ColorsOf(colors), worn);
    }

    /// <summary>
    /// As <see cref="Find"/>, with the colours behind the path: "Toys/Car main #FF5A6E". So templates write it.
    /// </summary>
    public Mesh? FindDyed(string pathAndColors)
    {
        int end = pathAndColors.IndexOf(' ');
        return end < 0 ? Find(pathAndColors) : Find(pathAndColors[..end], pathAndColors[(end + 1)..]);
    }

    /// <summary>A picture of one model, made when somebody first looks at it. None when there is no such recipe.</summary>
    /// <param name="pathAndColors">As for <see cref="FindDyed"/>.</param>
    public Picture? PictureOf(string pathAndColors)
    {
        string path = pathAndColors.Split(' ')[0];
        int slash = path.LastIndexOf('/');
        if (slash < 0 || !NamesIn(path[..slash]).Contains(path[(slash + 1)..])) return null;
        return new Picture(() =>
        {
            if (FindDyed(pathAndColors) is not { } mesh) return null;
            var figure = new Figure();
            figure.Add(mesh, Vector3.Zero, Quaternion.Identity);
            return figure;
        });
    }

    /// <summary>The recipes of a file in the order in which they stand there.</summary>
    public IReadOnlyCollection<string> NamesIn(string file) => FindSound(file)?.Names ?? [];

    /// <summary>The colours that a file gives to its recipes, or those that one of them begins with.</summary>
    /// <param name="path">A file, or a file and a recipe.</param>
    public Palette ColorsOf(string path)
    {
        int slash = path.LastIndexOf('/');
        if (slash < 0 || FindSound(path[..slash]) is not { } file) return FindSound(path)?.Colors ?? Palette.Empty;
        return Try(() => file.ColorsIn(path[(slash + 1)..])) ?? Palette.Empty;
    }

    /// <summary>Lets go of all meshes for good.</summary>
    internal void Release()
    {
        foreach (var mesh in _meshes.Values) mesh?.Release();
        _meshes.Clear();
    }

    private static string NameOf(string path) => $"Models/{path}.model";

    private Mesh? TryBuild(string path, string colors)
    {
        if (Palette.TryParse(colors, out var palette, out string reason)) return TryBuild(path, palette, []);
        log.Error($"The model {path} was asked for in colours '{colors}': {reason}");
        return null;
    }

    private Mesh? TryBuild(string path, Palette colors, IReadOnlyList<string> worn) => Try(() => Build(path, colors, worn));

    private Mesh? Build(string path, Palette colors, IReadOnlyList<string> worn)
    {
        int slash = path.LastIndexOf('/');
        string fileName = slash < 0 ? path : path[..slash];
        // What is wrong with one that is there has been told.
        if (FindFile(fileName) is not { } file) return content.FindFile(NameOf(fileName)) is null ? throw content.Missing(NameOf(fileName)) : null;
        return RecipeBuilder.Build(FindFile, file, path[(slash + 1)..], colors, worn);
    }

    private RecipeFile? FindSound(string path) => Try(() => FindFile(path));

    private T? Try<T>(Func<T?> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (ContentException e)
        {
            if (_told.Add(e.Message)) log.Error(e.Message);
            return null;
        }
    }

    private RecipeFile? FindFile(string path)
    {
        if (_files.TryGetValue(path, out var file)) return file;
        // A broken file is a missing one from the second time on, so its error is told once.
        _files[path] = null;
        if (content.FindFile(NameOf(path)) is { } source) _files[path] = file = RecipeFile.Read(source);
        return file;
    }
}
