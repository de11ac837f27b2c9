using System.Text.RegularExpressions;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Mission;

/// <summary>How missions and their rewards look and what they are called.</summary>
public static partial class MissionUtil
{
    private const string GoalColor = "#D98A00";
    private const string PATH_MISSION_ICON = "Icon/Mission/ICN_";

    /// <summary>Fills the goal into the text of a mission.</summary>
    /// <param name="text">As in "Play [{n}] matches". What stands in brackets can be made to stand out.</param>
    public static string Describe(string text, long goal, bool isHighlighted) => Bracketed()
        .Replace(text, isHighlighted ? $"<color={GoalColor}>$1</color>" : "$1")
        .Replace("{n}", CurrencyHUDManager.GetFormattedCurrency(goal), StringComparison.Ordinal);

    /// <summary>What a mission is about.</summary>
    public static Picture? GetIcon(EGlobalEventType type) => Host.Current.Content.Get<Picture>(PATH_MISSION_ICON + type);

    /// <param name="rewardType">Of a mission or a chapter.</param>
    /// <param name="identifier">The skin, if it is one.</param>
    public static Picture? GetSprite(EMissionRewardType rewardType, int identifier) => rewardType == EMissionRewardType.Skin
        ? SkinManager.Instance.GetSkinItem(identifier)?.Thumbnail
        : Host.Current.Content.Get<Picture>(GlobalRewardUtil.PATH_REWARD_ICON + rewardType);

    [GeneratedRegex(@"\[(.*?)\]")]
    private static partial Regex Bracketed();
}
