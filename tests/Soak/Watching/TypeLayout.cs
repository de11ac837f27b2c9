using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Players;

namespace Soak.Watching;

/// <summary>Where the objects of a type lead to, and what they take.</summary>
internal sealed class TypeLayout
{
    private const int HeaderBytes = 16;
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, TypeLayout> Known = new();

    private static readonly MethodInfo Measure = typeof(Unsafe).GetMethod(nameof(Unsafe.SizeOf))!;

    // All parts of the game are built against the engine, and nothing else is.
    private static readonly string EngineName = typeof(Host).Assembly.GetName().Name!;

    private TypeLayout(Type type)
    {
        IsOurs = !type.IsArray && IsOfGame(type.Assembly);
        if (IsOnlooker(type.Assembly)) return;
        if (type == typeof(string)) ElementBytes = sizeof(char);
        if (type.GetElementType() is { } element)
        {
            ElementBytes = SizeOf(element);
            LeadsOn = CanLead(element);
        }
        else if (IsOurs || IsContainer(type))
        {
            var fields = FindFields(type).ToList();
            Bytes += fields.Sum(static field => SizeOf(field.FieldType));
            Fields = [.. fields.Where(static field => CanLead(field.FieldType))];
            LeadsOn = Fields.Count > 0;
        }
    }

    /// <summary>Whether it is a thing of the game or its engine, and no list or other tool of the runtime.</summary>
    public bool IsOurs { get; }

    /// <summary>Whether other things can be reached through it.</summary>
    public bool LeadsOn { get; }

    /// <summary>Through which they can be reached, but for an array.</summary>
    public IReadOnlyList<FieldInfo> Fields { get; } = [];

    public int Bytes { get; } = HeaderBytes;

    /// <summary>Of each place in an array and each letter of a text.</summary>
    public int ElementBytes { get; }

    public static TypeLayout Of(Type type) => Known.GetOrAdd(type, static type => new TypeLayout(type));

    private static bool IsOfGame(Assembly assembly) =>
        assembly.GetName().Name == EngineName || assembly.GetReferencedAssemblies().Any(static name => name.Name == EngineName);

    // What only looks at the game mustn't count as a part of it.
    private static bool IsOnlooker(Assembly assembly) => assembly == typeof(Census).Assembly || assembly == typeof(GameRun).Assembly;

    // What threads, reflection and native libraries keep isn't the game's.
    private static bool IsContainer(Type type) =>
        type.IsValueType
        || (type.IsGenericType && type.Namespace is "System" or "System.Collections.Generic" or "System.Collections.Concurrent");

    private static bool CanLead(Type type)
    {
        if (type.IsPointer || type.IsByRefLike || type.IsPrimitive || type.IsEnum) return false;
        return !type.IsValueType || FindFields(type).Any(static field => CanLead(field.FieldType));
    }

    private static IEnumerable<FieldInfo> FindFields(Type type)
    {
        for (var level = type; level is not null; level = level.BaseType)
            foreach (var field in level.GetFields(Own)) yield return field;
    }

    private static int SizeOf(Type type) =>
        type.IsValueType ? (int)Measure.MakeGenericMethod(type).Invoke(null, null)! : IntPtr.Size;
}
