using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Talent;

/// <summary>How talents are called and drawn.</summary>
internal static class TalentUtil
{
    /// <summary>The text that names an ability; none for one that can't be learned.</summary>
    public static string? GetNameKey(EAbilityType type) => type switch
    {
        EAbilityType.StartLevel => LocaleKey.STARTLEVEL,
        EAbilityType.MoveSpeed => LocaleKey.MOVESPEED,
        EAbilityType.RewardCoin => LocaleKey.REWARDGOLD,
        EAbilityType.ExpUp => LocaleKey.EXP,
        EAbilityType.FeedArea => LocaleKey.FEEDAREA,
        EAbilityType.BoostBuff => LocaleKey.BOOSTBUFFE,
        EAbilityType.RewardGem => LocaleKey.REWARDGEM,
        _ => null,
    };

    /// <summary>The text that says what it does.</summary>
    public static string? GetInfoKey(EAbilityType type) => type switch
    {
        EAbilityType.StartLevel => LocaleKey.T_STARTLEVEL,
        EAbilityType.MoveSpeed => LocaleKey.T_MOVESPEED,
        EAbilityType.RewardCoin => LocaleKey.T_REWARDGOLD,
        EAbilityType.ExpUp => LocaleKey.T_EXP,
        EAbilityType.FeedArea => LocaleKey.T_FEEDAREA,
        EAbilityType.BoostBuff => LocaleKey.T_BOOSTBUFFE,
        EAbilityType.RewardGem => LocaleKey.T_REWARDGEM,
        _ => null,
    };

    /// <param name="isOn">Awake, for one that is learned or comes next.</param>
    public static Picture? GetIcon(TalentItemData item, bool isOn) =>
        GetPicture($"Talent/Icon/Icn_{item.AbilityType}_{item.AbilityValueType}", isOn);

    public static Picture? GetButton(ETalentType type, bool isOn) =>
        GetPicture($"Talent/Btn/Box_Talent_{(type == ETalentType.Special ? "Gold" : "Purple")}", isOn);

    private static Picture? GetPicture(string name, bool isOn) =>
        Host.Current.Content.Get<Picture>($"{name}_{(isOn ? "On" : "Off")}");
}
