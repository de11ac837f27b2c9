using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>The packs of gems, below those that the player gets every day.</summary>
public sealed class GemPackGroupView : PackGroupView
{
    private const string PATH_GEM_PACK_PACKAGE = "Shop/Package/GemPackView";

    /// <summary>Set by the template.</summary>
    public GemDailyOffer DailyOffer { get; init; } = null!;

    public override void OnShow()
    {
        base.OnShow();
        DailyOffer.RefreshButton();
    }

    public override bool HasNewPackage() => DailyOffer.CheckRedDot();

    protected override string? PathOf(EProductName product) => PATH_GEM_PACK_PACKAGE;
}
