using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;

namespace Coilrun.Field;

/// <summary>The ground that the player sees, or will see in a moment. It grows with the height of his camera.</summary>
internal readonly record struct FeedPicture(Vector3 Middle, Vector2 HalfSize)
{
    // Half a picture more on each side.
    private const float Surroundings = 2;

    public static FeedPicture Of(PlayerSnake player)
    {
        var camera = CameraManager.Instance;
        // The one towards which it moves: while the arena grows it shows something else for a moment.
        float size = camera.TargetOrthographicSize + camera.TargetOrthographicSize_Plus;
        float slope = MathF.Sin(camera.Transform.Euler.X * Space.Degree);
        return new FeedPicture(player.HeadPosition, new Vector2(size * Screen.Aspect, size / slope));
    }

    /// <summary>How many pictures a tile is large.</summary>
    public float PicturesOn(TileRect tile)
    {
        var size = tile.RightTop - tile.LeftBottom;
        return size.X * size.Z / (4 * HalfSize.X * HalfSize.Y);
    }

    /// <summary>Whether a tile lies in the picture or its surroundings.</summary>
    public bool IsNear(TileRect tile)
    {
        var reach = (tile.RightTop - tile.LeftBottom) / 2;
        var distance = Vector3.Abs(tile.Center - Middle) - reach;
        return distance.X < HalfSize.X * Surroundings && distance.Z < HalfSize.Y * Surroundings;
    }
}
