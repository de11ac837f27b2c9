namespace Coilrun.FeedShop;

/// <summary>How rare a feed look is.</summary>
public enum EFeedGrade
{
    Unknown = 0,
    Common = 1,
    Rare = 2,
    Epic = 3,
}
