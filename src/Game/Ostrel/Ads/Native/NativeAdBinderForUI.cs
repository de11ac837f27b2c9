using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.Ads.Native;

/// <summary>For a panel on a screen.</summary>
public sealed class NativeAdBinderForUI : NativeAdBinder
{
    private const float PopTime = 0.3f; // seconds

    public Image Panel { get; init; } = null!;

    /// <summary>What holds the panel. It comes with the first picture: nobody looks at an empty card.</summary>
    public Transform Card { get; init; } = null!;

    protected override string Place => "UI";

    protected override void Show(Picture picture)
    {
        Panel.Picture = picture;
        if (Card.SceneObject.ActiveSelf) return;
        Card.SceneObject.SetActive(true);
        Card.LocalScale = Vector3.Zero;
        Card.ScaleTo(1, PopTime).Ease(EEase.OutBack);
    }

    protected override bool Covers(Vector2 screen, Widget? touched) => touched?.Place == Card;
}
