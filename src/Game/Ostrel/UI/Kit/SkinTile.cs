using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Ostrel.UI;

/// <summary>A skin in the shop or in the collection, with what it still takes to get it.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class SkinTile : Component
{
    private const string LockedPaint = "locked";

    private static readonly Color Silhouette = Color.Black.WithAlpha(0.3f);

    /// <summary>Of the snake.</summary>
    public Picture? Picture { get; set; }

    public ESkinGrade Grade { get; set; } = ESkinGrade.Common;

    /// <summary>The one that the screen shows large.</summary>
    public bool IsChosen { get; set; }

    public bool IsWorn { get; set; }

    /// <summary>Can't be had yet: only its shape shows.</summary>
    public bool IsLocked { get; set; }

    public ECurrencyType Currency { get; set; }

    /// <summary>What it takes to get it, as it is to be read: "300", "1/3", "12 plays". Empty once the player has it.</summary>
    public string Price { get; set; } = "";

    public SceneObject Ring { get; init; } = null!;

    public Box Body { get; init; } = null!;

    public Box Field { get; init; } = null!;

    public Image Look { get; init; } = null!;

    public SceneObject Lock { get; init; } = null!;

    public SceneObject Check { get; init; } = null!;

    public Image Icon { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    /// <summary>To be called after a change.</summary>
    public void Refresh()
    {
        GradeLook.Show(Grade, Body, Field, Caption, Price, IsLocked ? LockedPaint : null);
        Ring.SetActive(IsChosen);
        Check.SetActive(IsWorn);
        Lock.SetActive(IsLocked);
        Look.Picture = Picture;
        Look.Color = IsLocked ? Silhouette : Color.White;
        PriceButton.ShowIcon(Icon, Price.Length > 0 ? Currency : ECurrencyType.Unknown);
    }

    protected override void OnEnabled() => Refresh();
}
