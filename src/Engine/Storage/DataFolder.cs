namespace Engine.Storage;

/// <summary>
/// The game's own files. Each one is written beside the old one and then put in its place, and the version before is kept, so
/// no crash at any moment loses both. Any thread may read and write, but each file belongs to one at a time. Their names have the
/// ending .json or none: everything else that lies here is a log, or somebody else's.
/// </summary>
public sealed partial class DataFolder : IDisposable
{
    private const string New = ".new";
    private const string Kept = ".kept";
    private const string Unusable = ".unusable";

    // In seconds. A scanner or a backup that goes through the folder has a file again and again, and the player need know nothing.
    private const double LongestUnsaved = 5;

    private readonly Log _log;
    private readonly IDeviceClock _clock;
    private readonly Action<Action> _hand;
    private readonly bool _isTemporary;
    private readonly Lock _lock = new();
    private readonly Dictionary<string, double> _unsaved = []; // since when each file has found no place
    private readonly HashSet<string> _undeletable = []; // told of once
    private readonly Patience _patience = new(seconds: 2);
    private string? _path;
    private bool _isFailing;
    private volatile bool _isClosed;

    /// <param name="path">Where the files lie; none for a run that leaves nothing behind.</param>
    /// <param name="log">Hears of everything that fails.</param>
    /// <param name="clock">Tells how long something fails; none is the machine's own.</param>
    /// <param name="hand">Brings the news of a failure to the thread of those who listen; none tells them where it happened.</param>
    /// <exception cref="UnreadableSaveException">A save lies there and can't be read. Nothing has changed.</exception>
    public DataFolder(string? path, Log log, IDeviceClock? clock = null, Action<Action>? hand = null)
    {
        _path = path;
        _log = log;
        _clock = clock ?? new RealDeviceClock();
        _hand = hand ?? (static tell => tell());
        _isTemporary = path is null;
        if (path is null) return;
        ReadSaves(path);
        FinishJournal();
    }

    /// <summary>A file has found no place for some seconds, the first one since all of them did.</summary>
    public event Action? Failed;

    /// <summary>Something has changed on the disk, and the next change of it hasn't begun.</summary>
    internal event Action? Touched;

    /// <summary>Whether <see cref="Failed"/> still holds, so that what the player does now may not be kept.</summary>
    public bool IsFailing
    {
        get
        {
            lock (_lock) return _isFailing;
        }
    }

    /// <summary>Everything stays as it lies there until the program ends. Whoever writes a file by himself asks this first.</summary>
    public bool IsClosed => _isClosed;

    public string Path
    {
        get
        {
            lock (_lock) return _path ??= Directory.CreateTempSubdirectory("data-").FullName;
        }
    }

    public string PathOf(string name) => System.IO.Path.Combine(Path, Checked(name));

    public bool Exists(string name) =>
        IsWaiting(name, out byte[]? content) ? content is not null : File.Exists(PathOf(name)) || File.Exists(PathOf(name) + Kept);

    /// <summary>
    /// True once the content stands on the disk, or is sure to get there with what is written together. Otherwise the old file is as
    /// it was.
    /// </summary>
    public bool Write(string name, ReadOnlySpan<byte> content)
    {
        if (IsClosed) return false;
        // No frame waits for what isn't written together.
        return MustWait(name) ? Wait(name, content.ToArray()) : Put(name, content, new Patience(seconds: 0.2));
    }

    /// <summary>
    /// Hands the file's content to its reader, who says whether it can use it. What can't be used is moved aside, never
    /// overwritten, and the version before it gets its turn. False when there is nothing that can be used.
    /// </summary>
    public bool Read(string name, Func<byte[], bool> use)
    {
        if (IsWaiting(name, out byte[]? newest) && (newest is null || use(newest))) return newest is not null;
        string path = PathOf(name);
        return TryUse(path, use) || TryUse(path + Kept, use);
    }

    /// <summary>Deletes a file and its kept version.</summary>
    public bool Delete(string name)
    {
        if (IsClosed) return false;
        return MustWait(name) ? Wait(name, null) : Remove(name);
    }

    /// <summary>From now on nothing is written, whatever the running game still holds and wants to save.</summary>
    public void Close()
    {
        WriteWaiting();
        _isClosed = true;
    }

    /// <summary>As <see cref="Close"/>, and what still waits to be written is forgotten too: this frame has changed nothing.</summary>
    public void CloseUnchanged()
    {
        lock (_lock) _waiting.Clear();
        _isClosed = true;
    }

    /// <summary>
    /// Deletes files by their names, with the versions that were kept of them. Nothing else in the folder is touched, nor is a folder
    /// or a link that has one of these names.
    /// </summary>
    /// <param name="names">The names of the files.</param>
    /// <param name="failed">Told of each that can't be deleted; the others go all the same.</param>
    public void DeleteAll(IReadOnlySet<string> names, Action<Exception> failed)
    {
        lock (_lock)
            foreach (string name in names) _waiting.Remove(name);
        // The journal would bring them back.
        var versions = new HashSet<string>(names) { JournalName };
        var files = new DirectoryInfo(Path).EnumerateFiles().Where(file => file.LinkTarget is null && versions.Contains(NameOf(file.Name)));
        foreach (var file in files.ToList())
        {
            try
            {
                file.Delete();
            }
            catch (Exception e) when (IsOfDisk(e))
            {
                failed(e);
            }
        }
    }

