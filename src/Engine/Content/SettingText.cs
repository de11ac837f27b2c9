/*
 * Converts attribute text into a boxed value of the type that a setting declares. Read tries the
 * kinds of type in a fixed order and passes the text on to helpers for numbers, enums, lists and
 * parsable types; a list calls Read again for each item. Colours and styles are looked up in the
 * theme, and content types in the store. Text that fits no form ends in a FormatException.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine.Content;

/// <summary>
/// Turns the text of an attribute into a value. Parts of one value stand apart by blanks ("0 1.5 0"),
/// the items of a list by commas. Throws a <see cref="FormatException"/> that says what was expected.
/// </summary>
internal sealed class SettingText(ContentStore content, Theme theme)
{
    /// <summary>
    /// Read closes this generic method over a type known only at run time. The lookup goes by name
    /// among private static methods, so a second overload of Parse would make it ambiguous.
    /// </summary>
    private static readonly MethodInfo ParseMethod =
        typeof(SettingText).GetMethod(nameof(Parse), BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>The type of one item, when a setting holds several.</summary>
    public static Type? ItemOf(Type type)
    {
        // Only arrays and exactly IReadOnlyList count as lists; a property declared as List gets
        // null here.
        if (type.IsArray) return type.GetElementType();
        bool isList = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>);
        return isList ? type.GetGenericArguments()[0] : null;
    }

    /// <summary>
    /// Empty items vanish: "a, ,b" gives two, and a blank text gives none.
    /// </summary>
    public static string[] Items(string text) =>
        text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public object Read(Type type, string text)
    {
        // An optional setting is read as its underlying type, so null never comes out of a text.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(float)) return Number(text);
        // Goes through float, so a double keeps only that precision.
        if (type == typeof(double)) return (double)Number(text);
        if (type == typeof(bool)) return text == "true" || (text == "false" ? false : throw Expected("true or false", text));
        if (type.IsEnum) return EnumValue(type, text);
        if (type == typeof(Vector2)) return Numbers(text, 2) is var v ? new Vector2(v[0], v[1]) : default;
        if (type == typeof(Vector3)) return Vector(text);
        if (type == typeof(Vector4)) return Numbers(text, 4) is var q ? new Vector4(q[0], q[1], q[2], q[3]) : default;
        if (type == typeof(Quaternion)) return Space.FromEuler(Vector(text));
        if (type == typeof(Color)) return theme.FindColor(text) ?? throw Expected("a colour of the theme or #RRGGBB", text);
        if (type.IsAssignableTo(typeof(IThemeStyle)))
            return theme.Find(type, text) ?? throw Expected($"a {type.Name} of the theme", text);
        if (ItemOf(type) is { } item) return List(item, text);
        // Stays below the cases above because float, double, bool and string are parsable too and
        // would skip their own rules. Without DoNotWrapExceptions, the FormatException of Parse
        // would arrive inside a TargetInvocationException.
        if (type.GetInterfaces().Any(static i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>)))
            return ParseMethod.MakeGenericMethod(type).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        if (content.Knows(type))
            return content.Get(type, text) ?? throw new MissingContentException($"there is no {type.Name} at \"{text}\"");
        throw new FormatException($"{type.Name} has no written form");
    }

    private static FormatException Expected(string what, string text) => new($"expected {what}, not \"{text}\"");

    private static float Number(string text) =>
        WrittenNumber.TryParse(text, out float number) ? number : throw Expected("a number", text);

    private static float[] Numbers(string text, int count)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A single number fills all places: "2" as a Vector3 is (2, 2, 2).
        if (parts.Length == 1) return [.. Enumerable.Repeat(Number(parts[0]), count)];
        if (parts.Length != count) throw Expected($"{count} numbers", text);
        return [.. parts.Select(Number)];
    }

    private static Vector3 Vector(string text) => Numbers(text, 3) is var v ? new Vector3(v[0], v[1], v[2]) : default;

    // A number would pass for any enum, and a typo in a name must not.
    private static object EnumValue(Type type, string text)
    {
        string[] all = Enum.GetNames(type);
        // An unknown word, "3" included, becomes an empty entry that TryParse refuses; several
        // known names are joined by commas and combine as flags.
        var names = text.Split(' ').Select(word => Array.Find(all, name => SameName(name, word)));
        if (Enum.TryParse(type, string.Join(',', names), out object? value)) return value;
        throw Expected(string.Join(" or ", Enum.GetNames(type)), text);
    }

    // As content writes it ("out-back") or copied from code ("OutBack", "Button_Click").
    private static bool SameName(string name, string word) =>
        name.Replace("_", "").Equals(word.Replace("-", "").Replace("_", ""), StringComparison.OrdinalIgnoreCase);

    private static object Parse<T>(string text)
        where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw Expected($"a {typeof(T).Name}", text);

    private Array List(Type item, string text)
    {
        // Checked before the split, which would turn "0,5" into the two items 0 and 5.
        if (item != typeof(string) && WrittenNumber.HasComma(text)) throw Expected("numbers with a point", text);
        string[] texts = Items(text);
        var list = Array.CreateInstance(item, texts.Length);
        for (int i = 0; i < texts.Length; i++) list.SetValue(Read(item, texts[i]), i);
        return list;
    }
}
