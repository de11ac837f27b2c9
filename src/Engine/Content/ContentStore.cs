namespace Engine.Content;

/// <summary>
/// Everything that the game loads by path. A kind of thing is known by its type and the ending of its files;
/// what was read once is kept.
/// </summary>
public sealed class ContentStore
{
    private readonly Host _host;
    private readonly ContentFolder _folder;
    private readonly List<ContentKind> _kinds = [];
    private readonly List<ContentShelf> _shelves = [];
    private readonly List<ContentMaker> _makers = [];
    private readonly Dictionary<(Type Kind, string Path), object?> _read = [];
    private readonly Dictionary<(Type Kind, string Path), WeakReference<object>> _released = [];
    private readonly HashSet<(Type Kind, string Path)> _reading = [];
    private Theme? _theme;

    internal ContentStore(Host host, string? folder)
    {
        _host = host;
        _folder = new ContentFolder(folder ?? ContentFolder.Find());
        Register(".xml", static file => new TemplateReader(file).Read());
        Register(".txt", static file => file.ReadText());
        Register(".json", static file => file.ReadText());
    }

    /// <summary>The folder on this machine.</summary>
    public string Folder => _folder.FullName;

    /// <summary>The colours and styles of all screens.</summary>
    public Theme Theme => _theme ??= ReadTheme();

    /// <summary>Teaches the store a kind of thing.</summary>
    /// <param name="ending">The ending of its files.</param>
    /// <param name="read">Throws what <see cref="ContentFile.Error(int, string)"/> gives it, for a file that is wrong.</param>
    public void Register<T>(string ending, Func<ContentFile, T> read)
        where T : class => _kinds.Add(new ContentKind(typeof(T), ending, read));

    /// <summary>Teaches the store a kind of thing of which one file holds many.</summary>
    /// <param name="folder">Where the files lie. Paths start below it: the name of a file, then that of the thing in it.</param>
    /// <param name="ending">The ending of the files.</param>
    /// <param name="find">Gives the thing at a path, or none after it has logged why.</param>
    /// <param name="namesIn">The names of what a file holds.</param>
    public void RegisterShelf<T>(string folder, string ending, Func<string, T?> find, Func<string, IEnumerable<string>> namesIn)
        where T : class => _shelves.Add(new ContentShelf(typeof(T), folder, ending, find, namesIn));

    /// <summary>Teaches the store to make things of other things: all whose path begins with the folder.</summary>
    /// <param name="folder">With its last "/".</param>
    /// <param name="make">Gives the thing at a path, or none. May throw a <see cref="ContentException"/>.</param>
    /// <param name="paths">Those that can be told beforehand, for the check of all content.</param>
    public void RegisterMade<T>(string folder, Func<string, T?> make, Func<IEnumerable<string>>? paths = null)
        where T : class => _makers.Add(new ContentMaker(typeof(T), folder, make, paths ?? (static () => [])));

    public bool Knows(Type type) =>
        IsOfScene(type) || _kinds.Exists(kind => kind.Type == type) || _shelves.Exists(shelf => shelf.Type == type);

    /// <summary>
    /// The thing of a type at a path without ending, or none. A scene object, or a component on it, is a pattern
    /// outside the scene that only serves to be copied.
    /// </summary>
    public T? Get<T>(string path)
        where T : class => (T?)Get(typeof(T), path);

    public object? Get(Type type, string path)
    {
        if (_shelves.Find(shelf => shelf.Type == type) is { } shelf) return shelf.Find(path);
        if (!IsOfScene(type)) return Read(type, path);
        var pattern = ((Template?)Read(typeof(Template), path))?.Pattern;
        return type == typeof(SceneObject) ? pattern : pattern?.Get(type);
    }

    /// <summary>
    /// The value that a <c>.json</c> file holds, or none when it is missing or has another shape, which is told once. The same
    /// object for all who ask.
    /// </summary>
    public T? GetJson<T>(string path)
        where T : class
    {
        var key = (typeof(T), path);
        if (_read.TryGetValue(key, out object? known)) return (T?)known;
        string name = path + ".json";
        return (T?)Read(key, name, () => (FindFile(name) ?? throw Missing(name)).ReadJson<T>());
    }

    /// <summary>Everything of a type in a folder and below it, ordered by path.</summary>
    public IReadOnlyList<T> GetAll<T>(string folder)
        where T : class
    {
        var all = new List<T>();
        foreach (string path in PathsOf(typeof(T), folder))
            if (Get<T>(path) is { } one) all.Add(one);
        return all;
    }

    /// <summary>
    /// Every template with a component in a folder and below it, by what there is only one of. The one with the shortest path
    /// counts; any other, such as a copy that nobody has changed yet, is told by its file.
    /// </summary>
    public Dictionary<TKey, T> GetAll<TKey, T>(string folder, Func<T, TKey> keyOf)
        where TKey : notnull
        where T : Component
    {
        var all = new Dictionary<TKey, T>();
        foreach (string path in PathsOf(typeof(T), folder).OrderBy(static path => path.Length))
            if (Get<T>(path) is { } one && !all.TryAdd(keyOf(one), one))
                Report(Fault($"{path}.xml", 0, $"{all[keyOf(one)].SceneObject.Template}.xml is the {keyOf(one)} here").Message);
        return all;
    }

