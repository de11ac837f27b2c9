using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.AdBreak;

/// <summary>A card on the reel of weapons.</summary>
public sealed class ProjectileCard : ProjectileCard_Base
{
    private const float DimmedAlpha = 0.4f;

    public CanvasGroup Group { get; init; } = null!;

    public int DataID { get; private set; }

    public RectTransform RTFSelf => (RectTransform)Transform;

    public void Init(BoostChanceCard card)
    {
        DataID = card.ID;
        GO_Fire.SetActive(card.IsFire);
        GO_Ice.SetActive(!card.IsFire);
        TMP_Type.Localize(card.IsFire ? LocaleKey.PROJETILE_FIRE : LocaleKey.PROJETILE_ICE, card.Count);
    }

    /// <summary>The reel stands, and this is the weapon.</summary>
    public void Celebrate()
    {
        Transform.SetAsLastSibling();
        this.ScaleTo(1.08f, 0.3).Ease(EEase.OutBack);
    }

    /// <summary>Steps back behind the one that was drawn.</summary>
    public void Dim() => Tween.Number(1, DimmedAlpha, 0.3, alpha => Group.Alpha = alpha).TiedTo(this);
}
