/*
 * Turns a row of the winter shop into the picture and words shown for it. Callers run Unpack first
 * and hand its pair to GetRewardIcon and GetRewardDesc, because a box holding only one coin reward
 * comes out as Gold with the amount as its identifier. What the identifier means thus hangs on the
 * type: an amount for Gold and Gem, a key to look up for Skin and Box.
 */
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>How the goods of the winter event look and what they are called.</summary>
public static class ChristmasEventUtil
{
    /// <summary>What is sold. A box with nothing but coins is just that many coins: packed they can grow with the player.</summary>
    public static (EChristmasRewardType Type, int Identifier) Unpack(ChristmasShopData row) =>
        row.RewardType == EChristmasRewardType.Box
        && GlobalBoxRewardData.GetDataList(row.identifier) is [{ RewardType: >= EGlobalRewardType.Coin_Fixed and <= EGlobalRewardType.Coin_StageBased } coins]
            ? (EChristmasRewardType.Gold, (int)GlobalRewardInst.CreateCommonReward(coins.RewardType, coins.value_min).Value)
            : (row.RewardType, row.identifier);

    /// <summary>
    /// A skin's picture made for the event wins over its usual thumbnail. Other types put their
    /// enum name into the path, so Gem looks for ICN_Gem, and renaming a member changes which
    /// picture is sought. Null when nothing is found.
    /// </summary>
    public static Picture? GetRewardIcon(EChristmasRewardType type, int identifier) => type switch
    {
        EChristmasRewardType.Gold => Find("Icon/Reward/ICN_Satisfactory_Coin_Amount"),
        EChristmasRewardType.Skin =>
            Find($"SeasonEvent/Christmas/ICN_Skin_{identifier}") ?? SkinManager.Instance.GetSkinItem(identifier)?.Thumbnail,
        _ => Find($"Icon/Reward/ICN_{type}"),
    };

    public static string GetRewardDesc(EChristmasRewardType type, int identifier)
    {
        switch (type)
        {
            case EChristmasRewardType.Gold:
                return $"{LocaleKey.COIN.Locale()} x{CurrencyHUDManager.GetFormattedCurrency(identifier)}";
            case EChristmasRewardType.Gem:
                return $"{LocaleKey.GEM.Locale()} x{CurrencyHUDManager.GetFormattedCurrency(identifier)}";
            case EChristmasRewardType.Box:
                return LocaleKey.BOX.Locale();
            // Has to stand before the plain Skin case, which catches only identifiers without a
            // skin, logs them and leaves the text empty.
            case EChristmasRewardType.Skin when SkinManager.Instance.GetSkinItem(identifier) is { } skin:
                return skin.Name.Locale();
            case EChristmasRewardType.Skin:
                Host.Current.Log.Error($"{identifier}ID의 스킨이 없습니다.");
                return "";
            default:
                return "";
        }
    }

    private static Picture? Find(string path) => Host.Current.Content.Get<Picture>(path);
}
