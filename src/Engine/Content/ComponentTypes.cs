using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Content;

/// <summary>Finds the component class that an element of a template names.</summary>
internal static class ComponentTypes
{
    private static readonly Lock Gate = new();

    // What the program's code holds is the same for every host; assemblies only ever join.
    private static readonly HashSet<Assembly> Seen = [];
    private static readonly Dictionary<string, List<Type>> ByName = [];
    private static readonly Dictionary<string, Type> Found = [];
    private static readonly ConcurrentDictionary<Type, Type?> Places = new();

    /// <param name="name">The class name, with as much of its namespace in front as tells it from others.</param>
    /// <exception cref="FormatException">There is none, or more than one.</exception>
    public static Type Find(string name)
    {
        lock (Gate)
        {
            if (Found.TryGetValue(name, out var known)) return known;
            string shortName = name[(name.LastIndexOf('.') + 1)..];
            if (!ByName.ContainsKey(shortName)) LookAround();
            var found = ByName.TryGetValue(shortName, out var all) ? all.FindAll(type => Fits(type, name)) : [];
            return found switch
            {
                [var one] => Found[name] = one,
                [] => throw new FormatException($"there is no component {name}"),
                _ => throw new FormatException($"{name} may be {string.Join(" or ", found)}: write more of its name"),
            };
        }
    }

    /// <summary>The kind of place that an object with this component stands on, if it needs one of its own.</summary>
    public static Type? PlaceOf(Type component) =>
        Places.GetOrAdd(component, static type => type.GetCustomAttribute<OwnPlaceAttribute>()?.Place);

    private static bool Fits(Type type, string name) =>
        $".{type.FullName!.Replace('+', '.')}".EndsWith($".{name}", StringComparison.Ordinal);

    private static void LookAround()
    {
        string engine = typeof(Component).Assembly.GetName().Name!;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (!Seen.Add(assembly) || assembly.IsDynamic) continue;
            if (assembly.GetName().Name != engine && !assembly.GetReferencedAssemblies().Any(a => a.Name == engine)) continue;
            foreach (var type in assembly.GetTypes())
            {
                if (!type.IsSubclassOf(typeof(Component)) || type.IsAbstract || type.ContainsGenericParameters) continue;
                if (!ByName.TryGetValue(type.Name, out var all)) ByName[type.Name] = all = [];
                all.Add(type);
            }
        }
    }
}
