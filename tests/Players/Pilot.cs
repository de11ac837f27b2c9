using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Players;

/// <summary>A simulated player. He sees what is on the screen, and looks about only now and then, as people do.</summary>
/// <param name="seed">His own chance, so that the game's stays untouched.</param>
/// <param name="lookInterval">Seconds between two looks.</param>
/// <param name="caution">How far away a stronger head makes him turn, in its sizes.</param>
public sealed class Pilot(int seed, float lookInterval, float caution)
{
    private const float PullLength = 120; // pixels

    private static readonly Vector2 Grip = new(Screen.Width * 0.4f, Screen.Height * 0.25f);

    private readonly Chance _chance = new(seed);
    private double _nextLook;

    public static Pilot Careless(int seed) => new(seed, lookInterval: 0.7f, caution: 3);

    public static Pilot Decent(int seed) => new(seed, lookInterval: 0.35f, caution: 6);

    public static Pilot Good(int seed) => new(seed, lookInterval: 0.15f, caution: 9);

    /// <summary>To be called in every frame.</summary>
    public void Steer(GameRun run)
    {
        if (run.Host.Clock.Time < _nextLook || run.Match is not { IsPaused: false } match || match.Player.IsDead) return;
        _nextLook = run.Host.Clock.Time + (lookInterval * _chance.Range(0.7f, 1.3f));
        var direction = Decide(run.Host, match.Player);
        if (!run.Host.FindAll<Joystick>().Exists(stick => stick.IsHeld)) run.Host.Pointer.Press(Grip);

        run.Host.Pointer.Move(Grip + (direction * PullLength));
    }

    public void LetGo(GameRun run) => run.Host.Pointer.Release(Grip);

    private static Vector2 Flat(Vector3 v) => new(v.X, v.Z);

    private Vector2 Decide(Host host, PlayerSnake player)
    {
        var head = Flat(player.HeadPosition);
        var away = Vector2.Zero;
        var (goal, best) = (Vector2.Zero, float.MaxValue);
        foreach (var enemy in host.FindAll<EnemySnake>())
        {
            if (enemy.IsDead) continue;
            var way = Flat(enemy.HeadPosition) - head;
            float distance = way.Length();
            bool isStronger = enemy.BaseStat.Level > player.BaseStat.Level;
            if (isStronger && distance < caution * enemy.BaseStat.Scale.X) away -= Space.Normalize(way) / MathF.Max(distance, 1);
            else if (!isStronger) Weigh(way, distance * 0.8f);
        }

        if (away != Vector2.Zero) return Space.Normalize(away);
        foreach (var item in host.FindAll<FieldItem>())
            if (item.IsActiveAndEnabled)
                Weigh(Flat(item.Transform.Position) - head, Vector2.Distance(Flat(item.Transform.Position), head));
        return goal == Vector2.Zero ? Space.Normalize(-head) : Space.Normalize(goal);

        void Weigh(Vector2 way, float distance)
        {
            if (distance >= best || !IsSeen(way)) return;
            (goal, best) = (way, distance);
        }
    }

    // What the camera shows, roughly.
    private static bool IsSeen(Vector2 way)
    {
        float size = CameraManager.Instance.OrthographicSize;
        return MathF.Abs(way.X) < 0.6f * size && MathF.Abs(way.Y) < 1.4f * size;
    }
}
