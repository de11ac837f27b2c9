using System.Text.Json;

namespace Engine.Storage;

/// <summary>
/// What changes together is written together. All of it stands in one file first, the journal, and then goes to its places. Should
/// the program end in between, the next start finishes that: of what was written together there is everything or nothing.
/// </summary>
public sealed partial class DataFolder
{
    public const string JournalName = "unfinished-save.json";

    private const double PauseBetweenTries = 0.1; // seconds

    // Contents by their names, none for what is deleted. What can't be written stays here until it can.
    private readonly Dictionary<string, byte[]?> _waiting = [];
    private int _scopes;
    private int _thread;
    private bool _isNew; // something waits that the disk wasn't asked for
    private bool _hasJournal;
    private bool _isJournalExact; // it holds what waits, and nothing else
    private double _nextTry;

    /// <summary>
    /// Until the matching <see cref="EndTogether"/> whatever this thread writes and deletes waits, and reads see it already. The
    /// engine does this around each frame, so what a game changes in one frame needs nothing more.
    /// </summary>
    public void BeginTogether()
    {
        if (_scopes++ == 0) _thread = Environment.CurrentManagedThreadId;
    }

    /// <summary>Writes what was changed since the outermost <see cref="BeginTogether"/>, and tries again what found no place.</summary>
    public void EndTogether()
    {
        if (--_scopes == 0 && (_isNew || (_waiting.Count > 0 && _clock.SecondsSinceStart >= _nextTry))) WriteWaiting();
    }

    private bool MustWait(string name) =>
        (_scopes > 0 && _thread == Environment.CurrentManagedThreadId) || IsWaiting(name, out _);

    private bool IsWaiting(string name, out byte[]? content)
    {
        lock (_lock) return _waiting.TryGetValue(name, out content);
    }

    private bool Wait(string name, byte[]? content)
    {
        try
        {
            lock (_lock) _waiting[Checked(name)] = content;
        }
        catch (ArgumentException e)
        {
            Complain(name, e);
            return false;
        }

        _isNew = true;
        _isJournalExact = false;
        if (_scopes == 0) WriteWaiting();
        return _scopes > 0 || !IsWaiting(name, out _);
    }

    // Without patience where a frame waits for it.
    private void WriteWaiting(Patience? patience = null)
    {
        _isNew = false;
        _nextTry = _clock.SecondsSinceStart + PauseBetweenTries;
        KeyValuePair<string, byte[]?>[] changes;
        bool needsJournal;
        lock (_lock)
        {
            changes = [.. _waiting];
            // A single file is safe by itself, unless it found no place before or an older version could come back out of a journal.
            needsJournal = changes.Length > 1 || _hasJournal || _unsaved.Count > 0;
        }

        if (changes.Length == 0 || IsClosed || (needsJournal && !_isJournalExact && !WriteJournal(patience))) return;
        foreach (var (name, content) in changes)
        {
            if (!(content is null ? Remove(name) : Put(name, content, patience))) continue;
            lock (_lock) _waiting.Remove(name);
            _isJournalExact = false;
        }

        if (_hasJournal && _waiting.Count == 0) _hasJournal = !Remove(JournalName);
    }

    private bool WriteJournal(Patience? patience)
    {
        byte[] journal;
        lock (_lock) journal = JsonSerializer.SerializeToUtf8Bytes(_waiting);
        _isJournalExact = Put(JournalName, journal, patience);
        _hasJournal |= _isJournalExact;
        return _isJournalExact;
    }

    // Before anything is read.
    private void FinishJournal()
    {
        if (!File.Exists(PathOf(JournalName))) return;
        bool isRead = TryUse(PathOf(JournalName), journal =>
        {
            var changes = JsonSerializer.Deserialize<Dictionary<string, byte[]?>>(journal) ?? [];
            // All of it or nothing.
            foreach (string name in changes.Keys) Checked(name);
            foreach (var (name, content) in changes)
                if (!IsInPlace(name, content)) _waiting[name] = content;
            return true;
        });
        // One that can be neither used nor moved aside must not come over newer saves with a later start: the next one replaces it.
        _hasJournal = File.Exists(PathOf(JournalName));
        if (_waiting.Count > 0) WriteWaiting(_patience);
        else if (isRead) _hasJournal = !Remove(JournalName);
    }

    // Written once more it would take the place of the version before.
    private bool IsInPlace(string name, byte[]? content) =>
        content is not null && _known.TryGetValue(PathOf(name), out byte[]? known) && known.AsSpan().SequenceEqual(content);
}
