using System.Collections;

namespace Engine;

/// <summary>
/// One ability of a scene object. Its life: created, enabled, started (once, before its first frame), then every frame,
/// disabled, destroyed. Override what is needed; what isn't overridden costs nothing.
/// </summary>
public abstract class Component : SceneItem
{
    private SceneObject? _sceneObject;
    private Transform? _transform;
    private bool _enabled = true;
    private bool _isAwake;

    public SceneObject SceneObject => _sceneObject ?? throw StandsNowhere();

    /// <summary>Asked for more often than anything else, so it isn't fetched from the object each time.</summary>
    public Transform Transform => _transform ?? throw StandsNowhere();

    public Host Host => SceneObject.Host;

    public string Name => SceneObject.Name;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (_isAwake) RefreshEnabled();
        }
    }

    /// <summary>True between being enabled and being disabled.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    /// <summary>False only while it is made and its first settings are given.</summary>
    internal bool HasObject => _sceneObject is not null;

    internal bool IsStarted { get; private set; }

    /// <summary>Where it stands in the host's lists, so that leaving them costs no search.</summary>
    internal int UpdateSlot { get; set; } = -1;

    internal int LateUpdateSlot { get; set; } = -1;

    public T? Get<T>()
        where T : class => SceneObject.Get<T>();

    public T? GetInChildren<T>()
        where T : class => SceneObject.GetInChildren<T>();

    public T? GetInParents<T>()
        where T : class => SceneObject.GetInParents<T>();

    /// <summary>Runs a routine at once up to its first wait. On an inactive object it only logs and gives none.</summary>
    public Routine? StartRoutine(IEnumerator routine) => Host.Routines.Start(this, routine);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopRoutine(IEnumerator routine) => Host.Routines.Stop(this, routine);

    /// <summary>Stops every routine that this component started.</summary>
    public void StopRoutines() => Host.Routines.StopAll(this);

    /// <summary>Removes this one component from its object, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        if (this is Transform) throw new InvalidOperationException("An object can't be without its place: destroy the object");
        IsDestroyed = true;
        StopRoutines();
        SceneObject.Remove(this);
        Leave();
        End();
    }

    internal void Join(SceneObject sceneObject) => (_sceneObject, _transform) = (sceneObject, sceneObject.Transform);

    internal void Wake()
    {
        if (_isAwake || IsDestroyed || !SceneObject.ActiveInHierarchy) return;
        _isAwake = true;
        try
        {
            OnCreated();
        }
        catch (Exception e) when (Host.Survives(e, this))
        {
        }
    }

    internal void RefreshEnabled()
    {
        bool on = _isAwake && _enabled && !IsDestroyed && SceneObject.ActiveInHierarchy;
        if (on == IsActiveAndEnabled) return;
        if (!on)
        {
            Leave();
            return;
        }

        IsActiveAndEnabled = true;
        Host.Frames.Add(this);
        try
        {
            OnEnabled();
        }
        catch (Exception e) when (Host.Survives(e, this))
        {
        }
    }

    internal void Leave()
    {
        if (!IsActiveAndEnabled) return;
        IsActiveAndEnabled = false;
        Host.Frames.Remove(this);
        try
        {
            OnDisabled();
        }
        catch (Exception e) when (Host.Survives(e, this))
        {
        }
    }

    internal void End()
    {
        if (!_isAwake) return;
        try
        {
            OnDestroyed();
        }
        catch (Exception e) when (Host.Survives(e, this))
        {
        }
    }

    internal void RunStart()
    {
        if (IsStarted) return;
        IsStarted = true;
        Start();
        if (Co_Start() is { } routine) StartRoutine(routine);
    }

    internal void RunUpdate() => Update();

    internal void RunLateUpdate() => LateUpdate();

    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Once, before the first frame.</summary>
    protected virtual void Start()
    {
    }

    /// <summary>Like <see cref="Start"/>, for a beginning that takes several frames.</summary>
    protected virtual IEnumerator? Co_Start() => null;

    /// <summary>Every frame, before the routines.</summary>
    protected virtual void Update()
    {
    }

    /// <summary>Every frame, after all routines and movements.</summary>
    protected virtual void LateUpdate()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    private InvalidOperationException StandsNowhere() => new($"{GetType().Name} stands on no object yet");
}
