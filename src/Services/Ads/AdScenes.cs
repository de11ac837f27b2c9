using Engine;

namespace Services.Ads;

/// <summary>
/// The little scenes, each a template in one folder. All of them have their turn before one comes again, and none comes twice running.
/// </summary>
internal sealed class AdScenes
{
    private const string Folder = "Ads/Scenes";

    private readonly List<string> _waiting = [];
    private string _last = "";

    /// <summary>The path of the next one, by the chance of the host that will show it.</summary>
    public string Next(Host cover)
    {
        if (_waiting.Count == 0) _waiting.AddRange(cover.Content.PathsOf(typeof(SceneObject), Folder));
        var open = _waiting.Count > 1 ? _waiting.FindAll(scene => scene != _last) : _waiting;
        _last = open[cover.Chance.Range(0, open.Count)];
        _waiting.Remove(_last);
        return _last;
    }
}
