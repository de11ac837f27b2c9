/*
 * Looks up a skin's ability by skin ID in an index that the current Host holds and ParseJson fills
 * row by row.
 */
using Coilrun.CustomShop;
using Engine;

namespace Ostrel.Statics;

/// <summary>What a skin does for its snake.</summary>
public sealed class SkinAbilityData : Data, IAbilityData
{
    public int skin_id;
    public int ability_type;
    public float ability_value;

    public EAbilityType Type => (EAbilityType)ability_type;

    public float Value => ability_value;

    private static RowIndex<SkinAbilityData> Abilities => Host.Current.Get<RowIndex<SkinAbilityData>>();

    /// <summary>
    /// Null means that the skin has no ability, which is what IsAbilitySkin tests.
    /// </summary>
    public static IAbilityData? GetData(int skinID) => Abilities.Find(skinID);

    public static bool IsAbilitySkin(int skinID) => Abilities.Find(skinID) is not null;

    public override void ParseJson() => Abilities.Add(skin_id, this);
}
