namespace Economy;

/// <summary>One day's matches and gifts, each by its worth in coins.</summary>
internal sealed class GiftDay
{
    public List<double> Matches { get; } = [];

    public List<Gift> Gifts { get; } = [];

    /// <summary>What some of the gifts were worth together, in matches of that day.</summary>
    public double InMatches(Func<Gift, bool> which) => Gifts.Where(which).Sum(static gift => gift.Worth) / Matches.Average();
}
