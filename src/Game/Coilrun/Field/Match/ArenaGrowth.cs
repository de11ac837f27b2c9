using System.Numerics;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>
/// Keeps the arena of one match as large as its player needs it: at home at once, and in the match before his eyes. How large that
/// is and how it is shown, <see cref="FieldExpander"/> knows.
/// </summary>
public sealed class ArenaGrowth(FieldExpander expander, FieldArena arena, FieldSnakes snakes)
{
    // Where they begin in the smallest arena: their places in the template.
    private readonly Vector3[] _enemyPositionOrigins =
        Array.ConvertAll(snakes.Enemies, static enemy => enemy.Transform.Parent!.Position);

    private GrowingMatch? _match;

    /// <summary>From the announcement on.</summary>
    public bool IsExpanding => expander.IsExpanding;

    /// <summary>So many growth steps may a snake show.</summary>
    public int ScaleLevelMax => expander.CurrScaleLevelMax;

    // Whoever knows how an arena grows sees no clouds and less of it.
    private static bool IsNew => FieldExpander.LoadScore() < RemoteConfig.DB_EXPAND_FX_ATTEMPT.RemoteConfigAsInt();

    public void Init()
    {
        expander.InitMapInfo(snakes.Player.BaseStat.Level);
        if (IsNew) arena.SpreadCloud();
        Expand(arena.MapScale);
        GrowPlayer();
    }

    /// <summary>With a higher start level the match may begin in a larger arena.</summary>
    public void Refresh()
    {
        FitPlayer();
        SpreadEnemies();
    }

    /// <summary>The same for a player whose growth begins anew.</summary>
    public void Restart()
    {
        FitPlayer();
        GrowPlayer();
    }

    /// <summary>From now on it grows whenever the player has outgrown it.</summary>
    public void Start(GrowingMatch match)
    {
        _match = match;
        if (IsNew) expander.StartExpand1(match);
        else expander.StartExpand2(match);
    }

    public void Stop()
    {
        if (_match is not null) expander.StopExpand(_match);
    }

    /// <summary>The camera would step back for a larger form before the arena has grown.</summary>
    public void HoldCamera()
    {
        if (!IsNew && expander.IsOutgrownAt(snakes.Player.BaseStat.Level)) FieldExpander.LockSize();
    }

    /// <summary>Remembers a match in which the player saw it grow.</summary>
    public void SaveScore()
    {
        if (expander.SessionViewCount > 0) FieldExpander.SaveScore(FieldExpander.LoadScore() + 1);
    }

    private void FitPlayer()
    {
        if (!expander.TryRefreshMapInfo(snakes.Player.BaseStat.Level)) return;
        Expand(expander.ScaleRatio);
        snakes.NormalizeScaleLevel(expander.CurrScaleLevelMax);
    }

    private void GrowPlayer()
    {
        snakes.Player.ApplyExpandFieldSpeedScale(expander.CurrSpeedScale);
        snakes.Player.ApplyExpandField(Vector3.Zero, expander.CurrScaleLevelMax);
        SpreadEnemies();
    }

    private void Expand(float ratio)
    {
        arena.ApplyExpandField(ratio);
        snakes.Boss?.ApplyExpandField(Vector3.Zero, ratio);
        snakes.Player.ApplyExpandFieldSpeedScale(expander.CurrSpeedScale);
        foreach (var enemy in snakes.Enemies) enemy.ApplyExpandFieldSpeedScale(expander.CurrSpeedScale);
    }

    // A large player starts with as much room around him as a small one.
    private void SpreadEnemies()
    {
        const float RoomPerSize = 0.25f;
        float spread = Math.Max(arena.MapScale, snakes.Player.BaseStat.Scale.Y * RoomPerSize);
        foreach (var (enemy, origin) in snakes.Enemies.Zip(_enemyPositionOrigins))
        {
            var place = ExpanderUtil.ExpandPosition(origin, Vector3.Zero, spread);
            enemy.Transform.Parent!.Position = place;
            enemy.SetHeadPosition(place);
        }
    }
}
