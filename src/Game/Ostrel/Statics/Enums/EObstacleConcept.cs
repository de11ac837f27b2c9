namespace Ostrel.Statics;

/// <summary>The look of a set of obstacles.</summary>
public enum EObstacleConcept
{
    Common = 0,
    Grass = 1,
    Dessert = 2,
    HoneyComb = 3,
    Volcano = 4,
    Roma = 5,
    Ruin = 6,
    Glacier = 7,
}
