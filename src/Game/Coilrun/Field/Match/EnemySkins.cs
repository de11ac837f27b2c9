using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Chooses what the rivals of a match wear.</summary>
public static class EnemySkins
{
    /// <summary>So many skins of a group: precious ones come once, the others as often as needed.</summary>
    public static List<SkinItem> Choose(IReadOnlyList<SkinItem> group, int count)
    {
        var once = group.Where(IsPrecious).Take(count).ToList();
        var often = group.Where(skin => !IsPrecious(skin)).ToList();
        // A group of nothing but precious ones dresses everybody all the same.
        if (often.Count == 0) often = [.. group];
        for (int i = 0; once.Count < count && often.Count > 0; i++) once.Add(often[i % often.Count]);
        return once;
    }

    private static bool IsPrecious(SkinItem skin) => skin.Grade is ESkinGrade.Legend or ESkinGrade.VIP;
}
