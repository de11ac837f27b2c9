namespace Ostrel.Statics;

/// <summary>Whether a won look is a snake's or a feed's.</summary>
public enum EGainSkinType
{
    SnakeSkin = 1,
    FeedSkin = 2,
}
