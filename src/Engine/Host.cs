using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Engine.Contacts;
using Engine.Content;
using Engine.Device;
using Engine.Drawing;
using Engine.Models;
using Engine.Motion;
using Engine.Overlay;
using Engine.Particles;
using Engine.Sound;
using Engine.Storage;
using Engine.UI;
using Engine.Lettering;

namespace Engine;

/// <summary>
/// The running engine: one scene, its clocks and everything that lives for a whole run.
/// A window steps it 60 times a second, a test as often as it likes. All of it belongs to one thread.
/// </summary>
public sealed partial class Host : IDisposable
{
    private static readonly DateTime UsualStart = new(2026, 1, 5, 10, 0, 0, DateTimeKind.Utc);

    [ThreadStatic]
    private static Host? _current;

    private readonly HostOptions _options;
    private readonly Host? _before;
    private readonly bool _isCover;
    private readonly SoundShelf _clips;
    private readonly Dictionary<Type, object> _lasting = [];
    private readonly ConcurrentQueue<Action> _posted = new();
    private readonly Stack<ComponentBuffer> _buffers = new();
    private readonly List<Transform> _removed = [];
    private readonly ConditionalWeakTable<Component, string> _told = [];
    private Preferences? _preferences;
    private Host? _cover;

    /// <summary>Starts a host and makes it the current one of this thread.</summary>
    public Host(HostOptions? options = null)
        : this(options, covered: null)
    {
    }

    // What content alone decides is made once for both: pictures, letters, models and sounds.
    private Host(HostOptions? options, Host? covered)
    {
        _isCover = covered is not null;
        _options = options ?? new HostOptions();
        Clock = new Clock(_options.DeviceClock ?? new SteppedDeviceClock(UsualStart));
        // The only thing here that can refuse to begin.
        Files = new DataFolder(_options.DataFolder, Log, Clock.Device, Post);
        _before = _current;
        _current = this;
        Chance = new Chance(_options.Seed);
        Scenery = new Scenery(this);
        Canvases = new Canvases(this);
        Routines = new RoutineRunner(this);
        Frames = new FrameLists(this);
        Content = new ContentStore(this, _options.ContentFolder);
        Models = covered?.Models ?? new ModelLibrary(Content, Log);
        Content.RegisterShelf("Models", ".model", Models.FindDyed, Models.NamesIn);
        Content.Register(".clip", static file => ClipFile.Parse(file.ShortName, file.ReadText()));
        Content.Register(".particles", static file => ParticleRecipe.Parse(file.ShortName, file.ReadText()));
        DrawList = covered?.DrawList ?? new DrawList();
        Pictures = covered?.Pictures ?? new PictureLibrary(DrawList.Prints);
        Texts = new TextLibrary(() => Content.Theme, Log, covered?.Texts);
        Texts.Changed += Canvases.MarkChanged;
        _clips = covered?._clips ?? new SoundShelf(Content, Log);
        Content.RegisterShelf("Sounds", ".sound", _clips.Find, _clips.NamesIn);
        Content.Register(".svg", static file => file.Read(Picture.Parse));
        Content.RegisterMade("Models/", path => Models.PictureOf(path["Models/".Length..]));
        var names = new PictureNames(Content, Log);
        Content.RegisterMade(PictureNames.Folder, names.Find, () => names.All);
        Pointer = new Pointer(this);
        Contacts = new ContactWorld(this);
        Device = new DeviceInfo(this, _options.Machine ?? new PlainMachine());
        SlowWork = new SlowWork(Log);
        Grounds = covered?.Grounds ?? new GroundPictures(SlowWork);
        Animators = new Animators(this);
        Tweens = new Tweens(this);
    }

    /// <summary>The app goes to the background (true) or comes back (false).</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>The window gets (true) or loses (false) the keyboard.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The program ends; the last moment to save.</summary>
    public event Action? Quitting;

    public static Host Current => _current ?? throw new InvalidOperationException("No host runs on this thread");

    public Log Log { get; } = new();

