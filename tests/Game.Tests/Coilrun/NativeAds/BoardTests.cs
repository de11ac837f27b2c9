/*
 * Plays a match with the boards switched on and checks which events reach a listener of
 * NativeAdsCallback. Press touches the middle of a board, and its drag decides whether that is a
 * click or steering.
 */
using System.Numerics;
using Coilrun;
using Coilrun.NativeAds;
using Engine.Drawing;
using Ostrel.Ads.Native;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.NativeAds;

/// <summary>The boards as a player meets them in a match.</summary>
public sealed class BoardTests
{
    [Fact]
    public void A_click_on_a_board_is_told_by_name_but_neither_steering_nor_one_on_a_button_before_it()
    {
        using var run = new GameRun(remote: new Dictionary<string, string> { [RemoteConfig.NA_INGAME_ON] = "1" });
        run.StartMatch();
        var events = new List<string>();
        NativeAdsCallback.Instance.RegisterNativeEvent(events.Add);
        run.RunUntil(() => events.Count == 2, 10);
        Assert.Equal(["OnAdPaidEvent", "OnAdPaidEvent"], events);
        // The two paid events are cleared away, so the checks below count clicks only.
        events.Clear();

        Press(run, drag: 0);
        Assert.Equal(["OnAdClicked"], events);
        // The pointer moves 200 before it lets go, so no event is added to the one of the first
        // click.
        Press(run, drag: 200);
        Assert.Single(events);
        // Now the stick is like any button.
        run.Host.FindActive<NativeAd_ClickFriendlyUI>()[0].Destroy();
        Press(run, drag: 0);
        Assert.Single(events);

        // This events.Add is a new delegate, but equal to the registered one, since target and
        // method are the same. That is how it can be found and removed.
        NativeAdsCallback.Instance.UnregisterNativeEvent(events.Add);
        NativeAdsCallback.Instance.OnNativeEvent("OnAdClicked");
        Assert.Single(events);
    }

    // In the lower half, where nothing but the stick lies over the arena.
    private static void Press(GameRun run, float drag)
    {
        run.Match!.Player.ArrangeParts(new Vector3(0, 0, -190), Vector3.UnitX);
        run.Run(1);
        var picture = run.Host.FindAll<IngameNativeAdsObject>().MinBy(static board => board.Transform.Position.Z)!.GetInChildren<WorldPicture>()!;
        // The middle of the picture lies half its height above its own origin; the camera turns
        // that point into a place on the screen for the pointer.
        var middle = CameraManager.Instance.WorldToScreenPoint(picture.Transform.TransformPoint(new Vector3(0, picture.Height / 2, 0)));
        var place = new Vector2(middle.X, middle.Y);
        run.Host.Pointer.Press(place);
        run.Run(0.1);
        run.Host.Pointer.Move(place - new Vector2(0, drag));
        run.Host.Pointer.Release(place - new Vector2(0, drag));
        run.Run(0.1);
    }
}
