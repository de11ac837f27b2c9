namespace Ostrel.Statics;

/// <summary>Skins that belong together, and the skins of a stage's enemies.</summary>
public enum ESkinGroupType
{
    Unknown = 0,
    Christmas = 1,
    Snack = 2,
    Fish = 3,
    Dragon = 5,
    Toy = 6,
    MaskGame = 8,
    Tank = 9,
    Cat = 10,
    Car = 11,
    Cow = 12,
    Pig = 13,
    Enemy_101 = 14,
    Enemy_102 = 15,
    Enemy_103 = 16,
    Enemy_104 = 17,
    Enemy_105 = 18,
    Enemy_106 = 19,
    Enemy_107 = 20,
}
