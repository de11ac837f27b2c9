using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CustomShop;

/// <summary>What all views of skins and feed looks share.</summary>
public static class CustomShopUtil
{
    private const string PATH_UNLOCK_VIEW = "CustomShop/CustomMenuUnlockView";
    private const float PopScale = 1.1f;
    private const float PopTime = 0.05f; // seconds

    /// <summary>None for what isn't paid with anything of the game.</summary>
    public static Picture? GetCurrencyIcon(ECurrencyType currencyType) => currencyType
        is ECurrencyType.Coin or ECurrencyType.Gem or ECurrencyType.RV or ECurrencyType.Key or ECurrencyType.Apple
        ? GetIcon($"Icon/CustomShop/Currency/ICN_{currencyType}")
        : null;

    public static Picture? GetAbilityIcon(EAbilityType abilityType) => GetIcon($"Icon/CustomShop/Ability/ICN_{abilityType}");

    /// <summary>The text that names an ability.</summary>
    public static string? GetAbilityName(EAbilityType abilityType) => abilityType switch
    {
        EAbilityType.StartLevel => LocaleKey.SKINLIST_DESC_START_LEVEL,
        EAbilityType.MoveSpeed => LocaleKey.SKINLIST_DESC_MOVE_SPEED,
        EAbilityType.RewardCoin => LocaleKey.SKINLIST_DESC_EXTRA_COIN,
        EAbilityType.ExpUp => LocaleKey.T_EXP,
        EAbilityType.FeedArea => LocaleKey.T_FEEDAREA,
        EAbilityType.BoostBuff => LocaleKey.T_BOOSTBUFFE,
        _ => null,
    };

    /// <summary>Names a grade. VIP is the same word everywhere.</summary>
    public static void ShowGrade(Text text, ESkinGrade grade)
    {
        string? key = grade switch
        {
            ESkinGrade.Common => LocaleKey.COMMON,
            ESkinGrade.Rare => LocaleKey.RARE,
            ESkinGrade.Epic => LocaleKey.EPIC,
            ESkinGrade.Legend => LocaleKey.LEGEND,
            _ => null,
        };
        if (key is null) text.Value = grade.ToString();
        else text.Locale = key;
    }

    /// <summary>Lets something that was pressed or has changed jump for a moment.</summary>
    public static void Pop(Component item)
    {
        item.StopTweens();
        item.Transform.LocalScale = Vector3.One;
        item.ScaleTo(PopScale, PopTime).Ease(EEase.Linear).Loop(ELoop.Yoyo, 2);
    }

    public static Picture? GetIcon(string path) => Host.Current.Content.Get<Picture>(path);

    /// <summary>Presents a shop that opens.</summary>
    /// <param name="targetTF">Where its picture flies.</param>
    /// <param name="doneCallback">Called once it is there, also when nothing can be shown.</param>
    public static void ShowUnlockView(ECustomType type, Transform targetTF, Action doneCallback) =>
        ObjectUtil.OpenView<CustomMenuUnlockView>(PATH_UNLOCK_VIEW, missing: doneCallback)?.Init(type, targetTF, doneCallback);
}
