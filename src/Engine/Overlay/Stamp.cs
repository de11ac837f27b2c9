using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Overlay;

/// <summary>
/// One flat thing on the screen, laid out as the graphics card takes it. Lengths are in pixels of the game's screen.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Stamp
{
    /// <summary>Its lower left corner.</summary>
    public Vector2 Origin;

    /// <summary>Along its whole lower side.</summary>
    public Vector2 Right;

    /// <summary>Along its whole left side.</summary>
    public Vector2 Up;

    /// <summary>
    /// Left, top, right and bottom of what it shows in its texture, 0 to 1.
    /// Of a shape: the height of the lower edge and of the light rim, the width of its line when it is hollow. Of a spark: how much of it can be seen.
    /// </summary>
    public Vector4 Source;

    /// <summary>Left, bottom, right and top of the part of the screen in which it shows.</summary>
    public Vector4 Clip;

    /// <summary>
    /// The <see cref="EStamp"/>, then the corner's radius of a shape or picture. Of a glyph: the channel of its texture,
    /// where its outline lies and how much the field changes in a pixel.
    /// </summary>
    public Vector4 Form;

    /// <summary>
    /// Where a clockwise sweep starts, in turns from the top, and how much of a turn it fills. One turn fills all.
    /// </summary>
    public Vector2 Sweep;

    /// <summary>Eight bits a channel, red lowest. For a shape, the colour of the face at its top.</summary>
    public uint Color;

    /// <summary>The colour of a shape's face at its bottom.</summary>
    public uint Below;

    public uint Edge;

    public uint Light;

    /// <summary>The same, but fainter.</summary>
    internal readonly Stamp Fade(float alpha)
    {
        var faded = this;
        if (Form.X == (float)EStamp.Spark) faded.Source.X *= alpha;
        else (faded.Color, faded.Below, faded.Edge, faded.Light) = (Fade(Color), Fade(Below), Fade(Edge), Fade(Light));
        return faded;

        uint Fade(uint color) => (color & 0xFFFFFF) | ((uint)((color >> 24) * alpha) << 24);
    }
}
