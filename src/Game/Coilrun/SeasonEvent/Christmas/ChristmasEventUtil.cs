using Coilrun.CurrencyHUD;
using Coilrun.Skin;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.SeasonEvent.Christmas;

/// <summary>How the goods of the winter event look and what they are called.</summary>
public static class ChristmasEventUtil
{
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
