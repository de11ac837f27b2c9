using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>One place in a ranking. The first three wear a medal.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class RankRow : Component
{
    private static readonly Color[] Medals = [Color.Parse("#FFC83D"), Color.Parse("#C9D3E6"), Color.Parse("#E39A5B")];

    /// <summary>From 1.</summary>
    public int Rank { get; set; }

    /// <summary>The place as it is to be read: "1st".</summary>
    public string Place { get; set; } = "";

    /// <summary>A name that may hold tags, so one that was typed has to be plain.</summary>
    public string Player { get; set; } = "";

    public string Amount { get; set; } = "";

    /// <summary>Of what the amount counts, or of what the place wins.</summary>
    public Picture? Picture { get; init; }

    public Box Medal { get; init; } = null!;

    public Text PlaceText { get; init; } = null!;

    public Text PlayerText { get; init; } = null!;

    public Text AmountText { get; init; } = null!;

    public Image Icon { get; init; } = null!;

    /// <summary>To be called after a change.</summary>
    public void Refresh()
    {
        Medal.SceneObject.SetActive(Rank >= 1 && Rank <= Medals.Length);
        if (Medal.SceneObject.ActiveSelf) Medal.Fill = Medals[Rank - 1];
        (PlaceText.Value, PlayerText.Value, AmountText.Value) = (Place, Player, Amount);
        Icon.Picture = Picture;
        Icon.SceneObject.SetActive(Picture is not null);
    }

    protected override void OnEnabled() => Refresh();
}
