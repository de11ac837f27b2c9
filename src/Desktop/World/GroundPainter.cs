using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws the ground with its pattern and the shadows that lie on it.</summary>
internal sealed class GroundPainter : IDisposable
{
    private const int CornersOfTwoTriangles = 6;

    private readonly ShaderProgram _shader = new("ground", isLit: true);
    private readonly uint _array = Rlgl.LoadVertexArray();

    public void Draw(Surroundings ground, in Matrix4x4 toClip, RenderTexture2D shadows, Vector2 pictureSize)
    {
        _shader.Use();
        _shader.Set("uToClip", toClip);
        _shader.Set("uCorners", new Vector4(ground.Low, ground.High.X, ground.High.Y));
        _shader.Set("uGround", ground.Height);
        _shader.Set("uColor", ground.Ground.Rgb);
        _shader.Set("uShade", ground.Shade.Rgb);
        _shader.Set("uCenter", ground.Center);
        _shader.Set("uThickness", ground.Thickness);
        _shader.Set("uTileSize", ground.TileSize);
        _shader.Set("uPattern", (int)ground.Pattern);
        _shader.Set("uSize", pictureSize);
        _shader.SetTexture("uShadows", 0, shadows.Texture.Id);
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(0, CornersOfTwoTriangles);
    }

    public void Dispose()
    {
        _shader.Dispose();
        Rlgl.UnloadVertexArray(_array);
    }
}
