using System.Numerics;
using Coilrun.Snake;

namespace Coilrun.Field;

/// <summary>All snakes of one match.</summary>
/// <param name="boss">None when there is no template for it: then the levels alone decide the duel.</param>
public sealed class FieldSnakes(PlayerSnake player, BossSnake? boss, EnemySnake[] enemies)
{
    private readonly BaseSnake[] _all = boss is null ? [player, .. enemies] : [player, boss, .. enemies];
    private readonly List<HeadInView> _headsInView = [];

    public PlayerSnake Player => player;

    public BossSnake? Boss => boss;

    /// <summary>In the order of the places where they start.</summary>
    public EnemySnake[] Enemies => enemies;

    /// <summary>The boss waits for its duel.</summary>
    public void StartMove()
    {
        player.StartMove();
        foreach (var enemy in enemies) enemy.StartMove();
    }

    public void StopMove()
    {
        player.StopMove();
        foreach (var enemy in enemies) enemy.StopMove();
    }

    public void SetPaused(bool isPaused)
    {
        foreach (var snake in _all) snake.SetPaused(isPaused);
    }

    /// <summary>They show no more growth than the arena has room for.</summary>
    public void NormalizeScaleLevel(int scaleLevelMax)
    {
        player.NormalizeScaleLevel(scaleLevelMax);
        foreach (var enemy in enemies) enemy.NormalizeScaleLevel(scaleLevelMax);
    }

    /// <summary>Gives their name plates letters that can be read on that ground.</summary>
    public void SetNameFont(FieldGround ground)
    {
        foreach (var snake in _all) snake.SetNameFont(ground.LevelTMP_Material, ground.LevelTMP_Color);
    }

    /// <summary>The heads that the player sees. The list is the same each time.</summary>
    public IReadOnlyList<HeadInView> FindHeadsInView()
    {
        var camera = CameraManager.Instance;
        _headsInView.Clear();
        foreach (var snake in _all)
        {
            if (snake == boss || snake.IsDead || snake.ReadablePlate is null) continue;
            var place = camera.WorldToScreenPoint(snake.HeadPosition);
            _headsInView.Add(new HeadInView(new Vector2(place.X, place.Y), snake == player || snake.IsWin(player.BaseStat.Level)));
        }

        return _headsInView;
    }

    /// <summary>Gives back all that they borrowed. Called before their objects go.</summary>
    public void Release()
    {
        foreach (var snake in _all)
        {
            snake.Release();
            snake.ClearBehavior();
        }
    }
}
