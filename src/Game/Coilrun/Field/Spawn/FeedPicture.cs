using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;

namespace Coilrun.Field;

/// <summary>The part of the arena that the player sees, or will see in a moment. It grows with the height of his camera.</summary>
internal readonly record struct FeedPicture
{
    private readonly Vector2 _halfSize;
    private readonly float _land;

    /// <param name="player">In the middle of it.</param>
    /// <param name="first">The arena's tile with the smallest x and the largest z.</param>
    /// <param name="last">The one in the opposite corner.</param>
    public FeedPicture(PlayerSnake player, TileRect first, TileRect last)
    {
        var camera = CameraManager.Instance;
        // The one towards which it moves: while the arena grows it shows something else for a moment.
        float size = camera.TargetOrthographicSize + camera.TargetOrthographicSize_Plus;
        _halfSize = new Vector2(size * Screen.Aspect, size / MathF.Sin(camera.Transform.Euler.X * Space.Degree));
        Middle = player.HeadPosition;
        _land = Overlap(Middle.X, _halfSize.X, first.LeftTop.X, last.RightBottom.X)
            * Overlap(Middle.Z, _halfSize.Y, last.RightBottom.Z, first.LeftTop.Z);
    }

    public Vector3 Middle { get; }

    /// <summary>How much of what lies in the picture belongs on a tile. At a wall all of it lies on this side.</summary>
    public float ShareOf(TileRect tile)
    {
        var size = tile.RightTop - tile.LeftBottom;
        return size.X * size.Z / _land;
    }

    /// <summary>Whether a tile lies in the picture, or in half a picture around it.</summary>
    public bool IsNear(TileRect tile)
    {
        const float Reach = 2;
        var distance = Vector3.Abs(tile.Center - Middle) - ((tile.RightTop - tile.LeftBottom) / 2);
        return distance.X < Reach * _halfSize.X && distance.Z < Reach * _halfSize.Y;
    }

    private static float Overlap(float middle, float half, float least, float most) =>
        MathF.Max(MathF.Min(middle + half, most) - MathF.Max(middle - half, least), half);
}
