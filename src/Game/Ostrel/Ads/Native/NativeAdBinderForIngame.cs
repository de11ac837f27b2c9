/*
 * Puts the picture on a board in the scene, and tests a click by projecting the board's corners
 * into screen pixels.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.Ads.Native;

/// <summary>For a board in the world.</summary>
public sealed class NativeAdBinderForIngame : NativeAdBinder
{
    public WorldPicture Board { get; init; } = null!;

    protected override string Place => "Ingame";

    protected override void SetPicture(Picture picture) => Board.Picture = picture;

    protected override bool Covers(Vector2 screen, Widget? touched)
    {
        if (touched is not null || Host.FindActive<Camera>().Find(static camera => camera.Target is null) is not { } camera) return false;
        // The board's origin is the middle of its lower edge: width 2 and height 1 give the
        // corners (-1, 0) and (1, 1).
        return Rect.Between(Find(-Board.Width / 2, 0), Find(Board.Width / 2, Board.Height)).Contains(screen);

        Vector2 Find(float x, float y) => camera.WorldToScreenPoint(Board.Transform.TransformPoint(new Vector3(x, y, 0))).AsVector2();
    }
}
