/*
 * Checks which models a camera draws, how their copies are sorted into batches, and what models
 * hear about being seen. The constructor starts a host and sets up an orthographic camera at z =
 * -50 that ignores one layer. Tests add models at z = 0, run frames and then read the host's draw
 * list, which is filled by those frames. The allocation test calls the scenery directly instead,
 * to measure drawing alone.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class SceneryTests : IDisposable
{
    /// <summary>
    /// A layer number; the constructor clears bit 3 of the camera's mask, so models on this layer
    /// are not drawn.
    /// </summary>
    private const int Hidden = 3;

    private static readonly Mesh Ball = MeshOf("ball");
    private static readonly Mesh Box = MeshOf("box");

    private readonly Host _host = TestHost.Start();
    private readonly Camera _camera;

    public SceneryTests()
    {
        _camera = new SceneObject("camera").Add<Camera>();
        _camera.Transform.Position = new Vector3(0, 0, -50);
        _camera.OrthographicSize = 10;
        _camera.CullingMask &= ~(1 << Hidden);
    }

    /// <summary>
    /// Looked up anew at each use, since frames run in between. It is the fixture's camera only
    /// while no other camera draws before it.
    /// </summary>
    private Shot Shot => _host.DrawList.Shots[0];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void An_object_hears_once_when_it_leaves_the_view_and_once_when_it_is_back()
    {
        var model = Add(Ball, 0);
        var heard = new List<bool>();
        model.SeenChanged += heard.Add;

        // A model counts as seen from the start, so one that is in view has nothing to hear.
        Frames(2);
        Assert.Empty(heard);
        model.Transform.Position = new Vector3(30, 0, 0);
        Frames(2);
        Assert.Equal([false], heard);
        Assert.Empty(Shot.BatchOf(Ball).Solid.Items.ToArray());
        // The mesh reaches 1 unit to each side, so at scale 40 the model spans x from -10 to 70
        // and covers the view again without moving.
        model.Transform.LocalScale = new Vector3(40);
        Frames(2);
        Assert.Equal([false, true], heard);
        model.SceneObject.Layer = Hidden;
        Frames(2);
        Assert.Equal([false, true, false], heard);
    }

    [Fact]
    public void Whoever_hears_that_it_is_hidden_may_destroy_others()
    {
        var first = Add(Ball, 30);
        var second = Add(Ball, 31);
        bool secondHeard = false;
        // Both models start out of view and have the same news to hear. The first destroys the
        // second while the news is being told, and the second must then not be called.
        first.SeenChanged += _ => second.SceneObject.Destroy();
        second.SeenChanged += _ => secondHeard = true;
        Add(Ball, 0);

        Frames(2);

        Assert.False(secondHeard);
        Assert.Equal(1, Shot.BatchOf(Ball).Solid.Count);
    }

    [Fact]
    public void Copies_are_gathered_by_mesh_and_by_how_they_are_drawn()
    {
        var ground = new SceneObject("ground").Add<GroundPlane>();
        ground.Transform.Position = new Vector3(0, -5, 0);
        for (int i = 0; i < 3; i++)
        {
            Add(Ball, i);
            Add(Box, i);
        }

        // Half transparent goes to Faded; at alpha 0 the next ball is in no list at all.
        Add(Ball, 4).Material.Color = Color.White.WithAlpha(0.5f);
        Add(Ball, 5).Material.Color = Color.White.WithAlpha(0);
        // The box spans y from -9 to -7, wholly below the ground at -5, and so counts as Behind
        // instead of Solid.
        Add(Box, 6).Transform.Position = new Vector3(0, -8, 0);

        Frames(2);

        Assert.Equal((3, 1, 0), Counts(Ball));
        Assert.Equal((3, 0, 1), Counts(Box));
        Assert.Equal(2, Shot.Meshes.Count);
    }

    [Theory]
    [InlineData(true, -20, 55, 2)] // what lies behind an orthographic camera, too
    [InlineData(true, 55, 100, 1)]
    [InlineData(false, 0.01f, 100, 2)]
    [InlineData(false, 75, 100, 0)]
    public void A_camera_draws_what_lies_between_its_clip_planes(bool isOrthographic, float near, float far, int seen)
    {
        (_camera.IsOrthographic, _camera.NearClipPlane, _camera.FarClipPlane) = (isOrthographic, near, far);
        // Planes -20 to 55 take in -15 and 50, and 55 to 100 only 70. Each ball is at least 5
        // units from a plane, more than its reach of about 1.7, so none is cut by one.
        foreach (float distance in new[] { -15, 50, 70 })
            Add(Ball, 0).Transform.Position = _camera.Transform.Position + new Vector3(0, 0, distance);
        Frames(1);
        Assert.Equal(seen, Counts(Ball).Solid);
    }

    /// <summary>
    /// Opaque ignores alpha, even 0. Cutout draws all or nothing, with its limit between 0.4 and
    /// 0.6. Transparent fades.
    /// </summary>
    [Theory]
    [InlineData(ERenderMode.Opaque, 0, 1, 0)]
    [InlineData(ERenderMode.Cutout, 0.4f, 0, 0)]
    [InlineData(ERenderMode.Cutout, 0.6f, 1, 0)]
    [InlineData(ERenderMode.Transparent, 0.6f, 0, 1)]
    public void The_mode_of_a_material_says_what_its_alpha_does(ERenderMode mode, float alpha, int solid, int faded)
    {
        var material = Add(Ball, 0).Material;
        (material.RenderMode, material.Color) = (mode, Color.White.WithAlpha(alpha));
        Frames(1);
        Assert.Equal((solid, faded, 0), Counts(Ball));
    }

    [Fact]
    public void Cameras_draw_in_order_those_of_textures_first_and_hidden_ones_not_at_all()
    {
        var texture = new Texture(64, 32);
        var late = new SceneObject("late").Add<Camera>();
        late.Order = 1;
        var preview = new SceneObject("preview").Add<Camera>();
        (preview.Order, preview.Target) = (5, texture);
        new SceneObject("off").Add<Camera>().Enabled = false;

        Frames(1);

        // The preview comes first despite its order of 5, because it has a target. The disabled
        // camera leaves no shot, so four cameras give three.
        Assert.Equal([texture, null, null], _host.DrawList.Shots.Select(shot => shot.Target));
        Assert.Equal(late.Transform.Position, _host.DrawList.Shots[2].Lens.Position);
        // Taken from the texture: 64 / 32 = 2.
        Assert.Equal(2, preview.Aspect);
    }

    // The game moves thousands of parts: whatever a frame allocates ends in a hitch.
    [Fact]
    public void A_frame_allocates_nothing()
    {
        // The models stand at x from -10 to 9, so steps of 9 carry some over the edge of the view
        // and the batches change in size from frame to frame.
        var models = Enumerable.Range(0, 200).Select(i => Add(i % 2 == 0 ? Ball : Box, i % 20 - 10)).ToList();
        foreach (var model in models) model.SceneObject.Add<BlobShadow>();
        // A first run lets the lists grow to their full size. Its ten frames go forth and back
        // five times, so the measured run starts from the same places and needs no more room.
        MoveToAndFro();

        Assert.Equal(0, Allocations.Of(MoveToAndFro));

        void MoveToAndFro()
        {
            for (int frame = 0; frame < 10; frame++)
            {
                foreach (var model in models) model.Transform.Position += Vector3.UnitX * (frame % 2 == 0 ? 9 : -9);
                _host.Scenery.Draw(_host.DrawList);
            }
        }
    }

    /// <summary>
    /// One triangle whose corners reach from -1 to 1 on each axis; the tests reckon with that
    /// reach.
    /// </summary>
    private static Mesh MeshOf(string name) => new(
        name,
        [new MeshVertex { Position = -Vector3.One }, new MeshVertex { Position = Vector3.One }, new MeshVertex { Position = Vector3.UnitX }],
        [0, 1, 2]);

    private static Model Add(Mesh mesh, float x)
    {
        var model = new SceneObject(mesh.Name).Add<Model>();
        model.Transform.Position = new Vector3(x, 0, 0);
        model.Mesh = mesh;
        return model;
    }

    private (int Solid, int Faded, int Behind) Counts(Mesh mesh)
    {
        var batch = Shot.BatchOf(mesh);
        return (batch.Solid.Count, batch.Faded.Count, batch.Behind.Count);
    }

    private void Frames(int count)
    {
        for (int i = 0; i < count; i++) _host.Step(1 / 60.0);
    }
}
