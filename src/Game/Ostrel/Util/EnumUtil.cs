using Engine;

namespace Ostrel.Util;

/// <summary>Lists the members of an enumeration, and draws some, each equally likely.</summary>
public static class EnumUtil
{
    private const int MostDraws = 20;

    /// <summary>All members but one, such as that for what is unknown, by their numbers.</summary>
    public static List<T> GetValues<T>(T ignoreValue)
        where T : struct, Enum => [.. Enum.GetValues<T>().Where(value => !value.Equals(ignoreValue))];

    public static T GetRandomValue<T>()
        where T : struct, Enum
    {
        var members = Enum.GetNames<T>();
        return members.Length > 0 ? Enum.Parse<T>(members[Host.Current.Chance.Range(0, members.Length)]) : None<T>();
    }

    public static T GetRandomValueWithIgnoreValue<T>(T ignoreValue)
        where T : struct, Enum => GetRandomValueWithIgnoreValues<T>([ignoreValue]);

    public static T GetRandomValueWithIgnoreValues<T>(IReadOnlyCollection<T> ignoreValues)
        where T : struct, Enum
    {
        for (int i = 0; i < MostDraws; i++)
        {
            var drawn = GetRandomValue<T>();
            if (!ignoreValues.Contains(drawn)) return drawn;
        }

        return None<T>();
    }

    private static T None<T>()
        where T : struct, Enum
    {
        Host.Current.Log.Error("[EnumUtil.GetRandomValue] 해당 enum 은 값이 하나도 없습니다. enum: " + typeof(T).Name);
        return default;
    }
}
