namespace Ostrel.Statics;

/// <summary>The event of which a match is part.</summary>
public enum ELiveEventType
{
    Christmas = 1,
    Restaurant = 2,
}
