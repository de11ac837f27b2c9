/*
 * Shows one skin at a time: SetData colours the card and the name by the skin's grade, then looks
 * up an ability by the skin's ID. With one, Show fills in its name, icon and value; without one,
 * the cosmetic-only part stands in its place.
 */
using System.Globalization;
using Coilrun.CustomShop;
using Coilrun.Skin;
using Engine;
using Engine.Content;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Shop.UI;

/// <summary>One skin: its name, its picture, and what it does for whoever wears it.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class SkinInfoView : Component
{
    /// <summary>Set by the template like what follows.</summary>
    public Box Card { get; init; } = null!;

    public Image Thumbnail { get; init; } = null!;

    public Text SkinName { get; init; } = null!;

    public SceneObject Ability { get; init; } = null!;

    public Image AbilityIcon { get; init; } = null!;

    public Text AbilityName { get; init; } = null!;

    public Text Value { get; init; } = null!;

    public SceneObject CosmeticOnly { get; init; } = null!;

    public void SetData(SkinItem skin)
    {
        // The grade's enum name in lower case ends both theme keys, so renaming a grade means
        // renaming its "card-" and "text-" styles too.
        string paint = skin.Grade.ToString().ToLowerInvariant();
        Card.Surface = Host.Content.Theme.Find<SurfaceStyle>($"card-{paint}");
        SkinName.Style = Host.Content.Theme.Find<TextStyle>($"text-{paint}");
        SkinName.Locale = skin.Name;
        Thumbnail.Picture = skin.Thumbnail;
        var ability = SkinAbilityData.GetData(skin.ID);
        Ability.SetActive(ability is not null);
        CosmeticOnly.SetActive(ability is null);
        if (ability is not null) Show(ability);
    }

    private void Show(IAbilityData ability)
    {
        AbilityName.Locale = CustomShopUtil.GetAbilityName(ability.Type);
        AbilityIcon.Picture = CustomShopUtil.GetAbilityIcon(ability.Type);
        // The invariant culture keeps a decimal point whatever the device's language: 1.5 reads "+
        // 1.5".
        Value.Value = string.Create(CultureInfo.InvariantCulture, $"+ {ability.Value}");
    }
}
