namespace Coilrun.Social;

/// <summary>Where the makers have a channel. Saved files and events hold the numbers and names.</summary>
public enum ESocialPlatform
{
    Unknown = 0,
    Youtube = 1,
    Tiktok = 2,
    Instagram = 3,
}
