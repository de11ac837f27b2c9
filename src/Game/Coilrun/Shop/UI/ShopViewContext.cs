using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>What the big shop may ask and call.</summary>
public sealed record ShopViewContext
{
    public required Func<EShopCategory, List<BaseIapPackage>> GetIapPackages { get; init; }

    public required PackViewContext Iap { get; init; }

    public required Func<EShopCategory, List<BaseIgpPackage>> GetIgpPackages { get; init; }

    /// <summary>The player wants boosts and pays with gems.</summary>
    public required Action<BaseIgpPackage> OnClickPurchaseIgp { get; init; }

    /// <summary>What each boost does.</summary>
    public required IReadOnlyDictionary<EBoostType, BoostItemBuff> BoostItemBuffDatas { get; init; }

    /// <summary>Whether there are boosts to be chosen before a match.</summary>
    public required Func<bool> HasBoosts { get; init; }

    /// <summary>Whether the player has come far enough to buy them.</summary>
    public required Func<bool> AreBoostsOpen { get; init; }

    public required Func<bool> IsVip { get; init; }

    /// <summary>Asked again after each one that was taken, and while the day may end.</summary>
    public required Func<DailyGemOffer> GetDailyGem { get; init; }

    /// <summary>The player wants them, from where he pressed. Calls back when he has them, and not at all otherwise.</summary>
    public required Action<Vector3, Action> TakeDailyGem { get; init; }
}
