/*
 * Joins the name in yellow and a localized phrase in pale blue into one rich text.
 */
using Engine.Lettering;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Says who ate the player.</summary>
public static class KillerText
{
    public static string Of(string name) =>
        $"<color=#ffea4b>{RichText.Plain(name)}</color> <color=#b8e5f5>{LocaleKey.REVIVE_KILLER.Locale()}</color>";
}
