/*
 * Describes colour and alpha as four numbers with a reader and a writer. The tweens here and the
 * clip properties share these descriptions, so both change an object in the same way.
 */
using System.Numerics;

namespace Engine.Motion;

/// <summary>The changes of anything that has a colour or can be seen through.</summary>
public static class ColorTweens
{
    internal static readonly MotionProperty Color = MotionProperty.Of<IColored>(
        item => item.Color.ToVector(), (item, value) => item.Color = new Color(value.X, value.Y, value.Z, value.W));

    /// <summary>
    /// Alpha fills all four numbers when read, but only X is written back.
    /// </summary>
    internal static readonly MotionProperty Alpha =
        MotionProperty.Of<IFaded>(item => new Vector4(item.Alpha), (item, value) => item.Alpha = value.X);

    internal static Vector4 ToVector(this Color color) => new(color.Rgb, color.A);

    public static Tween ColorTo<T>(this T item, Color end, double seconds)
        where T : Component, IColored => new PropertyTween(item, Color, end.ToVector(), seconds);

    public static Tween FadeTo<T>(this T item, float alpha, double seconds)
        where T : Component, IFaded => new PropertyTween(item, Alpha, new Vector4(alpha), seconds);
}
