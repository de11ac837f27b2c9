/*
 * Turns a reward into what the player sees of it: a picture, a grade, an amount and a name.
 * GetFace builds the card of the reward view from Value, while GetInfoFace and GetInfoText serve
 * the bubble, which may have to tell a range instead. The two tables are filled once and only read
 * afterwards, so the methods can be called in any order. An id for which no picture is found is
 * logged and yields null, which whoever draws the face must accept. Frame grades are cast to
 * ESkinGrade by number, so the numbers of both enums have to agree.
 */
using Coilrun.CurrencyHUD;
using Coilrun.Feed;
using Coilrun.Progress;
using Coilrun.Skin;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GlobalReward;

/// <summary>How rewards look and what they are called.</summary>
public static class GlobalRewardUtil
{
    /// <summary>
    /// The name of the enum member is appended to this, so Gem is looked up as
    /// "Icon/Reward/ICN_Gem". Renaming a member of EGlobalRewardType therefore means renaming its
    /// picture too.
    /// </summary>
    public const string PATH_REWARD_ICON = "Icon/Reward/ICN_";

    private static readonly LogClassPrinter Printer = new("GlobalRewardUtil", "#333333");

    /// <summary>
    /// Pairs the two enums by hand, because their names do not match throughout: RandomSkin_All
    /// becomes TargetSkin_Random, and RandomSkin_All_Select_One becomes Skin_Slot. Only the kind is
    /// translated. For TargetSkin and TargetSkin_Random the reward also needs the id of a skin,
    /// since picture and grade are looked up by it.
    /// </summary>
    private static readonly Dictionary<EPublicRewardType, EGlobalRewardType> PublicTypes = new()
    {
        [EPublicRewardType.Coin_Fixed] = EGlobalRewardType.Coin_Fixed,
        [EPublicRewardType.Coin_UpgradeBased] = EGlobalRewardType.Coin_UpgradeBased,
        [EPublicRewardType.Coin_StageBased] = EGlobalRewardType.Coin_StageBased,
        [EPublicRewardType.Gem] = EGlobalRewardType.Gem,
        [EPublicRewardType.RandomSkin_All] = EGlobalRewardType.TargetSkin_Random,
        [EPublicRewardType.RandomSkin_Common] = EGlobalRewardType.RandomSkin_Common,
        [EPublicRewardType.RandomSkin_Rare] = EGlobalRewardType.RandomSkin_Rare,
        [EPublicRewardType.RandomSkin_Epic] = EGlobalRewardType.RandomSkin_Epic,
        [EPublicRewardType.RandomSkin_All_Select_One] = EGlobalRewardType.Skin_Slot,
        [EPublicRewardType.TargetSkin_ID] = EGlobalRewardType.TargetSkin,
    };

    /// <summary>
    /// Holds keys, not texts; GetInfoText translates them when it is called. Several kinds share a
    /// key, as the three coins and the three boosts do, so a kind cannot be told from its name. For
    /// a kind without an entry GetName returns null, and GetInfoText falls back to the name of the
    /// enum member.
    /// </summary>
    private static readonly Dictionary<EGlobalRewardType, string> Names = new()
    {
        [EGlobalRewardType.Coin_Fixed] = LocaleKey.TOOLTIP_REWARD_COIN,
        [EGlobalRewardType.Coin_UpgradeBased] = LocaleKey.TOOLTIP_REWARD_COIN,
        [EGlobalRewardType.Coin_StageBased] = LocaleKey.TOOLTIP_REWARD_COIN,
        [EGlobalRewardType.Gem] = LocaleKey.TOOLTIP_REWARD_GEM,
        [EGlobalRewardType.RandomSkin_Common] = LocaleKey.TOOLTIP_REWARD_COMMON_SKIN,
        [EGlobalRewardType.RandomSkin_Rare] = LocaleKey.TOOLTIP_REWARD_RARE_SKIN,
        [EGlobalRewardType.RandomSkin_Epic] = LocaleKey.TOOLTIP_REWARD_EPIC_SKIN,
        [EGlobalRewardType.Skin_Slot] = LocaleKey.TOOLTIP_REWARD_SKIN_SELECTOR,
        [EGlobalRewardType.TargetSkin] = LocaleKey.SKIN,
        [EGlobalRewardType.TargetSkin_Random] = LocaleKey.TOOLTIP_REWARD_RANDOM_SKIN,
        [EGlobalRewardType.BoostItem_Magnet] = LocaleKey.TOOLTIP_REWARD_EQUIPITEM,
        [EGlobalRewardType.BoostItem_Speed] = LocaleKey.TOOLTIP_REWARD_EQUIPITEM,
        [EGlobalRewardType.BoostItem_Level] = LocaleKey.TOOLTIP_REWARD_EQUIPITEM,
        [EGlobalRewardType.TargetFeed_Random] = LocaleKey.TOOLTIP_REWARD_FEED,
        [EGlobalRewardType.TargetFeed] = LocaleKey.TOOLTIP_REWARD_FEED,
        [EGlobalRewardType.TargetFrame] = LocaleKey.TOOLTIP_REWARD_FRAME,
    };

