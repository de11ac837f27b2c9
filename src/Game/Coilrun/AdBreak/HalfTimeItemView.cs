using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.AdBreak;

/// <summary>A card on the strip of prizes.</summary>
public sealed class HalfTimeItemView : HalfTimeItemView_Base
{
    private const float WonScale = 1.2f;

    public int DataID { get; private set; }

    public RectTransform RTF => (RectTransform)Transform;

    public void Show(HalfTimeCard card)
    {
        DataID = card.ID;
        IMG_Icon.Picture = card.Icon;
        TMP_Value.Value = card.Amount;
        IMG_Arrow.SceneObject.SetActive(card.HasArrow);
        GO_Won.SetActive(false);
    }

    /// <summary>The strip stands, and this is the prize.</summary>
    public void Celebrate()
    {
        GO_Won.SetActive(true);
        Transform.SetAsLastSibling();
        this.ScaleTo(WonScale, 0.3).Ease(EEase.OutBack);
    }
}