    public Clock Clock { get; }

    public Chance Chance { get; }

    public RoutineRunner Routines { get; }

    public ContactWorld Contacts { get; }

    public Tweens Tweens { get; }

    /// <summary>The player's computer.</summary>
    public DeviceInfo Device { get; }

    /// <summary>The game's own files.</summary>
    public DataFolder Files { get; }

    /// <summary>What may take its time. Closing the game finishes it.</summary>
    public SlowWork SlowWork { get; }

    public Preferences Preferences => _preferences ??= new Preferences(Files);

    /// <summary>All that can be seen in the world.</summary>
    public Scenery Scenery { get; }

    /// <summary>What the last frame shows, for a window to draw.</summary>
    public DrawList DrawList { get; }

    /// <summary>Templates, tables, pictures and all else that is loaded by path.</summary>
    public ContentStore Content { get; }

    /// <summary>The meshes that recipes make.</summary>
    public ModelLibrary Models { get; }

    /// <summary>All that sounds.</summary>
    public SoundMixer Sounds { get; } = new();

    /// <summary>Keeps pictures drawn as large as they show.</summary>
    public PictureLibrary Pictures { get; }

    /// <summary>All that lies flat on the screen.</summary>
    public Canvases Canvases { get; }

    /// <summary>The mouse or finger, and the keyboard.</summary>
    public Pointer Pointer { get; }

    /// <summary>Sets texts in every script.</summary>
    public TextLibrary Texts { get; }

    /// <summary>The objects at the top level of the scene.</summary>
    public IReadOnlyList<Transform> Roots => RootList;

    public bool IsPaused { get; private set; }

    public bool HasQuit { get; private set; }

    /// <summary>The run is ending: what waits for a moment to come must happen now.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Who is on the screen: this host, or the one that covers it.</summary>
    public Host Front => _cover?.Front ?? this;

    /// <summary>Whether anybody looks: else nothing needs to be made that only shows.</summary>
    internal bool IsDrawn => _options.IsDrawn;

    internal GroundPictures Grounds { get; }

    internal List<Transform> RootList { get; } = [];

    internal FrameLists Frames { get; }

    internal Animators Animators { get; }

