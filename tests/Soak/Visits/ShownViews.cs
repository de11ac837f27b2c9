using Engine;
using Ostrel.UIv2;
using Players;

namespace Soak.Visits;

/// <summary>Knows which views have shown, and which never did.</summary>
internal sealed class ShownViews
{
    private readonly HashSet<(Type View, string Name)> _shown = [];

    public int Count => _shown.Count;

    /// <summary>Looks at the screen from now on until the program ends.</summary>
    public void Follow(GameRun run)
    {
        var spotter = new SceneObject(nameof(ViewSpotter));
        spotter.KeepAcrossScenes();
        spotter.Add<ViewSpotter>().Seen = view => _shown.Add((view.GetType(), view.Name));
    }

    /// <summary>The templates of all views that never showed.</summary>
    public List<string> FindUnseen(Host host)
    {
        var views = host.Content.PathsOf(typeof(SceneObject))
            .Select(path => (Path: path, View: host.Content.Get<SceneObject>(path)?.Get<UIBase>()?.GetType()))
            .Where(static one => one.View is not null).ToList();
        return [.. views.Where(one => !HasShown(one.View!, one.Path, views.Count(other => other.View == one.View) > 1)).Select(static one => one.Path)];
    }

    // Only views of one class need to be told apart by the names that their templates give them.
    private bool HasShown(Type view, string path, bool isOneOfSeveral) =>
        _shown.Any(shown => shown.View == view && (!isOneOfSeveral || shown.Name == Path.GetFileName(path)));

    private sealed class ViewSpotter : Component
    {
        private const int Interval = 10; // frames

        public Action<UIBase> Seen { get; set; } = static _ => { };

        protected override void LateUpdate()
        {
            if (Host.Clock.Frame % Interval != 0) return;
            foreach (var view in Host.Canvases.FindActive<UIBase>()) Seen(view);
        }
    }
}
