using Engine.Content;

namespace Engine;

/// <summary>A thing in the scene: a name, a place in the tree and the components that make it what it is.</summary>
public sealed class SceneObject : SceneItem
{
    private readonly List<Component> _components = [];

    /// <param name="name">How it is found by path.</param>
    /// <param name="parent">None puts it at the top level of the scene.</param>
    /// <param name="active">An object created inactive wakes when it is first activated.</param>
    /// <param name="place">The kind of transform; a plain one when none is given.</param>
    public SceneObject(string name = "", Transform? parent = null, bool active = true, Transform? place = null)
        : this(name, place, active, parent?.Host ?? Host.Current)
    {
        Transform.Attach(parent);
        RefreshActive();
    }

    private SceneObject(string name, Transform? place, bool active, Host host)
    {
        Host = host;
        Name = name;
        ActiveSelf = active;
        Transform = place ?? new Transform();
        _components.Add(Transform);
        Transform.Join(this);
    }

    public Host Host { get; }

    public string Name { get; set; }

    /// <summary>0 to 31: decides which cameras see the object and what it touches.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    public bool ActiveSelf { get; private set; }

    public bool ActiveInHierarchy { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The name of the template of which it is the root, without its folder; none for all other objects.</summary>
    public string? Template => Plan?.Template;

    /// <summary>What a template says of this object, when it was made from one.</summary>
    internal TemplateNode? Plan { get; set; }

    internal bool SurvivesScenes { get; private set; }

    /// <summary>True for a pattern that lies outside the scene until it is given a place there.</summary>
    internal bool IsPrototype { get; set; }

    /// <summary>The routines that run on this object's components.</summary>
    internal List<Routine>? Routines { get; set; }

    /// <summary>An object outside the scene: nothing in it wakes, it only serves to be copied.</summary>
    public static SceneObject Prototype(string name, Transform? place = null) =>
        new(name, place, active: true, Host.Current) { IsPrototype = true };

    public void SetActive(bool active)
    {
        if (IsDestroyed || ActiveSelf == active) return;
        ActiveSelf = active;
        RefreshActive();
    }

    /// <summary>Lets <see cref="Host.ClearScene"/> spare the object, which must stand at the top level.</summary>
    public void KeepAcrossScenes() => SurvivesScenes = true;

    public T Add<T>()
        where T : Component, new()
    {
        var component = new T();
        Join(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Join(component);
        return component;
    }

    /// <summary>The first component of a class or interface on this object itself.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T found) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in _components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    public void GetAll<T>(List<T> found)
        where T : class
    {
        foreach (var component in _components)
            if (component is T one) found.Add(one);
    }

    /// <summary>The first one on this object or below it, inactive objects included.</summary>
    public T? GetInChildren<T>()
        where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in Transform.ChildList)
            if (child.SceneObject.GetInChildren<T>() is { } found) return found;
        return null;
    }

    public void GetAllInChildren<T>(List<T> found)
        where T : class
    {
        GetAll(found);
        foreach (var child in Transform.ChildList) child.SceneObject.GetAllInChildren(found);
    }

    /// <summary>Leaves out what is switched off, and all below it.</summary>
    public void GetAllInActiveChildren<T>(List<T> found)
        where T : class
    {
        if (!ActiveSelf) return;
        GetAll(found);
        foreach (var child in Transform.ChildList) child.SceneObject.GetAllInActiveChildren(found);
    }

    public List<T> GetAllInChildren<T>()
        where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found);
        return found;
    }

    public T? GetInParents<T>()
        where T : class
    {
        for (var t = Transform; t is not null; t = t.Parent)
            if (t.SceneObject.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// A new object like this one, at the top level of the scene. One that a template made is made from it again;
    /// one that code put together gives its copy the settings that it has now.
    /// </summary>
    public SceneObject Copy()
    {
        var copy = new TemplateCopy(Plan ?? LivingPlan.Of(this), this).Root;
        copy.Transform.SetParent(null, keepWorldPlace: false);
        return copy;
    }

    /// <summary>Takes the object and all below it out of the scene at once. The calling code runs on.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        using var all = Host.Borrow();
        Transform.Detach();
        MarkDestroyed(all.Items);
        foreach (var component in all.Items) component.Leave();
        foreach (var component in all.Items) component.End();
        Host.Forget(Transform);
    }

    internal void RefreshActive()
    {
        bool active = ActiveSelf && !IsPrototype && (Transform.Parent?.SceneObject.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy || IsDestroyed) return;
        using var changed = Host.Borrow();
        Spread(active, changed.Items);
        if (active)
        {
            foreach (var component in changed.Items) component.Wake();
            foreach (var component in changed.Items) component.RefreshEnabled();
        }
        else
        {
            foreach (var component in changed.Items) component.RefreshEnabled();
        }
    }

    internal void Remove(Component component) => _components.Remove(component);

    private void Join(Component component)
    {
        _components.Add(component);
        component.Join(this);
        if (!ActiveInHierarchy) return;
        component.Wake();
        component.RefreshEnabled();
    }

    // First every object knows its new state, then the components hear of it, parents before children.
    private void Spread(bool active, List<Component> changed)
    {
        ActiveInHierarchy = active;
        if (!active) Host.Routines.StopAll(this);
        changed.AddRange(_components);
        foreach (var child in Transform.ChildList)
            if (child.SceneObject.ActiveSelf) child.SceneObject.Spread(active, changed);
    }

    private void MarkDestroyed(List<Component> all)
    {
        IsDestroyed = true;
        ActiveInHierarchy = false;
        Host.Routines.StopAll(this);
        foreach (var component in _components)
        {
            component.IsDestroyed = true;
            all.Add(component);
        }

        foreach (var child in Transform.ChildList) child.SceneObject.MarkDestroyed(all);
    }
}
