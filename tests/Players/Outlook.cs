using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;

namespace Players;

/// <summary>Where stronger heads are bound for, as one sees it who looks ahead: he passes them and needn't flee from each.</summary>
/// <param name="threats">Those in the picture.</param>
/// <param name="foresight">Seconds that he thinks ahead.</param>
internal sealed class Outlook(FieldManager match, IEnumerable<EnemySnake> threats, float foresight)
{
    private const int Directions = 16;
    private const float WallAhead = 0.4f; // seconds
    private const float SafeDistance = 3; // sizes of both snakes

    /// <summary>All ways that he thinks of, of length 1.</summary>
    public static readonly Vector2[] Ways = [.. Enumerable.Range(0, Directions)
        .Select(static number => MathF.SinCos(MathF.Tau * number / Directions)).Select(static way => new Vector2(way.Sin, way.Cos))];

    private readonly PlayerSnake _player = match.Player;
    private readonly EnemySnake[] _threats = [.. threats];

    /// <summary>Whether nobody stronger comes near him on his way.</summary>
    public bool IsSafe(Vector2 way) => RoomOn(way) > SafeDistance;

    /// <summary>The way with the most room that doesn't end at a wall: from there he would bounce back at his hunter.</summary>
    public Vector2 Flee() => Ways.MaxBy(way => IsOpen(way) ? RoomOn(way) : 0);

    private static Vector3 OnGround(Vector2 way) => new(way.X, 0, way.Y);

    private bool IsOpen(Vector2 way) => match.IsInsideField(
        _player.HeadPosition + (OnGround(way) * ((WallAhead * _player.FinalSpeed) + _player.BaseStat.Scale.X)), false);

    private float RoomOn(Vector2 way) =>
        _threats.Select(threat => RoomBeside(threat, OnGround(way) * _player.FinalSpeed)).DefaultIfEmpty(float.MaxValue).Min();

    // How close they come, should both go on straight ahead.
    private float RoomBeside(EnemySnake threat, Vector3 move)
    {
        var apart = threat.HeadPosition - _player.HeadPosition;
        var drift = (threat.BaseInfo.HeadTF.Forward * threat.FinalSpeed) - move;
        float nearest = Math.Clamp(-Vector3.Dot(apart, drift) / drift.LengthSquared(), 0, foresight);
        return (apart + (drift * nearest)).Length() / (threat.BaseStat.Scale.X + _player.BaseStat.Scale.X);
    }
}
