namespace Ostrel.Statics;

/// <summary>The track of the talent board.</summary>
public enum ETalentType
{
    Empty = 0,
    Normal = 1,
    Special = 2,
}
