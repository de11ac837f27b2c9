using Coilrun.CurrencyHUD;
using Coilrun.Profile;
using Coilrun.Skin;
using Coilrun.Util;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun;

/// <summary>What a cell with a reward shows.</summary>
/// <param name="StateType">Whether it waits, can be taken or was taken.</param>
/// <param name="RewardType">The kind of reward.</param>
/// <param name="RewardValue">The amount, or the id of a skin or box.</param>
/// <param name="RewardDay">The day of an attendance cell, else 0.</param>
public sealed record RewardUIModel(ERewardState StateType, EPublicRewardType RewardType, long RewardValue, int RewardDay)
{
    private const int MostCoins = 6;

    /// <summary>The skin's grade; unknown for everything else.</summary>
    public ESkinGrade SkinGrade => Skin?.Grade ?? ESkinGrade.Unknown;

    private SkinItem? Skin => SkinManager.Instance.GetSkinItem((int)RewardValue);

    /// <summary>More and more coins with each number.</summary>
    public static Picture? GetCoinIcon(int coinNumber) => Find($"Icon/Coin/Coin_{Math.Min(coinNumber, MostCoins)}");

    public static Picture? GetGemIcon(int gemNumber) => IconUtil.GetGemIcon(gemNumber);

    public static Picture? GetBoxIcon() => Find("Icon/Reward/ICN_Box");

    /// <summary>Empty for what isn't counted.</summary>
    public string GetValueText() => RewardType switch
    {
        EPublicRewardType.Coin_Fixed or EPublicRewardType.Coin_UpgradeBased or EPublicRewardType.Coin_StageBased =>
            "x" + CurrencyHUDManager.GetCurrencyUnit(RewardValue, useNumberSymbol: true),
        EPublicRewardType.Gem => "x" + CurrencyHUDManager.GetCurrencyUnit(RewardValue, useNumberSymbol: false),
        _ => "",
    };

    /// <summary>None for a certain skin or a box, which have pictures of their own.</summary>
    public Picture? GetComRewardIcon() => RewardType switch
    {
        EPublicRewardType.Coin_Fixed or EPublicRewardType.Coin_UpgradeBased or EPublicRewardType.Coin_StageBased => Find("Icon/Reward/ICN_Gold"),
        EPublicRewardType.Gem => GetCurrencyIcon(),
        _ => GetSkinCardIcon(),
    };

    /// <summary>The box, empty once it was taken.</summary>
    public Picture? GetBoxRewardIcon() => StateType == ERewardState.CompleteReceived ? Find("Icon/Reward/ICN_EmptyBox") : GetBoxIcon();

    /// <summary>The ground behind a skin, by its grade. None for those of VIPs.</summary>
    public Picture? GetSkinFrame() => Skin is { Grade: not ESkinGrade.VIP and var grade } ? ProfileUtil.GetBgSprite(grade) : null;

    public Picture? GetSkinThumbnail() => Skin?.Thumbnail;

    public Picture? GetCurrencyIcon() => RewardType switch
    {
        EPublicRewardType.Coin_Fixed or EPublicRewardType.Coin_UpgradeBased or EPublicRewardType.Coin_StageBased => Find("Icon/Progress/ICN_Gold"),
        EPublicRewardType.Gem => Find("Icon/Progress/ICN_Gem"),
        _ => null,
    };

    public Picture? GetSkinCardIcon() => RewardType switch
    {
        EPublicRewardType.RandomSkin_All => Find("Icon/Reward/ICN_RandomSkin"),
        EPublicRewardType.RandomSkin_Common => Find("Icon/Reward/ICN_RandomSkin_Common"),
        EPublicRewardType.RandomSkin_Rare => Find("Icon/Reward/ICN_RandomSkin_Rare"),
        EPublicRewardType.RandomSkin_Epic => Find("Icon/Reward/ICN_RandomSkin_Epic"),
        EPublicRewardType.RandomSkin_All_Select_One => Find("Icon/Reward/ICN_Skin_Slot"),
        _ => null,
    };

    private static Picture? Find(string path) => Host.Current.Content.Get<Picture>(path);
}
