/*
 * Checks that a skin preview is filmed only while it is in view, that two previews keep out of
 * each other's picture, and that wide skins fit into the camera. Each test opens its previews
 * under the shared _view object through Open, which also puts on the first skin. It then steps the
 * host and reads the result from the draw list or from the studio's camera. The layers and
 * SkinManager are set up in the constructor, before any preview opens.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Preview;
using Coilrun.Skin;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Game.Tests.Coilrun.Preview;

public sealed class SkinPreviewTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();
    private readonly SceneObject _view = new("View");

    public SkinPreviewTests()
    {
        ObjectLayer.Register(_host.Contacts.Layers);
        SkinManager.Instance.Init();
    }

    /// <summary>
    /// Shots without a target are left out, so only what goes into a picture counts.
    /// </summary>
    private int CopiesDrawn => _host.DrawList.Shots.Where(shot => shot.Target is not null).Sum(shot => shot.Meshes.Sum(mesh => mesh.Solid.Count));

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("Preview/SkinPreview")]
    [InlineData("Preview/SkinPreview_Moving")]
    [InlineData("Preview/SkinPreview_SkinShop")]
    public void A_preview_films_its_snake_only_while_somebody_sees_it(string path)
    {
        var preview = Open(path);
        _host.Run(0.1);
        Assert.Empty(_host.DrawList.Shots);

        // Reading RT is what starts the filming: the same step before it drew nothing.
        var picture = preview.RT;
        _host.Run(0.1);
        Assert.True(CopiesDrawn > preview.BodyRenderer.Count);

        // As views do while they open.
        _view.Transform.LocalScale = new Vector3(0.01f);
        _host.Run(0.1);
        Assert.True(CopiesDrawn > preview.BodyRenderer.Count);

        _view.SetActive(false);
        _host.Run(0.1);
        Assert.Empty(_host.DrawList.Shots);

        preview.Release();
        Assert.True(picture.IsReleased);
    }

    [Fact]
    public void Two_previews_dont_get_into_each_others_picture()
    {
        var first = Open("Preview/SkinPreview");
        _ = first.RT;
        _host.Run(0.1);
        // One preview alone sets the measure. If either camera saw the other snake too, the sum
        // would exceed twice this number.
        int alone = CopiesDrawn;
        _ = Open("Preview/SkinPreview").RT;
        _host.Run(0.1);
        Assert.Equal(2 * alone, CopiesDrawn);
    }

    [Theory]
    [InlineData("Preview/SkinPreview")]
    [InlineData("Preview/SkinPreview_Moving")]
    [InlineData("Preview/SkinPreview_SkinShop")]
    public void Wide_skins_are_filmed_whole_and_the_next_one_as_large_as_ever(string path)
    {
        var preview = Open(path);
        var camera = preview.Studio.Camera;
        _ = preview.RT;
        _host.Run(2);
        // Taken with the first skin on. The test ends with that skin again, so a wide one must not
        // leave the camera enlarged.
        float usual = camera.OrthographicSize;
        var faults = new List<string>();
        foreach (var skin in SkinManager.Instance.GetSkinItems(ESkinGrade.Legend))
        {
            preview.RefreshSkin(skin);
            _host.Run(0.3); // one of them swims
            // Viewport coordinates run from 0 to 1 across the picture, so a point at 1.02 is cut
            // off. The looks are collected, and one run names every skin that fails.
            var seen = PreviewStudio.PointsOf(preview.Studio).Select(camera.WorldToViewportPoint);
            if (seen.Any(static point => point.X is < 0 or > 1 || point.Y is < 0 or > 1)) faults.Add(skin.Look.ToString());
        }

        Assert.Empty(faults);
        preview.RefreshSkin(SkinManager.Instance.GetAllSkinItems()[0]);
        Assert.Equal(usual, camera.OrthographicSize, 3);
    }

    private SkinPreview Open(string path)
    {
        var preview = ObjectUtil.OpenView<SkinPreview>(path, _view.Transform)!;
        preview.RefreshSkin(SkinManager.Instance.GetAllSkinItems()[0]);
        return preview;
    }
}
