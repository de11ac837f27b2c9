using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws the ground: first shores, pattern and shadows by themselves, then these where the camera sees them.</summary>
internal sealed class GroundPainter : IDisposable
{
    private const int CornersOfTwoTriangles = 6;

    private readonly ShaderProgram _land = new("land", isLit: true, vertex: "ground");
    private readonly ShaderProgram _shader = new("ground");
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly Dictionary<GroundPicture, Texture2D> _pictures = [];

    // Where one is still being computed. Without graphics card the driver compiles the shader anew for each format that it reads.
    private readonly Texture2D _noShores = Load(new byte[5], size: 2, levels: 2, values: 1);
    private readonly Texture2D _noOrnament = Load(new byte[10], size: 2, levels: 2, values: 2);

    /// <param name="ground">What it looks like.</param>
    /// <param name="toClip">Its camera.</param>
    /// <param name="shadows">What lies on it.</param>
    /// <param name="land">What is being drawn on.</param>
    public void DrawLand(Surroundings ground, in Matrix4x4 toClip, Texture2D shadows, Texture2D land)
    {
        // Before any is put into its slot: loading one empties that.
        var (shores, ornament) = (Find(ground.Shores) ?? _noShores, Find(ground.Ornament) ?? _noOrnament);
        // A little more than is seen of it, or its edge would be mixed with what lies behind.
        Begin(_land, ground, toClip, land, margin: ground.Thickness);
        _land.Set("uCorners", new Vector4(ground.Low, ground.High.X, ground.High.Y));
        _land.Set("uThickness", ground.Thickness);
        _land.Set("uColor", ground.Ground.Rgb);
        _land.Set("uPatterned", ground.Patterned.Rgb);
        _land.Set("uUpper", ground.Upper.Rgb);
        _land.Set("uFlecked", ground.Flecked.Rgb);
        _land.Set("uShade", ground.Shade.Rgb);
        _land.Set("uCenter", ground.Center);
        _land.Set("uScale", ground.Scale);
        _land.Set("uShoresPeriod", ground.Shores?.Period ?? Vector2.One);
        _land.Set("uOrnamentPeriod", ground.Ornament?.Period ?? Vector2.One);
        _land.SetTexture("uShadows", 0, shadows.Id);
        _land.SetTexture("uShores", 1, shores.Id);
        _land.SetTexture("uOrnament", 2, ornament.Id);
        Rlgl.DrawVertexArray(0, CornersOfTwoTriangles);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    public void Draw(Surroundings ground, in Matrix4x4 toClip, Texture2D land, Texture2D picture)
    {
        Begin(_shader, ground, toClip, picture, margin: 0);
        _shader.SetTexture("uLand", 0, land.Id);
        Rlgl.DrawVertexArray(0, CornersOfTwoTriangles);
    }

    /// <summary>Frees what nobody needs any more.</summary>
    public void Sweep()
    {
        foreach (var (picture, texture) in _pictures)
        {
            if (!picture.IsReleased) continue;
            Raylib.UnloadTexture(texture);
            _pictures.Remove(picture);
        }
    }

    public void Dispose()
    {
        _land.Dispose();
        _shader.Dispose();
        foreach (var texture in _pictures.Values) Raylib.UnloadTexture(texture);
        Raylib.UnloadTexture(_noShores);
        Raylib.UnloadTexture(_noOrnament);
        Rlgl.UnloadVertexArray(_array);
    }

    private void Begin(ShaderProgram shader, Surroundings ground, in Matrix4x4 toClip, Texture2D picture, float margin)
    {
        var low = ground.Low - new Vector2(margin, margin + ground.Thickness);
        var high = ground.High + new Vector2(margin);
        shader.Use();
        shader.Set("uToClip", toClip);
        shader.Set("uReach", new Vector4(low, high.X, high.Y));
        shader.Set("uGround", ground.Height);
        shader.Set("uSize", new Vector2(picture.Width, picture.Height));
        Rlgl.EnableVertexArray(_array);
    }

    // None as long as it is being computed.
    private Texture2D? Find(GroundPicture? picture)
    {
        if (picture?.Pixels is not { } pixels) return null;
        if (!_pictures.TryGetValue(picture, out var texture))
            _pictures[picture] = texture = Load(pixels, picture.Size, picture.Levels, picture.Values);
        return texture;
    }

    private static unsafe Texture2D Load(byte[] pixels, int size, int levels, int values)
    {
        var format = values == 1 ? PixelFormat.UncompressedGrayscale : PixelFormat.UncompressedGrayAlpha;
        var texture = new Texture2D { Width = size, Height = size, Mipmaps = levels, Format = format };
        fixed (byte* data = pixels) texture.Id = Rlgl.LoadTexture(data, size, size, format, levels);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Repeat);
        return texture;
    }
}
