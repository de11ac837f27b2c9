/*
 * Numbers the arenas from 1 to 11; no member is 0, so an unset value names none.
 */
namespace Ostrel.Statics;

/// <summary>The eleven arenas.</summary>
public enum EStageType
{
    White_Field = 1,
    Grassland = 2,
    Sand_Desert = 3,
    Honey_Comb = 4,
    Dark_Realm = 5,
    Diamond_Land = 6,
    Green_Forest = 7,
    Winterland = 8,
    Mossy_Woods = 9,
    Snow_Land = 10,
    Water_Land = 11,
}
