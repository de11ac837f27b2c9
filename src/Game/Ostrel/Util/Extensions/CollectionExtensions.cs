/*
 * Adds lookups that put up with missing lists and dictionaries, and splits separated text into
 * typed lists. Typed lists come about in two steps: the text is split and empty pieces are
 * dropped, then each remaining piece goes through the matching parser of this class. An unreadable
 * piece therefore stays as zero or false, while an empty one vanishes and moves the later ones up.
 * The dictionary helpers store what they create, so the next call with that key finds the same
 * object.
 */
using System.Diagnostics.CodeAnalysis;

namespace Ostrel.Util;

public static partial class CollectionExtensions
{
    /// <summary>True for a missing or empty text, and for the text "null" that older data holds.</summary>
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text) || text == "null";

    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? collection) =>
        collection is null || collection.Count == 0;

    /// <summary>The pieces between the separators, empty ones included.</summary>
    public static List<string> ToStringList(this string? text, char separator = ',') =>
        separator == '\0' || text.IsNullOrEmpty() ? [] : [.. text.Split(separator)];

    /// <summary>The converted pieces between the separators; empty ones are left out.</summary>
    public static List<T> ToList<T>(this string? text, Func<string, T> onConvert, char separator = ',') =>
        [.. text.ToStringList(separator).Where(piece => !piece.IsNullOrEmpty()).Select(onConvert)];

    /// <summary>
    /// The text "null" counts as empty here too, so such a piece is left out and doesn't become
    /// false.
    /// </summary>
    public static List<bool> ToBoolList(this string? text, char separator = ',') => text.ToList(s => s.BoolValue(), separator);

    public static List<sbyte> ToSbyteList(this string? text, char separator = ',') => text.ToList(s => s.SbyteValue(), separator);

    public static List<byte> ToByteList(this string? text, char separator = ',') => text.ToList(s => s.ByteValue(), separator);

    public static List<short> ToShortList(this string? text, char separator = ',') => text.ToList(s => s.ShortValue(), separator);

    public static List<ushort> ToUshortList(this string? text, char separator = ',') =>
        text.ToList(s => s.UshortValue(), separator);

    /// <summary>
    /// "1,,x,3" gives 1, 0, 3: the empty piece is gone, the unreadable one is zero. Don't rely on
    /// positions when pieces may be empty.
    /// </summary>
    public static List<int> ToIntList(this string? text, char separator = ',') => text.ToList(s => s.IntValue(), separator);

    public static List<uint> ToUintList(this string? text, char separator = ',') => text.ToList(s => s.UintValue(), separator);

    public static List<long> ToLongList(this string? text, char separator = ',') => text.ToList(s => s.LongValue(), separator);

    public static List<ulong> ToUlongList(this string? text, char separator = ',') => text.ToList(s => s.UlongValue(), separator);

    /// <summary>
    /// Decimals need a dot, even with another separator: "1,5;2" split at ';' gives 0 and 2.
    /// </summary>
    public static List<float> ToFloatList(this string? text, char separator = ',') => text.ToList(s => s.FloatValue(), separator);

    public static List<double> ToDoubleList(this string? text, char separator = ',') =>
        text.ToList(s => s.DoubleValue(), separator);

    /// <summary>
    /// Not the opposite of IsOutOfRange: for a missing list both are false, so negating one doesn't
    /// replace the other.
    /// </summary>
    public static bool IsWithinRange<T>([NotNullWhen(true)] this IReadOnlyList<T>? list, int index) =>
        list is not null && index >= 0 && index < list.Count;

    /// <summary>False for a missing list, like <see cref="IsWithinRange"/>.</summary>
    public static bool IsOutOfRange<T>(this IReadOnlyList<T>? list, int index) =>
        list is not null && (index < 0 || index >= list.Count);

    /// <summary>
    /// Never throws for a bad index or a missing list; the value is then the default of its type.
    /// Check the result, as an element may equal that default.
    /// </summary>
    public static bool TryGetValue<T>(this IReadOnlyList<T>? list, int index, [MaybeNullWhen(false)] out T value)
    {
        bool found = list.IsWithinRange(index);
        value = found ? list![index] : default;
        return found;
    }

    /// <summary>
    /// Null only for a missing dictionary, where there is nothing to store a new value in.
    /// </summary>
    [return: NotNullIfNotNull(nameof(dictionary))]
    public static TValue? GetOrNew<TKey, TValue>(this Dictionary<TKey, TValue>? dictionary, TKey key)
        where TKey : notnull
        where TValue : class, new()
    {
        if (dictionary is null) return null;
        // Stored before it is returned, so what the caller changes in the new object is kept in
        // the dictionary.
        if (!dictionary.TryGetValue(key, out var value)) dictionary[key] = value = new TValue();
        return value;
    }

    /// <summary>
    /// The length counts only when the key is new. An array already stored comes back as it is,
    /// even if its length differs.
    /// </summary>
    [return: NotNullIfNotNull(nameof(dictionary))]
    public static TValue[]? GetOrNewArray<TKey, TValue>(this Dictionary<TKey, TValue[]>? dictionary, TKey key, int length)
        where TKey : notnull
    {
        if (dictionary is null) return null;
        if (!dictionary.TryGetValue(key, out var value)) dictionary[key] = value = new TValue[length];
        return value;
    }
}
