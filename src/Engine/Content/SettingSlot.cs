using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Content;

/// <summary>
/// A property that content may set: one with an <c>init</c> or a public <c>set</c> accessor.
/// An attribute names it with a small first letter, and "IsOn" as "on".
/// </summary>
internal abstract class SettingSlot(PropertyInfo property)
{
    // Facts about types are the same for every host of the program.
    private static readonly ConcurrentDictionary<Type, Dictionary<string, SettingSlot>> Known = new();

    public PropertyInfo Property => property;

    public string Name => AttributeOf(property);

    /// <summary>Set while the component is made and never after: a template has to give it.</summary>
    public bool IsOnlyForContent => IsInit(property.SetMethod!);

    public Type ValueType => property.PropertyType;

    public bool IsRenamed => property.IsDefined(typeof(WrittenAsAttribute));

    public static IReadOnlyDictionary<string, SettingSlot> Of(Type owner) => Known.GetOrAdd(owner, Collect);

    public abstract Setting With(object value);

    /// <summary>A value that differs from copy to copy, because it belongs to the copy itself.</summary>
    public abstract Setting With(Func<TemplateCopy, object?> find);

    private static Dictionary<string, SettingSlot> Collect(Type owner)
    {
        var slots = new Dictionary<string, SettingSlot>();
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = owner; type is not null && type != typeof(object); type = type.BaseType)
        {
            // Of two properties with one name, the one that asks for it has it.
            foreach (var property in type.GetProperties(own).OrderBy(p => !p.IsDefined(typeof(WrittenAsAttribute))))
            {
                if (property.SetMethod is not { } set || !(set.IsPublic || IsInit(set))) continue;
                if (property.GetIndexParameters().Length > 0) continue;
                string name = AttributeOf(property);
                if (slots.ContainsKey(name)) continue;
                var kind = typeof(TypedSettingSlot<,>).MakeGenericType(type, property.PropertyType);
                slots.Add(name, (SettingSlot)Activator.CreateInstance(kind, property)!);
            }
        }

        return slots;
    }

    private static string AttributeOf(PropertyInfo property)
    {
        if (property.GetCustomAttribute<WrittenAsAttribute>() is { } written) return written.Name;
        string name = property.Name;
        if (property.PropertyType == typeof(bool) && name.StartsWith("Is", StringComparison.Ordinal)) name = name[2..];
        return char.ToLowerInvariant(name[0]) + name[1..];
    }

    private static bool IsInit(MethodInfo set) =>
        set.ReturnParameter.GetRequiredCustomModifiers().Any(static type => type.Name == "IsExternalInit");
}
