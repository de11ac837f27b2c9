using Coilrun.CurrencyHUD;
using Engine;
using Engine.Lettering;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>One place of a ranking, with what was earned there.</summary>
public sealed class RankCard : Component
{
    /// <summary>Set by the template like the settings below.</summary>
    public Text RankNumTMP { get; init; } = null!;

    public Text RankNameTMP { get; init; } = null!;

    public Text EarndCoinTMP { get; init; } = null!;

    public Image BackgroundImgae { get; init; } = null!;

    public static string GetRankText(int num) => RankText.Of(num);

    public void SetRankingData(int num, string name, int earndCoin, Picture? bg)
    {
        RankNumTMP.Value = GetRankText(num);
        RankNameTMP.Value = RichText.Plain(name);
        EarndCoinTMP.Value = CurrencyHUDManager.GetCurrencyUnit(earndCoin);
        BackgroundImgae.Picture = bg;
    }
}
