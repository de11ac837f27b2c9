using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.SkinShop;

/// <summary>What the skin shop asks and calls.</summary>
public sealed record SkinShopViewContext
{
    /// <summary>All that it offers, in the order of each tab.</summary>
    public required IReadOnlyDictionary<ESkinGrade, List<SkinShopData>> DataDict { get; init; }

    /// <summary>How a skin stands with the player at the moment.</summary>
    public required Func<SkinShopData, SkinShopItem> GetItem { get; init; }

    /// <summary>His coins or gems.</summary>
    public required Func<ECurrencyType, long> GetBalance { get; init; }

    public required Func<bool> IsVip { get; init; }

    /// <summary>Whether videos bring gems so many times a day, and not without end.</summary>
    public required Func<bool> HasLimitedGemVideos { get; init; }

    /// <summary>A skin was pressed.</summary>
    public required Action<int> OnClickSelect { get; init; }

    /// <summary>The player wants the skin that he looks at.</summary>
    public required Action OnClickPurchase { get; init; }

    public required Action OnClickEquip { get; init; }

    public required Action OnClickVIP { get; init; }

    /// <summary>He wants a video for gems, which fly from there.</summary>
    public required Action<Vector3> GetGem { get; init; }

    public required Action<Vector3> GetGemInfinite { get; init; }
}
