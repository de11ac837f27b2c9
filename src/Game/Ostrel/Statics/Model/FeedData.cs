using Coilrun.FeedShop;

namespace Ostrel.Statics;

/// <summary>A look that feed can have.</summary>
public sealed class FeedData : Data
{
    public int grade;
    public string identifier = "";

    public EFeedGrade Grade => (EFeedGrade)grade;
}
