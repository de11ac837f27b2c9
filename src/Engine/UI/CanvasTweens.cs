/*
 * Builds tweens that move, resize, fade, fill, slide or scroll canvas elements. Each static
 * property pairs a getter that packs a value into a Vector4 with a setter that unpacks it, and
 * holds no target of its own. The extension methods hand such a property to a new PropertyTween
 * with the target, the end packed the same way, and the seconds.
 */
using System.Numerics;
using Engine.Motion;

namespace Engine.UI;

/// <summary>The movements of what lies on the canvas, beside those of any object.</summary>
public static class CanvasTweens
{
    /// <summary>
    /// The two coordinates travel in X and Y; Z and W are filled with zero and dropped on the way
    /// back.
    /// </summary>
    private static readonly MotionProperty AnchoredPosition = MotionProperty.Of<RectTransform>(
        place => new Vector4(place.AnchoredPosition, 0, 0), (place, value) => place.AnchoredPosition = value.AsVector2());

    private static readonly MotionProperty SizeOffset = MotionProperty.Of<RectTransform>(
        place => new Vector4(place.SizeOffset, 0, 0), (place, value) => place.SizeOffset = value.AsVector2());

    /// <summary>
    /// The setter takes the colour afresh from the widget and replaces its alpha with X, so a tint
    /// changed during a fade isn't overwritten by an older one.
    /// </summary>
    private static readonly MotionProperty Alpha = MotionProperty.Of<Widget>(
        widget => new Vector4(widget.Color.A), (widget, value) => widget.Color = widget.Color.WithAlpha(value.X));

    private static readonly MotionProperty Amount =
        MotionProperty.Of<Image>(image => new Vector4(image.Amount), (image, value) => image.Amount = value.X);

    private static readonly MotionProperty Value =
        MotionProperty.Of<Slider>(slider => new Vector4(slider.Value), (slider, value) => slider.Value = value.X);

    private static readonly MotionProperty Scroll =
        MotionProperty.Of<ScrollView>(scroll => new Vector4(scroll.Position), (scroll, value) => scroll.Position = value.X);

    /// <summary>Moves it in relation to its anchors.</summary>
    public static Tween AnchorTo(this RectTransform place, Vector2 end, double seconds) =>
        new PropertyTween(place, AnchoredPosition, new Vector4(end, 0, 0), seconds);

    /// <summary>
    /// An end of 40 is packed as (40, 40, 40, 40), so component 0, named by the last argument,
    /// holds it.
    /// </summary>
    public static Tween AnchorXTo(this RectTransform place, float end, double seconds) =>
        new PropertyTween(place, AnchoredPosition, new Vector4(end), seconds, 0);

    /// <summary>
    /// Component 1 is the vertical one, as AnchoredPosition packs it.
    /// </summary>
    public static Tween AnchorYTo(this RectTransform place, float end, double seconds) =>
        new PropertyTween(place, AnchoredPosition, new Vector4(end), seconds, 1);

    public static Tween SizeTo(this RectTransform place, Vector2 end, double seconds) =>
        new PropertyTween(place, SizeOffset, new Vector4(end, 0, 0), seconds);

    /// <summary>Changes only the alpha of its colour; a group fades all that it holds.</summary>
    public static Tween FadeTo(this Widget widget, float alpha, double seconds) =>
        new PropertyTween(widget, Alpha, new Vector4(alpha), seconds);

    public static Tween FillTo(this Image image, float amount, double seconds) =>
        new PropertyTween(image, Amount, new Vector4(amount), seconds);

    public static Tween SlideTo(this Slider slider, float value, double seconds) =>
        new PropertyTween(slider, Value, new Vector4(value), seconds);

    public static Tween ScrollTo(this ScrollView scroll, float position, double seconds) =>
        new PropertyTween(scroll, Scroll, new Vector4(position), seconds);
}
