/*
 * Turns a wheel prize into what the player sees of it: LoadIcon and ConvertText fill a field for
 * RoulettePiece.Init, and GetMessage gives the words for a win. Each of them switches on
 * RewardType, so a new kind of prize needs a look at all three. A kind without an arm doesn't
 * throw: it gets no picture and an error in the log, an empty text and a null message. ConvertText
 * takes its coin amounts from GetCoins, which settles them through GlobalRewardInst.
 */
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Luckyspin.UI;

/// <summary>How the prizes of the wheels are shown.</summary>
public static class ViewUtil
{
    private static readonly LogClassPrinter Printer = new("ViewUtil", "#333333");

    public static Picture? LoadIcon(ILuckyspinItemInst item)
    {
        // The three coin kinds share one picture, since they differ only in how GetCoins works out
        // the amount.
        string? icon = item.RewardType switch
        {
            ELuckyspinReward.Coin_Fixed or ELuckyspinReward.Coin_UpgradeBased or ELuckyspinReward.Coin_StageBased => "Gold",
            ELuckyspinReward.Gem => "Gem",
            ELuckyspinReward.Skin => "SkinSlot",
            ELuckyspinReward.Skin_Random => "RandomSkin",
            ELuckyspinReward.NoAds => "NoAds",
            ELuckyspinReward.Upgrade_Level => "LevelUpgrade",
            ELuckyspinReward.Upgrade_Speed => "SpeedUpgrade",
            ELuckyspinReward.Upgrade_Item => "ItemUpgrade",
            _ => null,
        };
        // The name completes the path, so "Gem" is read from Icon/Reward/ICN_Gem. A new name above
        // needs a picture stored to match.
        if (icon is not null) return Host.Current.Content.Get<Picture>($"Icon/Reward/ICN_{icon}");
        Printer.Error("LoadIcon", $"RewardType({item.RewardType})에 대응되는 Icon을 불러오지 못했습니다.");
        return null;
    }

    /// <summary>What its field says.</summary>
    public static string ConvertText(ILuckyspinItemInst item) => item.RewardType switch
    {
        ELuckyspinReward.Coin_Fixed or ELuckyspinReward.Coin_UpgradeBased or ELuckyspinReward.Coin_StageBased =>
            CurrencyHUDManager.GetCurrencyUnit(GetCoins(item)),
        ELuckyspinReward.Gem => CurrencyHUDManager.GetCurrencyUnit(item.RewardValue, useNumberSymbol: false),
        ELuckyspinReward.Skin or ELuckyspinReward.Skin_Random => LocaleKey.LUCKY_SPIN_SKIN.Locale(),
        ELuckyspinReward.NoAds => LocaleKey.LUCKY_SPIN_DAYS.Locale(item.RewardValue),
        ELuckyspinReward.Upgrade_Level or ELuckyspinReward.Upgrade_Speed or ELuckyspinReward.Upgrade_Item =>
            LocaleKey.LUCKY_SPIN_UP.Locale(item.RewardValue),
        _ => "",
    };

    /// <summary>Tells a player what he has won, where no counter does.</summary>
    public static string? GetMessage(ILuckyspinItemInst item) => item.RewardType switch
    {
        ELuckyspinReward.NoAds => LocaleKey.LUCKY_SPIN_GET_NOADS.Locale(item.RewardValue),
        ELuckyspinReward.Upgrade_Level => LocaleKey.LUCKY_SPIN_GET_LEVEL.Locale(item.RewardValue),
        ELuckyspinReward.Upgrade_Speed => LocaleKey.LUCKY_SPIN_GET_SPEED.Locale(item.RewardValue),
        ELuckyspinReward.Upgrade_Item => LocaleKey.LUCKY_SPIN_GET_ITEM.Locale(item.RewardValue),
        _ => null,
    };

    /// <summary>Some prizes are a share of what coins are worth to the player.</summary>
    public static long GetCoins(ILuckyspinItemInst item)
    {
        // All but the two reckoned kinds fall to Coin_Fixed, so call this for coin prizes only: a
        // gem prize would be valued as coins.
        var type = item.RewardType switch
        {
            ELuckyspinReward.Coin_UpgradeBased => EGlobalRewardType.Coin_UpgradeBased,
            ELuckyspinReward.Coin_StageBased => EGlobalRewardType.Coin_StageBased,
            _ => EGlobalRewardType.Coin_Fixed,
        };
        // Worked out anew at each call; nothing is kept on the item.
        return GlobalRewardInst.CreateCommonReward(type, item.RewardValue).Value;
    }
}
