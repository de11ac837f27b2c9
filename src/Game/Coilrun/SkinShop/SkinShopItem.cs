using Coilrun.CurrencyHUD;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.SkinShop;

/// <summary>A skin of the shop as it stands with the player at one moment.</summary>
/// <param name="Skin">What it looks like; none when the tables name one that isn't there.</param>
/// <param name="Row">How it is sold.</param>
public sealed record SkinShopItem(SkinItem? Skin, SkinShopData Row)
{
    public bool IsOwned { get; init; }

    public bool IsWorn { get; init; }

    /// <summary>He has it and hasn't looked at it yet.</summary>
    public bool IsNew { get; init; }

    /// <summary>For one that shows as a shadow at first: it is on sale by now.</summary>
    public bool IsUncovered { get; init; }

    /// <summary>Matches until it comes out of its shadow.</summary>
    public int? PlaysLeft { get; init; }

    /// <summary>How many of the videos that it costs were watched.</summary>
    public int VideosWatched { get; init; }

    /// <summary>What it takes to get it.</summary>
    public ESkinUnlockType Way =>
        Row.UnlockType == ESkinUnlockType.Shadow_unlock && IsUncovered ? ESkinUnlockType.Always_unlock : Row.UnlockType;

    /// <summary>It has a price, and that can be paid.</summary>
    public bool IsOnSale => !IsOwned && Way == ESkinUnlockType.Always_unlock;

    /// <summary>As it is to be read; empty for what only events pay.</summary>
    public string Price => Row.CurrencyType switch
    {
        ECurrencyType.Coin or ECurrencyType.Gem => CurrencyHUDManager.GetFormattedCurrency(Row.price_value),
        ECurrencyType.RV => $"{VideosWatched}/{Row.price_value}",
        _ => "",
    };

    /// <summary>Whether the player can't pay that with what he has.</summary>
    public bool IsTooDear(Func<ECurrencyType, long> getBalance) =>
        Row.CurrencyType is ECurrencyType.Coin or ECurrencyType.Gem && getBalance(Row.CurrencyType) < Row.price_value;
}