    /// <summary>The paths of all things of a type in a folder and below it, in their fixed order.</summary>
    public IReadOnlyList<string> PathsOf(Type type, string folder = "")
    {
        if (IsOfScene(type)) type = typeof(Template);
        var ofFiles = _kinds.Where(kind => kind.Type == type).SelectMany(kind => _folder.Files(folder, kind.Ending)
            .Where(file => file != Theme.FileName)
            .Select(file => file[..^kind.Ending.Length]));
        var onShelves = _shelves.Where(shelf => shelf.Type == type).SelectMany(shelf => _folder
            .Files($"{shelf.Folder}/{folder}", shelf.Ending)
            .Select(file => file[(shelf.Folder.Length + 1)..^shelf.Ending.Length])
            .SelectMany(file => shelf.NamesIn(file).Select(name => $"{file}/{name}")));
        var made = _makers.Where(maker => maker.Type == type).SelectMany(maker => maker.Paths())
            .Where(path => path.StartsWith(folder, StringComparison.Ordinal));
        return [.. ofFiles.Concat(onShelves).Concat(made).Order(StringComparer.Ordinal)];
    }

    /// <summary>Forgets a loaded thing, so that asking for it reads its file again.</summary>
    public void Unload(object loaded)
    {
        foreach (var (key, value) in _read)
            if (ReferenceEquals(value, loaded)) _read.Remove(key);
    }

    /// <summary>Lets go of everything that nobody else holds; what is in use stays the same object.</summary>
    public void UnloadUnused()
    {
        foreach (var (key, value) in _read)
            if (value is not null) _released[key] = new WeakReference<object>(value);
        _read.Clear();
    }

    /// <summary>The file of a name below the content folder, or none.</summary>
    public ContentFile? FindFile(string name) => _folder.Has(name) ? new ContentFile(this, _folder, name) : null;

    /// <summary>What to throw or tell when there is no such file.</summary>
    public ContentException Missing(string name) => Fault(name, 0, "is missing");

    /// <summary>What to throw or tell about a file that isn't at hand.</summary>
    /// <param name="line">0 for the whole file.</param>
    public ContentException Fault(string name, int line, string reason) => new($"{_folder.ShortName}/{name}", line, reason);

    /// <summary>The file that a path means for a type, or none.</summary>
    internal ContentFile? FindFile(Type type, string path) => FindKind(type, path) is { } kind ? FindFile(path + kind.Ending) : null;

    /// <summary>The number of a layer that the game has named.</summary>
    internal int? FindLayer(string name) => _host.Contacts.Layers.Find(name) is >= 0 and var layer ? layer : null;

    /// <summary>Reports something wrong in a file in one line; the game goes on.</summary>
    internal void Report(string line) => _host.Log.Error(line);

    /// <summary>Every thing that a file holds, by type and path.</summary>
    internal IEnumerable<(Type Type, string Path)> Everything() =>
        from type in _kinds.Select(kind => kind.Type).Concat(_shelves.Select(shelf => shelf.Type)).Distinct()
        from path in PathsOf(type)
        select (type, path);

    /// <summary>Files that nothing reads; notes for people may lie anywhere.</summary>
    internal IEnumerable<string> StrayFiles()
    {
        var endings = _kinds.Select(kind => kind.Ending).Concat(_shelves.Select(shelf => shelf.Ending)).Append(".md").ToHashSet();
        return from file in _folder.Files()
               where !endings.Contains(Path.GetExtension(file))
               select $"{_folder.ShortName}/{file}";
    }

    private static bool IsOfScene(Type type) => type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);

    private object? Read(Type type, string path)
    {
        var key = (type, path);
        if (_read.TryGetValue(key, out object? known)) return known;
        if (_released.Remove(key, out var released) && released.TryGetTarget(out known)) return _read[key] = known;
        if (_makers.Find(maker => maker.Type == type && path.StartsWith(maker.Folder, StringComparison.Ordinal)) is { } maker)
            return Read(key, path, () => maker.Make(path));
        if (FindKind(type, path) is not { } kind) return null;
        var file = new ContentFile(this, _folder, path + kind.Ending);
        return Read(key, file.ShortName, () => kind.Read(file));
    }

    private object? Read((Type Kind, string Path) key, string source, Func<object?> read)
    {
        if (!_reading.Add(key)) throw new ContentException(source, 0, "needs itself");
        try
        {
            return _read[key] = read();
        }
        catch (Exception e) when (IsFaultOfFile(e))
        {
            // Remembered as nothing, so that a file that is asked for every frame fills no log.
            Report(e is ContentException || e.Message.Contains(source) ? e.Message : $"{source}: {e.Message}");
            return _read[key] = null;
        }
        finally
        {
            _reading.Remove(key);
        }
    }

    private static bool IsFaultOfFile(Exception e) =>
        e is ContentException or FormatException or ArgumentException or IOException or UnauthorizedAccessException;

    private ContentKind? FindKind(Type type, string path) =>
        _kinds.Find(kind => kind.Type == type && _folder.Has(path + kind.Ending));

    private Theme ReadTheme()
    {
        try
        {
            return ThemeReader.Read(FindFile(Theme.FileName) ?? throw Missing(Theme.FileName));
        }
        catch (Exception e) when (IsFaultOfFile(e))
        {
            Report(e.Message);
            return new Theme();
        }
    }
}
