/*
 * Checks in which order components hear of creation, enabling, start, disabling and destruction,
 * how objects are found, and how a host is covered, clears its scene and quits. Diary components
 * write each call with their object's name into _told, and the tests compare that list. Add makes
 * an object inactive, hands its Diary the shared list and only then activates it, since OnCreated
 * is held back until the first activation.
 */
namespace Engine.Tests.Scene;

public sealed class LifecycleTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_object_lives_through_its_stages_in_order()
    {
        var diary = Add("a", null);
        Assert.Equal(["a created", "a enabled"], _told);
        _host.Step(0.1);
        diary.SceneObject.SetActive(false);
        diary.SceneObject.SetActive(true);
        _host.Step(0.1);
        diary.SceneObject.Destroy();
        // Being enabled a second time brings no second start, and destroying an active object
        // disables it first.
        Assert.Equal(
            ["a created", "a enabled", "a started", "a disabled", "a enabled", "a disabled", "a destroyed"],
            _told);
    }

    [Fact]
    public void What_is_created_inactive_wakes_when_first_activated()
    {
        var parent = new SceneObject("parent", active: false);
        // Add switches the child on, but with its parent off it isn't active in the scene and
        // hears nothing yet.
        Add("child", parent.Transform);
        _host.Step(0.1);
        Assert.Empty(_told);
        parent.SetActive(true);
        Assert.Equal(["child created", "child enabled"], _told);
    }

    [Fact]
    public void A_tree_is_created_whole_before_anything_in_it_is_enabled()
    {
        var parent = new SceneObject("parent", active: false);
        parent.Add<Diary>().Told = _told;
        Add("child", parent.Transform);
        parent.SetActive(true);
        Assert.Equal(["parent created", "child created", "parent enabled", "child enabled"], _told);
    }

    [Fact]
    public void Who_switches_itself_off_while_waking_stays_off()
    {
        var parent = new SceneObject("parent", active: false);
        parent.Add<SwitchesOff>();
        Add("child", parent.Transform);
        parent.SetActive(true);
        Assert.False(parent.ActiveSelf);
        // The child was created along with the tree, but the parent was off before the child's
        // turn to be enabled came, so it hears of neither enabling nor disabling.
        Assert.Equal(["child created"], _told);
    }

    [Fact]
    public void Destroying_takes_the_whole_tree_out_at_once()
    {
        var parent = new SceneObject("parent");
        var child = Add("child", parent.Transform);
        child.Transform.LocalPosition = new(1, 2, 3);
        parent.Destroy();
        // Both are gone, and out of the host's lists, as soon as the call returns, without waiting
        // for a step.
        Assert.True(child.IsGone());
        Assert.True(parent.IsGone());
        Assert.Empty(_host.Roots);
        Assert.Empty(_host.FindAll<Diary>());
        // The code that called it may still look at what it holds.
        Assert.Equal(new(1, 2, 3), child.Transform.Position);
        // From the next frame on, whoever holds one of them holds no other.
        _host.Step(1);
        Assert.Empty(parent.Transform.Children);
    }

    [Fact]
    public void Components_are_found_by_class_or_interface_also_on_inactive_objects()
    {
        var parent = new SceneObject("parent");
        var hidden = new SceneObject("hidden", parent.Transform, active: false);
        var diary = new SceneObject("diary", hidden.Transform).Add<Diary>();
        Assert.Same(diary, parent.GetInChildren<IDiary>());
        // The search upwards begins at the diary's own object: its Transform is found first, whose
        // parent is hidden and whose grandparent is parent.
        Assert.Same(parent.Transform, diary.GetInParents<Transform>()!.Parent!.Parent);
        Assert.Equal([diary], _host.FindAll<Diary>());
        Assert.Same(diary.Transform, parent.Transform.Find("hidden/diary"));
        Assert.Null(parent.Transform.Find("hidden/other"));
    }

    [Fact]
    public void Only_what_was_told_to_survive_is_there_in_the_next_scene()
    {
        new SceneObject("root").KeepAcrossScenes();
        _ = new SceneObject("screen");
        _host.ClearScene();
        // Read without a step in between, so clearing the scene has to take effect at once.
        Assert.Equal(["root"], _host.Roots.Select(t => t.Name));
    }

    [Fact]
    public void Under_a_cover_the_game_stands_still_and_hears_of_it_as_of_a_pause()
    {
        _host.PauseChanged += paused => _told.Add(paused ? "pause" : "resume");
        _host.FocusChanged += focus => _told.Add(focus ? "focus" : "no focus");
        Host? cover = null;
        _host.CoverWith(host => cover = host);
        Assert.Same(_host, Host.Current);
        Assert.Same(cover, _host.Front);
        // Running the game for a second runs the cover instead: 60 frames for the cover, none for
        // the game.
        _host.Run(1);
        Assert.Equal(0, _host.Clock.Frame);
        Assert.Equal(60, cover!.Clock.Frame);
        cover.Quit();
        _host.Run(1);
        Assert.Same(_host, _host.Front);
        Assert.Equal(60, _host.Clock.Frame);
        Assert.Equal(["no focus", "pause", "resume", "focus"], _told);
    }

    [Fact]
    public void Quitting_is_a_pause_first()
    {
        _host.PauseChanged += paused => _told.Add(paused ? "pause" : "resume");
        _host.Quitting += () => _told.Add("quit");
        _host.Quit();
        // Quitting again must tell neither the pause nor the quit a second time.
        _host.Quit();
        Assert.Equal(["pause", "quit"], _told);
    }

    private Diary Add(string name, Transform? parent)
    {
        var sceneObject = new SceneObject(name, parent, active: false);
        var diary = sceneObject.Add<Diary>();
        // Set while the object is still inactive; otherwise "created" would go to the Diary's own
        // list and be missing from _told.
        diary.Told = _told;
        sceneObject.SetActive(true);
        return diary;
    }

    private interface IDiary;

    private sealed class Diary : Component, IDiary
    {
        public List<string> Told { get; set; } = [];

        protected override void OnCreated() => Told.Add($"{Name} created");

        protected override void OnEnabled() => Told.Add($"{Name} enabled");

        protected override void Start() => Told.Add($"{Name} started");

        protected override void OnDisabled() => Told.Add($"{Name} disabled");

        protected override void OnDestroyed() => Told.Add($"{Name} destroyed");
    }

    /// <summary>
    /// Deactivates its own object from within OnEnabled, while the tree around it is still being
    /// woken.
    /// </summary>
    private sealed class SwitchesOff : Component
    {
        protected override void OnEnabled() => SceneObject.SetActive(false);
    }
}