    public void Dispose()
    {
        WriteWaiting(_patience);
        if (_isTemporary && _path is not null && Directory.Exists(_path)) Directory.Delete(_path, recursive: true);
    }

    private static bool IsOfDisk(Exception e) => e is IOException or UnauthorizedAccessException or ArgumentException;

    private static string Checked(string name) =>
        name.Length > 0 && name == System.IO.Path.GetFileName(name) && name is not ("." or "..")
            ? name
            : throw new ArgumentException($"\"{name}\" is no name of a file in this folder");

    // The name of the file of which this is a version.
    private static string NameOf(string version)
    {
        string name = version.TrimEnd("0123456789".ToCharArray());
        if (!name.EndsWith(Unusable, StringComparison.Ordinal)) name = version;
        foreach (string ending in (string[])[Unusable, Kept, New])
            if (name.EndsWith(ending, StringComparison.Ordinal)) name = name[..^ending.Length];
        return name;
    }

    private bool Put(string name, ReadOnlySpan<byte> content, Patience? patience)
    {
        while (true)
        {
            try
            {
                Place(PathOf(name), content);
                OnPut(name);
                return true;
            }
            catch (Exception e) when (patience?.Wait(e) == true)
            {
            }
            catch (Exception e) when (IsOfDisk(e))
            {
                Complain(name, e);
                return false;
            }
        }
    }

    private void Place(string path, ReadOnlySpan<byte> content)
    {
        Forget(path);
        Directory.CreateDirectory(Path);
        // A folder with one of these names would block every save to come.
        MoveFolderAside(path);
        MoveFolderAside(path + New);
        MoveFolderAside(path + Kept);
        WriteThrough(path + New, content);
        // At no moment is there no file under its name: each save would be such a moment, and one comes every second.
        if (File.Exists(path)) File.Replace(path + New, path, path + Kept);
        else File.Move(path + New, path);
        Remember(path, content);
    }

    private bool Remove(string name)
    {
        try
        {
            string path = PathOf(name);
            Forget(path);
            File.Delete(path + Kept);
            File.Delete(path);
            OnPut(name);
            return true;
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            lock (_lock)
                if (!_undeletable.Add(name)) return false;
            _log.Error($"[Engine.DataFolder.Delete] {name}: {e.Message}");
            return false;
        }
    }

    private void OnPut(string name)
    {
        lock (_lock)
        {
            _unsaved.Remove(name);
            _isFailing &= _unsaved.Count > 0;
        }

        Touched?.Invoke();
    }

    private void WriteThrough(string path, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write);
        file.Write(content);
        // What nobody will read after this run need not survive a power cut.
        file.Flush(flushToDisk: !_isTemporary);
    }

    // A folder that nobody may write to fails with every save: it is told once. On a full disk small files may still work, which says
    // nothing about the others.
    private void Complain(string name, Exception failure)
    {
        lock (_lock)
        {
            double now = _clock.SecondsSinceStart;
            _unsaved.TryAdd(name, now);
            if (_isFailing || now - _unsaved[name] < LongestUnsaved) return;
            _isFailing = true;
        }

        _log.Error($"[Engine.DataFolder.Write] {name}: {failure.Message}");
        _hand(() => Failed?.Invoke());
    }

    private bool TryUse(string path, Func<byte[], bool> use)
    {
        MoveFolderAside(path);
        if (!File.Exists(path)) return false;
        byte[] content;
        try
        {
            content = Load(path);
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            _log.Error($"[Engine.DataFolder.Read] {path}: {e.Message}");
            return false;
        }

        string reason = "its reader can't use it";
        try
        {
            if (use(content)) return true;
        }
        catch (Exception e)
        {
            reason = e.Message;
        }

        MoveAside(path, reason);
        return false;
    }

    private void MoveFolderAside(string path)
    {
        if (Directory.Exists(path)) MoveAside(path, "it is a folder");
    }

    private void MoveAside(string path, string reason)
    {
        string aside = path + Unusable;
        for (int number = 2; System.IO.Path.Exists(aside); number++) aside = path + Unusable + number;
        try
        {
            if (Directory.Exists(path)) Directory.Move(path, aside);
            else File.Move(path, aside);
            _log.Error($"[Engine.DataFolder.MoveAside] {path}: {reason}; kept as {System.IO.Path.GetFileName(aside)}");
        }
        catch (Exception e) when (IsOfDisk(e))
        {
            _log.Error($"[Engine.DataFolder.MoveAside] {path}: {reason}; it can't be moved aside either: {e.Message}");
        }
    }
}
