/*
 * Checks scaling of pictures and saving what a camera sees. The second test plays the graphics
 * device itself: it steps the host, hands pixels to the waiting reader, and steps again before it
 * looks for the file.
 */
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class PictureTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Four columns from two: the bilinear way samples at x * (2 - 1) / 4, giving 0, 50, 100 and
    /// 150, so the full 200 isn't reached. The other way takes column x * 2 / 4, cut to a whole
    /// number.
    /// </summary>
    [Theory]
    [InlineData(true, new byte[] { 0, 50, 100, 150 })]
    [InlineData(false, new byte[] { 0, 0, 200, 200 })]
    public void Pictures_change_their_size(bool useBilinear, byte[] reds)
    {
        var picture = new Texture(2, 1, [0, 0, 0, 255, 200, 0, 0, 255]);
        var larger = TextureScaleUtil.ChangeScale(picture, 4, 3, useBilinear)!;
        Assert.Equal((4, 3), (larger.Width, larger.Height));
        // Each fourth byte is a red one. The source has a single row, so all three rows are alike.
        Assert.Equal([.. reds, .. reds, .. reds], larger.Pixels!.Where((_, i) => i % 4 == 0));
    }

    [Fact]
    public void A_photograph_leaves_the_camera_as_it_was()
    {
        // The folder "new" doesn't exist yet, so saving has to create it.
        string folder = Path.Combine(Directory.CreateTempSubdirectory("photos").FullName, "new");
        var camera = new SceneObject("Camera").Add<Camera>();
        ScreenShotUtil.SaveScene(folder, "shot", camera, 2);
        _host.Step(1 / 60.0);
        var drawn = _host.DrawList.Shots.Single(shot => shot.Target is not null).Target!;
        drawn.TakeReaders()!(new byte[16]);
        _host.Step(1 / 60.0);

        Assert.Equal([0x89, (byte)'P', (byte)'N', (byte)'G'], File.ReadAllBytes(Path.Combine(folder, "shot.png"))[..4]);
        // The target is released, and the next frame draws once, without a target.
        Assert.Equal((true, null), (drawn.IsReleased, Assert.Single(_host.DrawList.Shots).Target));
        Directory.Delete(Path.GetDirectoryName(folder)!, recursive: true);
    }
}
