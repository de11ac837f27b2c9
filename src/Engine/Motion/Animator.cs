namespace Engine.Motion;

/// <summary>
/// Plays the clips of a file on its object, one at a time, each a state. It begins with the first one whenever its object is
/// activated, and knows nothing from before. What a clip moved goes back to its place when the next one begins.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<Clip, ClipPose> _poses = [];
    private readonly Dictionary<string, int> _parameters = [];
    private readonly HashSet<string> _triggers = [];
    private ClipFile? _clips;
    private ClipPose? _pose;
    private double _time;
    private bool _isFresh;
    private bool _mayLeave;

    public ClipFile? Clips
    {
        get => _clips;
        set
        {
            _clips = value;
            Rebind();
        }
    }

    /// <summary>The clip that plays or was played last.</summary>
    public Clip? Clip { get; private set; }

    /// <summary>The name of that clip, empty for none.</summary>
    public string State => Clip?.Name ?? "";

    /// <summary>1 is the usual speed.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 at the clip's start and 1 at its end; a looping one counts its rounds on.</summary>
    public float NormalizedTime => Clip is { Length: > 0 } clip ? (float)(_time / clip.Length) : 1;

    internal bool IsListed { get; set; }

    internal bool IsBusy => IsActiveAndEnabled && (_isFresh || _mayLeave || Clip is { IsLooping: true } || NormalizedTime < 1);

    /// <summary>Plays a state from its start, also when it plays already. Does nothing while the object is inactive.</summary>
    public void Play(string state)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        if (_clips?.Find(state) is { } clip) Play(clip);
        else Host.Log.Warning($"{Name} has no state '{state}'{(_clips is null ? "" : $" in {_clips.Name}")}");
    }

    /// <summary>Like <see cref="SetBool"/> with true, but only until a way between two states has been taken for it.</summary>
    public void SetTrigger(string name)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        _triggers.Add(name);
        SetInt(name, 1);
    }

    public void SetBool(string name, bool value) => SetInt(name, value ? 1 : 0);

    public void SetInt(string name, int value)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        if (_clips is not null && !_clips.Parameters.Contains(name)) Host.Log.Warning($"{_clips.Name} doesn't ask for '{name}'");
        _parameters[name] = value;
        _mayLeave = true;
        Host.Animators.Join(this);
    }

    public int GetInt(string name) => _parameters.GetValueOrDefault(name);

    /// <summary>Puts everything back as it stood, finds all children anew and begins with the first state.</summary>
    public void Rebind()
    {
        Forget();
        _poses.Clear();
        if (IsActiveAndEnabled) BeginFirst();
    }

    internal void Advance(float seconds)
    {
        if (Clip is null) return;
        double from = _isFresh ? -1 : _time;
        if (_isFresh) Begin();
        else _time = Math.Max(_time + seconds * Speed, 0);
        bool isOver = !Clip.IsLooping && _time >= Clip.Length;
        if (isOver) _time = Clip.Length;
        _pose!.Show((float)(Clip.IsLooping ? _time % Clip.Length : _time));
        if (TellEvents(Clip, from, _time) && (isOver || _mayLeave)) Leave(isOver);
    }

    protected override void OnEnabled()
    {
        if (Clip is null) BeginFirst();
        else Host.Animators.Join(this);
    }

    protected override void OnDisabled()
    {
        // Switching off only the component keeps its pose.
        if (!SceneObject.ActiveInHierarchy) Forget();
    }

    private void BeginFirst()
    {
        if (_clips is not null) Play(_clips.Clips[0]);
    }

    private void Play(Clip clip)
    {
        Clip = clip;
        _time = 0;
        _isFresh = true;
        _mayLeave = true;
        Host.Animators.Join(this);
    }

    private void Forget()
    {
        if (!IsDestroyed) _pose?.Undo();
        _pose = null;
        Clip = null;
        _time = 0;
        _parameters.Clear();
        _triggers.Clear();
    }

    private void Begin()
    {
        _isFresh = false;
        _pose?.Undo();
        if (!_poses.TryGetValue(Clip!, out _pose)) _poses[Clip!] = _pose = new ClipPose(Clip!, Transform);
        _pose.Begin();
    }

    // False when a listener has changed the state or the object is gone: then nothing more is told of this clip.
    private bool TellEvents(Clip clip, double from, double to)
    {
        double round = clip.IsLooping ? Math.Floor(Math.Max(from, 0) / clip.Length) * clip.Length : 0;
        do
        {
            foreach (var told in clip.EventList)
            {
                double time = round + told.Time;
                if (time <= from || time > to) continue;
                Get<IClipListener>()?.OnClipEvent(told.Number);
                if (Clip != clip || _isFresh || !IsActiveAndEnabled) return false;
            }

            round += clip.Length;
        }
        while (clip.IsLooping && round <= to);

        return true;
    }

    private void Leave(bool isOver)
    {
        _mayLeave = false;
        if (!TryLeave(Clip!.Exits, isOver)) TryLeave(_clips!.Exits, isOver);
    }

    private bool TryLeave(ClipExit[] exits, bool isOver)
    {
        foreach (var exit in exits)
        {
            bool isTrigger = exit.Parameter is { } name && _triggers.Contains(name);
            // A switch that stays on doesn't begin its state anew every time.
            if (exit.Target == State && exit.Parameter is not null && !isTrigger) continue;
            if (exit.Parameter is null ? !isOver : !exit.IsOpen(GetInt(exit.Parameter))) continue;
            if (isTrigger && _triggers.Remove(exit.Parameter!)) _parameters.Remove(exit.Parameter!);
            Play(_clips!.Find(exit.Target)!);
            return true;
        }

        return false;
    }
}