    /// <summary>The one <typeparamref name="T"/> of this run, made when first asked for.</summary>
    public T Get<T>()
        where T : class, new()
    {
        if (_lasting.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = new T();
        // Its constructor may have asked for itself by a detour: the first one stays.
        return _lasting.TryAdd(typeof(T), made) ? made : (T)_lasting[typeof(T)];
    }

    /// <summary>Hands work of another thread to this one; it runs at the start of the next frame.</summary>
    public void Post(Action work) => _posted.Enqueue(work);

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    public void SetFocus(bool hasFocus)
    {
        using var _ = Enter();
        Tell(FocusChanged, hasFocus);
    }

    /// <summary>Ends the run: first a pause, so that nothing that pausing saves is lost.</summary>
    public void Quit()
    {
        if (HasQuit) return;
        using var _ = Enter();
        IsQuitting = true;
        if (_cover is not null)
        {
            _cover.Quit();
            // In a last frame the game takes what the cover brought.
            Step(FrameLength);
        }

        SetPaused(true);
        HasQuit = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Quitting)) Tell(listener);
    }

    /// <summary>
    /// Covers the game with a full screen of another program: this host stands still, as if in the background,
    /// until the other one quits. <paramref name="open"/> fills the cover, which has the game's content but neither its files nor
    /// anything else of it.
    /// </summary>
    public void CoverWith(Action<Host> open)
    {
        if (_cover is not null)
        {
            _cover.CoverWith(open);
            return;
        }

        var cover = new Host(
            _options with { DeviceClock = Clock.Device, Seed = Chance.Range(0, int.MaxValue), DataFolder = null }, covered: this);
        cover.Log.Written += Forward;
        _current = this;
        _cover = cover;
        Sounds.GoUnder(cover.Sounds);
        SetFocus(false);
        Tell(PauseChanged, true);
        using var _ = cover.Enter();
        open(cover);
        // The window may ask for a picture before the next frame.
        if (!cover.HasQuit) cover.Show();
    }

    /// <summary>From now on nothing of this run reaches the disk any more.</summary>
    public void StopSaving()
    {
        Files.Close();
        SlowWork.Finish();
    }

    /// <summary>
    /// A run that begins with what lies in the data folder now, and knows nothing of this one. It is the current run until it is
    /// disposed of. This one saves no more.
    /// </summary>
    public Host StartOver()
    {
        StopSaving();
        var next = new Host(_options with { DeviceClock = Clock.Device, DataFolder = Files.Path });
        next.Log.Written += Forward;
        return next;
    }

    /// <summary>Every live component of a class or interface, inactive objects included.</summary>
    public List<T> FindAll<T>()
        where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList) root.SceneObject.GetAllInChildren(found);
        return found;
    }

    /// <summary>Every component of a class or interface on objects that are active.</summary>
    public List<T> FindActive<T>()
        where T : class
    {
        var found = new List<T>();
        foreach (var root in RootList) root.SceneObject.GetAllInActiveChildren(found);
        return found;
    }

    /// <summary>Empties the scene except for what was told to survive.</summary>
    public void ClearScene()
    {
        using var _ = Enter();
        for (int i = RootList.Count - 1; i >= 0; i--)
            if (i < RootList.Count && !RootList[i].SceneObject.SurvivesScenes) RootList[i].SceneObject.Destroy();
    }

    public void Dispose()
    {
        _cover?.Dispose();
        foreach (var lasting in _lasting.Values) (lasting as IDisposable)?.Dispose();
        _lasting.Clear();
        _preferences?.Flush();
        SlowWork.Finish();
        Files.Dispose();
        if (!_isCover)
        {
            Pictures.Release();
            Texts.Release();
            Models.Release();
            Grounds.Release();
        }

        if (_current == this) _current = _before;
    }

    /// <summary>Logs a failure in game code. False lets it pass on to the caller.</summary>
    internal bool Survives(Exception failure, Component? where)
    {
        if (_options.FailuresStop) return false;
        Log.Error($"{where?.GetType().FullName ?? "Engine"} on {where?.Name ?? "no object"}: {failure}");
        return true;
    }

    /// <summary>The same for what runs again in each frame: a failure that stays is logged once.</summary>
    internal bool SurvivesEachFrame(Exception failure, Component where)
    {
        if (_told.TryGetValue(where, out string? told) && told == failure.Message) return true;
        if (!Survives(failure, where)) return false;
        _told.AddOrUpdate(where, failure.Message);
        return true;
    }

    internal ComponentBuffer Borrow() => _buffers.TryPop(out var buffer) ? buffer : new ComponentBuffer(_buffers);

    internal void Forget(Transform removed) => _removed.Add(removed);

    private void Forward(ELogKind kind, string text)
    {
        if (kind == ELogKind.Error) Log.Error(text);
        else if (kind == ELogKind.Warning) Log.Warning(text);
        else Log.Info(text);
    }

    private void SetPaused(bool paused)
    {
        if (IsPaused == paused || HasQuit) return;
        using var _ = Enter();
        IsPaused = paused;
        // What lies under a cover has been paused already.
        if (_cover is null) Tell(PauseChanged, paused);
        else _cover.SetPaused(paused);
    }

    private void Tell(Action<bool>? listeners, bool news)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Tell(() => listener(news));
    }

    // One that fails doesn't keep the others from saving.
    private void Tell(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception e) when (Survives(e, null))
        {
        }
    }

    // Whatever the game does until it is left again is saved together.
    private Entry Enter()
    {
        var entry = new Entry(this, _current);
        _current = this;
        Files.BeginTogether();
        return entry;
    }

    private readonly struct Entry(Host host, Host? before) : IDisposable
    {
        public void Dispose()
        {
            host._preferences?.EndFrame();
            host.Files.EndTogether();
            _current = before;
        }
    }
}
