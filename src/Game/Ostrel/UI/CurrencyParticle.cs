using System.Numerics;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>One icon that flies to a counter. A free one waits where nobody sees it.</summary>
public sealed class CurrencyParticle : Image
{
    private static readonly Vector2 Away = new(100_000, 0);

    /// <summary>Taken by a flight that hasn't landed.</summary>
    public bool IsUsed { get; private set; }

    public void Init()
    {
        IsUsed = false;
        Place.AnchoredPosition = Away;
        Transform.LocalScale = Vector3.One;
    }

    public void Take(Picture? icon, Vector2 size, Vector2 start)
    {
        IsUsed = true;
        if (icon is not null) (Picture, Place.SizeOffset) = (icon, size);
        Place.AnchoredPosition = start;
        Transform.LocalScale = Vector3.Zero;
    }

    public void Move(Vector2 place, float scale)
    {
        Place.AnchoredPosition = place;
        Transform.LocalScale = new Vector3(scale);
    }
}
