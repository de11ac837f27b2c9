/*
 * Answers GetResource from the dictionary in the current host's pool for T and loads through
 * Content on a miss. Only successes are kept, so a path that failed is loaded and logged again on
 * the next call.
 */
using Engine;

namespace Ostrel.Util;

/// <summary>Keeps what was loaded of one type, by path.</summary>
public sealed class SimpleResourcePool<T>
    where T : class
{
    private readonly Dictionary<string, T> _loadedResourceSet = [];

    public static T? GetResource(string path) => Host.Current.Get<SimpleResourcePool<T>>().Find(path);

    private T? Find(string path)
    {
        if (_loadedResourceSet.TryGetValue(path, out var cached)) return cached;
        var loaded = Host.Current.Content.Get<T>(path);
        if (loaded is null)
            Host.Current.Log.Error($"[SimpleResourcePool<{typeof(T).Name}>.GetResource] 해당 경로의 리소스를 로드하지 못했습니다. path: {path}");
        else
            _loadedResourceSet.Add(path, loaded);
        return loaded;
    }
}