    /// <summary>What a reward of the attendance board or the restaurant race is here. A box is none: it holds several.</summary>
    public static EGlobalRewardType GetGlobalRewardType(EPublicRewardType type)
    {
        if (PublicTypes.TryGetValue(type, out var known)) return known;
        // An unmapped type does not throw. The caller gets Unknown, which has no grade and no name
        // here, and GlobalRewardManager only logs an error when asked to grant it.
        Printer.Error("GetGlobalRewardType", $"GetGlobalRewardType - {type} 변환할 수 없습니다.");
        return EGlobalRewardType.Unknown;
    }

    /// <summary>A skin, feed look or frame shows itself.</summary>
    public static Picture? GetThumbnail(GlobalRewardInst reward) => reward.RewardType switch
    {
        EGlobalRewardType.TargetSkin_Random => GetSkinThumbnail(reward.Identifier),
        EGlobalRewardType.TargetFeed_Random => GetFeedThumbnail(reward.Identifier),
        _ => GetThumbnailByType(reward.RewardType, reward.Identifier),
    };

    /// <param name="rewardType">What is drawn by chance shows only its kind.</param>
    /// <param name="rewardValue">The id of a skin, feed look or frame.</param>
    public static Picture? GetThumbnailByType(EGlobalRewardType rewardType, int rewardValue) => rewardType switch
    {
        EGlobalRewardType.TargetSkin => GetSkinThumbnail(rewardValue),
        EGlobalRewardType.TargetFeed => GetFeedThumbnail(rewardValue),
        EGlobalRewardType.TargetFrame => GetFrame(rewardValue),
        _ => Host.Current.Content.Get<Picture>(PATH_REWARD_ICON + rewardType),
    };

    /// <summary>The grade of what can be rare; unknown for everything else.</summary>
    public static ESkinGrade GetGrade(GlobalRewardInst reward) => reward.RewardType switch
    {
        EGlobalRewardType.RandomSkin_Common => ESkinGrade.Common,
        EGlobalRewardType.RandomSkin_Rare => ESkinGrade.Rare,
        EGlobalRewardType.RandomSkin_Epic => ESkinGrade.Epic,
        EGlobalRewardType.TargetSkin or EGlobalRewardType.TargetSkin_Random =>
            SkinManager.Instance.GetSkinItem(reward.Identifier)?.Grade ?? ESkinGrade.Unknown,
        EGlobalRewardType.TargetFeed or EGlobalRewardType.TargetFeed_Random =>
            FeedManager.Instance.GetFeedItem(reward.Identifier)?.GetGrade() ?? ESkinGrade.Unknown,
        EGlobalRewardType.TargetFrame => (ESkinGrade)(FrameData.GetFrameItem(reward.Identifier)?.Grade ?? EFrameGrade.Unknown),
        _ => ESkinGrade.Unknown,
    };

    /// <summary>The text that names a kind of reward, if there is one.</summary>
    public static string? GetName(EGlobalRewardType type) => Names.GetValueOrDefault(type);

