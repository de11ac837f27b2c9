/*
 * Fills a gem pack: the product's place in the gem range picks the picture, and the gems and their
 * bonus go to PackAmount.
 */
using Coilrun.CurrencyHUD;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>A pack of gems. It can be bought again and again.</summary>
public sealed class GemPackView : PackView
{
    private const string PATH_GEM_SPRITE = "Icon/Gem/Gem_";

    public PackAmount Amount { get; init; } = null!;

    public PackPicture Picture { get; init; } = null!;

    protected override void ShowContents(BaseIapPackage package)
    {
        // Needs gem1 to gem6 to have consecutive values in this order: gem3 lies 2 above gem1, so
        // its size is 3. Outside the range, 0 means no picture.
        int size = package.NameEnum is >= EProductName.gem1 and <= EProductName.gem6 ? package.NameEnum - EProductName.gem1 + 1 : 0;
        if (size == 0) Host.Log.Error($"GemPackView SetIcon 정의되지 않은 타입입니다.: {package.NameEnum}");
        else Picture.Show(PATH_GEM_SPRITE, size);
    }

    protected override void RefreshRewardUI()
    {
        long gems = Package.CalculateGem();
        Amount.Show(gems, Package.CalculateBonusGem(gems), CurrencyHUDManager.GetFormattedCurrency);
    }
}
