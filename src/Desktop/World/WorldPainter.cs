using System.Numerics;
using Engine.Drawing;
using Engine.Overlay;
using Raylib_cs;

namespace Desktop.World;

/// <summary>Draws what the cameras see: first those that fill textures, then those of the screen.</summary>
internal sealed class WorldPainter(TextureStore textures) : IDisposable
{
    private const int One = 1;
    private const int Largest = 0x8008;

    private readonly ModelPainter _models = new();
    private readonly GroundPainter _ground = new();
    private readonly SpotPainter _spots = new();
    private readonly QuadPainter _quads = new();
    private readonly SurfaceShelf _shadows = new();
    private readonly SurfaceShelf _grounds = new();

    /// <param name="list">What to draw.</param>
    /// <param name="screen">Where cameras without a texture of their own draw.</param>
    /// <param name="fineness">How often a pixel of what people see holds one of the screen, along each side.</param>
    public void Draw(DrawList list, RenderTexture2D screen, float fineness)
    {
        if (!list.Shots.Exists(static shot => shot.Target is null)) Empty(screen);
        foreach (var shot in list.Shots)
        {
            if (shot.Target is null) Draw(shot, screen, fineness);
            else Draw(shot, textures.FindSurface(shot.Target));
        }

        foreach (var shot in list.Shots)
            if (shot.Target is not null) textures.Answer(shot.Target);
        _shadows.Sweep();
        _grounds.Sweep();
        _models.Sweep();
        _ground.Sweep();
    }

    /// <summary>
    /// Draws one of each kind where nobody sees it. Without a graphics card the driver compiles a shader when it first draws with it,
    /// which would hold up the first frame of the lobby.
    /// </summary>
    public void Rehearse()
    {
        var shot = new Shot(new OverlayList()) { Surroundings = new Surroundings() };
        var mesh = new Engine.Drawing.Mesh("Rehearsal", new MeshVertex[3], [0, 1, 2]);
        shot.BatchOf(mesh).Solid.Add() = default;
        shot.Shadows.Add() = default;
        shot.Glows.Add() = default;
        Draw(shot, _grounds.Find(1, 1));
        mesh.Release();
    }

    public void Dispose()
    {
        _models.Dispose();
        _ground.Dispose();
        _spots.Dispose();
        _quads.Dispose();
        _shadows.Dispose();
        _grounds.Dispose();
    }

    private static void Empty(RenderTexture2D picture)
    {
        Raylib.BeginTextureMode(picture);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.EndTextureMode();
    }

    /// <summary>Draws what one camera sees.</summary>
    public void Draw(Shot shot, RenderTexture2D picture, float fineness = 1)
    {
        // Upside down, because the card counts its rows from below: so every texture lies the right way up.
        var toClip = shot.ToClip * Matrix4x4.CreateScale(1, -1, 1);
        var land = shot.Surroundings is null ? default : DrawLand(shot, shot.Surroundings, toClip, picture.Texture, fineness);

        Raylib.BeginTextureMode(picture);
        Rlgl.SetCullFace(0);
        Clear(shot);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        if (shot.Surroundings is { } ground)
        {
            DrawModels(shot, toClip, static batch => batch.Behind, isUnderground: true);
            DrawGround(shot, ground, toClip, land, picture.Texture);
        }

        DrawModels(shot, toClip, static batch => batch.Solid);
        DrawFaded(shot, toClip);
        DrawQuads(shot, toClip);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.SetCullFace(1);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Raylib.EndTextureMode();
    }

    // Overlapping shadows never get darker: of two the stronger one counts.
    private RenderTexture2D DrawShadows(Shot shot, in Matrix4x4 toClip, Texture2D picture)
    {
        var shadows = _shadows.Find((picture.Width + 1) / 2, (picture.Height + 1) / 2);
        Raylib.BeginTextureMode(shadows);
        Raylib.ClearBackground(Raylib_cs.Color.Blank);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactors(One, One, Largest);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        _spots.Draw(shot.Shadows.Items, toClip);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Raylib.EndTextureMode();
        return shadows;
    }

    // Only edges of things need more pixels than people see: without a graphics card this saves more than all of the land costs.
    private RenderTexture2D DrawLand(Shot shot, Surroundings ground, in Matrix4x4 toClip, Texture2D picture, float fineness)
    {
        var shadows = DrawShadows(shot, toClip, picture);
        var land = _grounds.Find((int)MathF.Ceiling(picture.Width / fineness), (int)MathF.Ceiling(picture.Height / fineness));
        Raylib.BeginTextureMode(land);
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        _ground.DrawLand(ground, toClip, shadows.Texture, land.Texture);
        Rlgl.EnableColorBlend();
        Raylib.EndTextureMode();
        return land;
    }

    private static void Clear(Shot shot)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        if (shot.Background is { } color)
        {
            Raylib.ClearBackground(new Raylib_cs.Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A));
            return;
        }

        // What earlier cameras drew stays, but hides nothing of this one.
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    // Without depth, or the ground would cut outlines.
    private void DrawGround(Shot shot, Surroundings ground, in Matrix4x4 toClip, RenderTexture2D land, Texture2D picture)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        _ground.Draw(ground, toClip, land.Texture, picture);
        _spots.Draw(shot.Glows.Items, toClip);
    }

    private void DrawModels(
        Shot shot, in Matrix4x4 toClip, Func<MeshBatch, FlatList<MeshCopy>> copies, bool isUnderground = false)
    {
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
        _models.Begin(shot, toClip, isUnderground);
        foreach (var batch in shot.Meshes) _models.Draw(batch.Mesh, copies(batch));
    }

    // First their depth alone, so that one sees through to what stands behind but not into the shapes themselves.
    private void DrawFaded(Shot shot, in Matrix4x4 toClip)
    {
        if (!shot.Meshes.Exists(static batch => batch.Faded.Count > 0)) return;
        Rlgl.ColorMask(false, false, false, false);
        DrawModels(shot, toClip, static batch => batch.Faded);
        Rlgl.ColorMask(true, true, true, true);
        DrawModels(shot, toClip, static batch => batch.Faded);
    }

    private void DrawQuads(Shot shot, in Matrix4x4 toClip)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        foreach (var batch in shot.Quads)
            if (!batch.IsOnTop) _quads.Draw(batch, toClip, textures);
        Rlgl.DisableDepthTest();
        foreach (var batch in shot.Quads)
            if (batch.IsOnTop) _quads.Draw(batch, toClip, textures);
        Rlgl.EnableDepthMask();
    }
}
