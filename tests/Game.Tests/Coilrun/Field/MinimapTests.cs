/*
 * Runs one match with a minimap hung under it and holds the map's camera against the player and
 * the main camera, then checks that Release takes away what Init added. The picture is fetched
 * before Release, so that it can still be asked afterwards whether it was freed.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Engine.Drawing;
using Ostrel.Util;
using Players;

namespace Game.Tests.Coilrun.Field;

public class MinimapTests
{
    [Fact]
    public void Map_looks_down_on_the_player_and_leaves_nothing_behind()
    {
        using var run = new GameRun();
        run.StartMatch();
        // Both counts have to be taken before the map exists, or its own camera and marks would
        // pass for old ones.
        int cameras = run.Host.FindAll<Camera>().Count;
        var player = run.Match!.Player;
        int marked = player.BaseInfo.HeadTF.Children.Count;
        var map = ObjectUtil.LoadAndInstantiate<Minimap>("Field/Minimap", run.Match.Transform)!;
        map.Init([player, .. run.Host.FindAll<EnemySnake>()]);
        run.Run(1);
        Assert.Equal(2 * CameraManager.Instance.OrthographicSize, map.RenderCamera.OrthographicSize, 0.1f);
        var middle = map.RenderCamera.WorldToViewportPoint(player.HeadPosition);
        Assert.True(Vector2.Distance(new Vector2(0.5f), new Vector2(middle.X, middle.Y)) < 0.001f);
        var picture = map.RawImage.Texture!;

        map.Release();
        run.Run(0.1);
        Assert.True(picture.IsReleased);
        Assert.Equal((cameras, marked), (run.Host.FindAll<Camera>().Count, player.BaseInfo.HeadTF.Children.Count));
    }
}
