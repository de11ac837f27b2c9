namespace Ostrel.Statics;

/// <summary>Where the game can be followed.</summary>
public enum ESocialPlatform
{
    Unknown = 0,
    Youtube = 1,
    Tiktok = 2,
    Instagram = 3,
}
