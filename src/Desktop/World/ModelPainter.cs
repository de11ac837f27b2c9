using System.Numerics;
using Engine.Drawing;

namespace Desktop.World;

/// <summary>Draws all copies of each mesh in one call.</summary>
internal sealed class ModelPainter : IDisposable
{
    // Outlines are at least one pixel wide on a screen of this height.
    private const float PixelsOfLines = 960;

    private const float Bottomless = -1e9f;

    private static readonly Vector3 NeutralBounce = new(0.46f, 0.48f, 0.58f);

    private readonly ShaderProgram _shader = new("model", isLit: true);
    private readonly Dictionary<Mesh, GpuMesh> _meshes = [];

    /// <param name="shot">What they are part of.</param>
    /// <param name="toClip">Its camera.</param>
    /// <param name="isUnderground">Whether they lie below the ground, not on it.</param>
    public void Begin(Shot shot, in Matrix4x4 toClip, bool isUnderground = false)
    {
        var lens = shot.Lens;
        _shader.Use();
        _shader.Set("uToClip", toClip);
        _shader.Set("uToCamera", -lens.Forward);
        _shader.Set("uHighlight", lens.Right * -0.30f + lens.Up * 0.36f - lens.Forward * 0.884f);
        _shader.Set("uBounce", shot.Surroundings is { } near ? Vector3.Lerp(NeutralBounce, near.Ground.Rgb * 0.56f, 0.5f) : NeutralBounce);
        _shader.Set("uGround", shot.Surroundings?.Height ?? 0);
        _shader.Set("uFloor", isUnderground || shot.Surroundings is null ? Bottomless : shot.Surroundings.Height);
        _shader.Set("uPixel", 2 * lens.HalfHeight / PixelsOfLines);
        var deeper = Vector4.Transform(new Vector4(lens.Forward, 0), toClip);
        _shader.Set("uDeeper", new Vector2(deeper.Z, deeper.W));
    }

    public void Draw(Mesh mesh, FlatList<MeshCopy> copies)
    {
        if (copies.Count == 0 || mesh.Indices.Length == 0) return;
        if (!_meshes.TryGetValue(mesh, out var gpuMesh)) _meshes[mesh] = gpuMesh = new GpuMesh(mesh);
        gpuMesh.Draw(copies.Items);
    }

    /// <summary>Frees what nobody needs any more.</summary>
    public void Sweep()
    {
        foreach (var (mesh, gpuMesh) in _meshes)
        {
            if (!mesh.IsReleased) continue;
            gpuMesh.Dispose();
            _meshes.Remove(mesh);
        }
    }

    public void Dispose()
    {
        _shader.Dispose();
        foreach (var mesh in _meshes.Values) mesh.Dispose();
    }
}
