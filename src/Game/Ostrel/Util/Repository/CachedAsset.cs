using Engine;

namespace Ostrel.Util;

/// <summary>Loaded assets of one folder by their short path, kept until they are removed.</summary>
public sealed class CachedAsset<T>(string pathBase = "")
    where T : class
{
    // A template stays in memory as long as objects may be made from it.
    private static readonly bool IsUnloadable = typeof(T) != typeof(SceneObject) && !typeof(T).IsAssignableTo(typeof(Component));

    private readonly Dictionary<string, T> _assets = [];

    public string PathBase { get; } = pathBase;

    public bool IsCached(string path) => _assets.ContainsKey(path);

    public T? Get(string? path)
    {
        if (string.IsNullOrEmpty(path))
        {
            Host.Current.Log.Error($"Get : {path}가 Empty 입니다.");
            return null;
        }

        if (_assets.TryGetValue(path, out var cached)) return cached;
        string loadPath = PathBase.Length == 0 ? path : Path.Join(PathBase, path);
        var loaded = Host.Current.Content.Get<T>(loadPath);
        if (loaded is null) Host.Current.Log.Error($"Get : {loadPath}는 존재하지 않는 Asset 입니다.");
        else _assets.Add(path, loaded);
        return loaded;
    }

    /// <summary>Loads ahead of the first use.</summary>
    public void Caching(string? path) => Get(path);

    public void Caching(IEnumerable<string>? paths)
    {
        if (paths is null)
        {
            Host.Current.Log.Error("Caching : paths가 null 입니다.");
            return;
        }

        foreach (string path in paths) Get(path);
    }

    /// <summary>Says whether there was such an asset.</summary>
    public bool Remove(string? path)
    {
        if (string.IsNullOrEmpty(path))
        {
            Host.Current.Log.Warning("Remove : path가 Empty 입니다.");
            return false;
        }

        if (!_assets.Remove(path, out var asset)) return false;
        if (IsUnloadable) Host.Current.Content.Unload(asset);
        return true;
    }

    public void Clear()
    {
        if (IsUnloadable)
            foreach (var asset in _assets.Values) Host.Current.Content.Unload(asset);
        _assets.Clear();
        Host.Current.Content.UnloadUnused();
    }
}
