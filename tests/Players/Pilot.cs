using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Players;

/// <summary>
/// A simulated player. He sees what is on the screen, but looks about only now and then, as people do: then he goes where most can be
/// eaten, and not where somebody stronger is bound for.
/// </summary>
/// <param name="seed">His own chance, so that the game's stays untouched.</param>
/// <param name="lookInterval">Seconds between two looks.</param>
/// <param name="foresight">Seconds that he thinks ahead.</param>
/// <param name="breadth">
/// The cosine of the widest angle at which a thing still speaks for going that way: the less, the more he sees of the feast.
/// </param>
/// <param name="oversights">The share of stronger rivals that he fails to notice in a look.</param>
public sealed class Pilot(int seed, float lookInterval, float foresight, float breadth, float oversights)
{
    /// <summary>How far he pulls the stick, in pixels.</summary>
    public const float PullLength = 120;

    private const float FromWall = 12; // units
    private const float Prey = 4; // what a weaker head is worth, in pieces of feed
    private const float Pickup = 3; // and what a pickup is

    /// <summary>Where he holds it.</summary>
    public static readonly Vector2 Grip = new(Screen.Width * 0.4f, Screen.Height * 0.25f);

    private readonly Chance _chance = new(seed);
    private readonly float[] _gains = new float[Outlook.Ways.Length]; // what there is to eat on each way
    private double _nextLook;
    private FieldManager? _match;
    private Sight _sight = null!; // there from the first look at a match on

    private bool IsAlongWalls { get; init; }

    /// <summary>One who goes where the feast is and hardly minds the others.</summary>
    public static Pilot Careless(int seed) => new(seed, lookInterval: 2.2f, foresight: 0.3f, breadth: 0.82f, oversights: 0.9f);

    public static Pilot Decent(int seed) => new(seed, lookInterval: 0.5f, foresight: 0.6f, breadth: 0.75f, oversights: 0.2f);

    public static Pilot Good(int seed) => new(seed, lookInterval: 0.25f, foresight: 1.2f, breadth: 0.4f, oversights: 0);

    /// <summary>One who goes around along the walls and minds nothing else.</summary>
    public static Pilot AlongWalls(int seed) =>
        new(seed, lookInterval: 0.25f, foresight: 0, breadth: 0, oversights: 0) { IsAlongWalls = true };

    public void Steer(GameRun run) => Steer(run.Host, run.Match);

    /// <summary>To be called in every frame.</summary>
    public void Steer(Host host, FieldManager? running)
    {
        if (host.Clock.Time < _nextLook || running is not { IsPaused: false } match || match.Player.IsDead) return;
        _nextLook = host.Clock.Time + (lookInterval * _chance.Range(0.7f, 1.3f));
        if (_match != match) (_match, _sight) = (match, new Sight(host));
        var direction = IsAlongWalls ? FollowWalls(match, match.Player.HeadPosition) : Decide(match, _sight, match.Player);
        if (!_sight.IsStickHeld) host.Pointer.Press(Grip);
        host.Pointer.Move(Grip + (direction * PullLength));
    }

    public void LetGo(GameRun run) => run.Host.Pointer.Release(Grip);

    private static Vector2 Flat(Vector3 v) => new(v.X, v.Z);

    // Always along the nearest wall, and closer to it as long as it is far away.
    private static Vector2 FollowWalls(FieldManager match, Vector3 head)
    {
        var outward = MathF.Abs(head.X) > MathF.Abs(head.Z)
            ? new Vector3(MathF.CopySign(1, head.X), 0, 0) : new Vector3(0, 0, MathF.CopySign(1, head.Z));
        var along = new Vector3(-outward.Z, 0, outward.X);
        return Flat(Space.Normalize(match.IsInsideField(head + (outward * FromWall), false) ? along + outward : along));
    }

    private Vector2 Decide(FieldManager match, Sight sight, PlayerSnake player)
    {
        var head = Flat(player.HeadPosition);
        var threats = new List<EnemySnake>();
        Array.Clear(_gains);
        foreach (var rival in sight.Rivals)
        {
            var way = Flat(rival.HeadPosition) - head;
            if (!IsSeen(way)) continue;
            if (rival.BaseStat.Level < player.BaseStat.Level) Weigh(way, Prey);
            else if (_chance.Range(0f, 1f) >= oversights) threats.Add(rival);
        }

        foreach (var item in sight.FindItems())
        {
            var way = Flat(item.Transform.Position) - head;
            if (IsSeen(way)) Weigh(way, IsPickup(item) ? Pickup : 1);
        }

        var outlook = new Outlook(match, threats, foresight);
        var (goal, best) = (Vector2.Zero, 0f);
        for (int i = 0; i < _gains.Length; i++)
            if (_gains[i] > best && outlook.IsSafe(Outlook.Ways[i])) (goal, best) = (Outlook.Ways[i], _gains[i]);
        if (goal != Vector2.Zero) return goal;
        return threats.Count > 0 ? outlook.Flee() : Space.Normalize(-head);

        // It speaks for the ways that lead close by, and what is near speaks loudest.
        void Weigh(Vector2 way, float worth)
        {
            float distance = way.Length() + player.BaseStat.Scale.X;
            for (int i = 0; i < _gains.Length; i++)
            {
                float closeness = Vector2.Dot(way, Outlook.Ways[i]) / distance;
                if (closeness > breadth) _gains[i] += worth / distance * (closeness - breadth);
            }
        }
    }

    private static bool IsPickup(FieldItem item) => item.Type is EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet;

    // What the camera shows, roughly.
    private static bool IsSeen(Vector2 way)
    {
        float size = CameraManager.Instance.OrthographicSize;
        return MathF.Abs(way.X) < 0.6f * size && MathF.Abs(way.Y) < 1.4f * size;
    }
}
