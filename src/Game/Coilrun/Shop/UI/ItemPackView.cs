using System.Globalization;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>Some boosts of one kind, for gems.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class ItemPackView : Component
{
    /// <summary>How long the shop lights up what somebody came for, in seconds.</summary>
    public const float FXTime = 1.5f;

    private const string PATH_ICON = "Icon/BoostItem/ICN_";

    /// <summary>Set by the template like what follows.</summary>
    public BoostItemPurchaseButton PurchaseButton { get; init; } = null!;

    public Image Icon { get; init; } = null!;

    public Text Count { get; init; } = null!;

    /// <summary>What one of them does.</summary>
    public Text Effect { get; init; } = null!;

    public SceneObject Highlight { get; init; } = null!;

    public void Init(EBoostType type, BoostItemBuff? buff, BaseIgpPackage package, Action onClickPurchase)
    {
        PurchaseButton.Init(package, onClickPurchase);
        Icon.Picture = Host.Content.Get<Picture>(PATH_ICON + type);
        Count.Value = $"×{package.RewardInstList_All.FirstOrDefault()?.Value}";
        Effect.Value = type == EBoostType.Level
            ? string.Create(CultureInfo.InvariantCulture, $"+{buff?.value}")
            : string.Create(CultureInfo.InvariantCulture, $"{buff?.duration}s");
    }

    /// <summary>Lights up for a moment.</summary>
    public void ShowFX()
    {
        Highlight.SetActive(true);
        Tween.After(FXTime, HideFX).TiedTo(this);
    }

    /// <summary>Draws the eye to what it costs.</summary>
    public void ShowButtonFX() => PurchaseButton.ShowFX();

    public void HideButtonFX() => PurchaseButton.HideFX();

    private void HideFX() => Highlight.SetActive(false);
}