    /// <summary>How it looks as a card of the reward view.</summary>
    public static RewardFace GetFace(GlobalRewardInst reward, bool hideValue) => new(
        GetThumbnail(reward), hideValue ? "" : "x" + CurrencyHUDManager.GetCurrencyUnit(reward.Value, useNumberSymbol: true), GetGrade(reward));

    /// <summary>How it looks as one of several things in a bubble.</summary>
    public static RewardFace GetInfoFace(GlobalRewardInst reward) => new(
        ProgressUtil.GetProgressRewardIcon(reward.RewardType), GetAmountText(reward), ESkinGrade.Unknown);

    /// <summary>What a bubble says that tells of this one alone.</summary>
    public static string GetInfoText(GlobalRewardInst reward)
    {
        if (!Names.TryGetValue(reward.RewardType, out string? key))
        {
            // Only a warning, since the bubble still has something to say: the bare name of the
            // enum member, untranslated.
            Printer.Warning("GetInfoText", $"GetInfoText - {reward.RewardType} 변환할 수 없습니다. 로케일을 추가해주세요.");
            return reward.RewardType.ToString();
        }

        // The amount is added only for kinds from Coin_Fixed to Gem, and only from 2 upwards: a
        // Gem reward of 1 reads as the name alone, one of 50 gets a second line with "x" and the
        // amount. The test compares enum numbers, so a member placed between these two would be
        // counted as well. CreateAchievementReward relies on the same range.
        bool isCounted = reward.RewardType is >= EGlobalRewardType.Coin_Fixed and <= EGlobalRewardType.Gem && reward.Value >= 2;
        return isCounted ? $"{key.Locale()}\nx{GetAmountText(reward)}" : key.Locale();
    }

    /// <summary>
    /// Equal bounds mean that the amount is settled, and then Value is printed rather than the
    /// bounds, because the two can differ. CreateCommonReward keeps the percentage in the bounds of
    /// coins that grow with the player: 50 percent of 1000 coins has 50 as both bounds but 500 as
    /// Value, and 500 is what must be read. With different bounds, as in a box drawn from 10 to 20,
    /// both are printed with "~" between them and the drawn Value stays hidden.
    /// </summary>
    private static string GetAmountText(GlobalRewardInst reward)
    {
        string least = CurrencyHUDManager.GetCurrencyUnit(reward.ValueMin, useNumberSymbol: true);
        return reward.ValueMin == reward.ValueMax
            ? CurrencyHUDManager.GetCurrencyUnit(reward.Value, useNumberSymbol: true)
            : $"{least}~{CurrencyHUDManager.GetCurrencyUnit(reward.ValueMax, useNumberSymbol: true)}";
    }

    /// <summary>
    /// Falls through to Missing in two cases: no skin has this id, or the skin has no thumbnail.
    /// The logged text is the same for both.
    /// </summary>
    private static Picture? GetSkinThumbnail(int skinID) =>
        SkinManager.Instance.GetSkinItem(skinID)?.Thumbnail ?? Missing($"{skinID}ID의 스킨이 없습니다.");

    /// <summary>
    /// The same lookup among the feeds, with null for an unknown id or an absent thumbnail.
    /// </summary>
    private static Picture? GetFeedThumbnail(int feedID) =>
        FeedManager.Instance.GetFeedItem(feedID)?.Thumbnail ?? Missing($"{feedID}ID의 피드가 없습니다.");

    /// <summary>
    /// Frames come from their data table instead of a manager, and the picture is their
    /// FrameSprite.
    /// </summary>
    private static Picture? GetFrame(int frameID) =>
        FrameData.GetFrameItem(frameID)?.FrameSprite ?? Missing($"{frameID}ID의 프레임이 없습니다.");

    /// <summary>
    /// Returns a Picture? that is null only so that it can stand to the right of "??". That side is
    /// evaluated only when the lookup gave nothing, so a picture that is found logs no error.
    /// </summary>
    private static Picture? Missing(string text)
    {
        Printer.Error("GetThumbnail", text);
        return null;
    }
}
