/*
 * Answers a type and a number with a template, using two tables: the path format of each type and
 * the templates already loaded. GetPrefab looks in the loaded ones first and only on a miss builds
 * a path and asks the content. So a type's format has to be registered through AddResourcePathes
 * before its first template is wanted.
 */
using System.Globalization;
using Engine;

namespace Ostrel.Util;

/// <summary>Loads templates by type and number: each type has a path with a place for the number.</summary>
public sealed class PrefabLoader
{
    private readonly Dictionary<Type, string> _resourcePathSet = [];
    private readonly Dictionary<Type, Dictionary<int, Component>> _resourceSetSet = [];

    public static PrefabLoader Instance => Host.Current.Get<PrefabLoader>();

    /// <param name="types">The component types.</param>
    /// <param name="pathFormats">One path for each, such as "Weapon/Weapon_{0}".</param>
    public void AddResourcePathes(IReadOnlyList<Type>? types, IReadOnlyList<string>? pathFormats)
    {
        // A null pathFormats has a null count, which equals no number, so this one test also
        // catches it. Nothing is registered then.
        if (types is not { Count: > 0 } || types.Count != pathFormats?.Count)
        {
            Host.Current.Log.Error("[PrefabLoader.AddResourcePathes] 매개변수가 정상적이지 않습니다.");
            return;
        }

        // A type given again gets the new format, but its templates already loaded are still
        // handed out until ClearAllPrefabs.
        for (int i = 0; i < types.Count; i++) _resourcePathSet[types[i]] = pathFormats[i];
    }

    public T? GetPrefab<T>(int id)
        where T : Component
    {
        if (!_resourceSetSet.TryGetValue(typeof(T), out var resources)) _resourceSetSet[typeof(T)] = resources = [];
        if (resources.TryGetValue(id, out var cached)) return (T)cached;
        if (!_resourcePathSet.TryGetValue(typeof(T), out string? format))
        {
            LogError($"pathFormat 이 지정되지 않은 리소스를 로드하려 합니다. type: {typeof(T).Name}");
            return null;
        }

        string path = string.Format(CultureInfo.InvariantCulture, format, id);
        var loaded = Host.Current.Content.Get<T>(path);
        // A failed load is not kept, so the next call for this number tries again.
        if (loaded is null) LogError($"프리팹 로드에 실패했습니다. type: {typeof(T).Name},  path: {path}");
        else resources.Add(id, loaded);
        return loaded;
    }

    public void ClearAllPrefabs<T>()
        where T : Component => _resourceSetSet.Remove(typeof(T));

    private static void LogError(string text) => Host.Current.Log.Error($"[PrefabLoader.GetPrefab] {text}");
}
