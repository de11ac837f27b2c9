using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Chooses what the rivals of a match wear.</summary>
public static class EnemySkins
{
    /// <summary>
    /// So many skins of a group: precious ones come once, the others as often as needed. Nobody looks like the player as long as
    /// there is anything else to wear.
    /// </summary>
    public static List<SkinItem> Choose(IReadOnlyList<SkinItem> group, SkinItem? player, int count)
    {
        var worn = Without(Without(group, skin => skin.ColorType == player?.ColorType), skin => skin.ID == player?.ID);
        var once = worn.Where(IsPrecious).Take(count).ToList();
        var often = worn.Where(skin => !IsPrecious(skin)).ToList();
        // A group of nothing but precious ones dresses everybody all the same.
        if (often.Count == 0) often = [.. worn];
        for (int i = 0; once.Count < count && often.Count > 0; i++) once.Add(often[i % often.Count]);
        return once;
    }

    private static IReadOnlyList<SkinItem> Without(IReadOnlyList<SkinItem> skins, Func<SkinItem, bool> isUnwanted)
    {
        SkinItem[] left = [.. skins.Where(skin => !isUnwanted(skin))];
        return left.Length > 0 ? left : skins;
    }

    private static bool IsPrecious(SkinItem skin) => skin.Grade is ESkinGrade.Legend or ESkinGrade.VIP;
}
