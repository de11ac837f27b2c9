using System.Numerics;
using Coilrun.CustomShop;
using Coilrun.Feed;
using Ostrel.Statics;

namespace Coilrun.FeedShop;

/// <summary>What the feed shop may ask and call.</summary>
public sealed record FeedShopViewContext
{
    /// <summary>How each look is sold, by its id.</summary>
    public required IReadOnlyDictionary<int, FeedShopData> DataDict { get; init; }

    public required Func<int, FeedItem?> GetFeedItem { get; init; }

    /// <summary>What a look does for the snake that eats it; most do nothing.</summary>
    public required Func<int, IAbilityData?> GetAbilityData { get; init; }

    /// <summary>How many videos the player has watched for a look.</summary>
    public required Func<int, int> GetRVCount { get; init; }

    /// <summary>Whether he has so many coins or gems.</summary>
    public required Func<ECurrencyType, long, bool> IsAffordable { get; init; }

    /// <summary>What a video for gems brings.</summary>
    public required int GemReward { get; init; }

    public required Action<int> OnClickSelect { get; init; }

    /// <summary>He wants to use the look that he selected last.</summary>
    public required Action OnClickEquip { get; init; }

    /// <summary>He wants to buy that one.</summary>
    public required Action OnClickPurchase { get; init; }

    /// <summary>He wants gems for a video. They fly from the given place in the world.</summary>
    public required Action<Vector3> OnClickGemRV { get; init; }
}
