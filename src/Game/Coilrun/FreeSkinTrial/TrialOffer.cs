using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.FreeSkinTrial;

/// <summary>A skin that was tried on, and what it takes to keep it.</summary>
/// <param name="Skin">The skin.</param>
/// <param name="Currency">Gems, or videos that he watches.</param>
/// <param name="Price">How many of them. With 0 gems it is a gift.</param>
/// <param name="ShopGems">What the shop asks for it, where it differs.</param>
public sealed record TrialOffer(SkinItem Skin, ECurrencyType Currency, int Price, int? ShopGems)
{
    /// <summary>None for what can't be kept: a skin that the shop doesn't sell, or not for gems or videos.</summary>
    public static TrialOffer? Of(SkinItem skin, FreeSkinTrialGoupData trial, SkinShopData? shop)
    {
        if (shop is null) return null;
        int? shopGems = shop.CurrencyType == ECurrencyType.Gem ? shop.price_value : null;
        return (trial.CurrencyType, shop.CurrencyType) switch
        {
            (EFreeSkinCurrencyType.RV, _) => new TrialOffer(skin, ECurrencyType.RV, Math.Max(1, (int)trial.currency_value), shopGems),
            (EFreeSkinCurrencyType.ShopCost, ECurrencyType.RV) => new TrialOffer(skin, ECurrencyType.RV, shop.price_value, null),
            // Only all of the price can be taken off, not a part of it.
            (EFreeSkinCurrencyType.ShopCost, ECurrencyType.Gem) when trial.currency_value >= 1 => new TrialOffer(skin, ECurrencyType.Gem, 0, shopGems),
            (EFreeSkinCurrencyType.ShopCost, ECurrencyType.Gem) => new TrialOffer(skin, ECurrencyType.Gem, shop.price_value, null),
            _ => null,
        };
    }
}
