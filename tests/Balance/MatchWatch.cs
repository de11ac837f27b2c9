using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;
using Players;

namespace Balance;

/// <summary>Looks over a player's shoulder and notes what a match was like.</summary>
internal sealed class MatchWatch(Host host, FieldManager match)
{
    private const float LookInterval = 0.25f; // seconds
    private const float TooMuchSky = 0.2f; // of the picture
    private const float Near = 0.5f; // pictures around the one that he sees
    private const float Quarter = 0.25f;

    private readonly Sight _sight = new(host);
    private readonly GroundPlane _ground = host.FindAll<GroundPlane>()[^1];
    private readonly List<float> _growths = [];
    private readonly List<int> _levels = [];
    private readonly List<int> _bestRivals = [];
    private readonly List<Look> _looks = [];
    private int _firstLevel;
    private float _mapScale = match.GetMapScale();
    private float _time; // seconds of the match: pauses don't count
    private float _lastFull;
    private double? _firstBite;
    private double? _firstKill;
    private float? _bossPassed;

    /// <summary>What it has noted so far, without the match itself: hundreds of them would fill the memory.</summary>
    public MatchNotes Notes => new(_firstLevel, _firstBite, _firstKill, _bossPassed, _growths, _levels, _bestRivals, [.. _looks]);

    private int BestRival => _sight.Rivals.Select(static rival => rival.BaseStat.Level).DefaultIfEmpty().Max();

    /// <summary>To be called in every frame.</summary>
    public void Look()
    {
        if (match.Progress == 0 || match.Player.IsDead || match.Outcome is not null || match.IsPaused) return;
        int level = match.Player.BaseStat.Level;
        if (_time == 0) _firstLevel = level;
        _time += host.Clock.DeltaTime;
        if (level > _firstLevel) _firstBite ??= _time;
        if (match.Player.KillCount > 0) _firstKill ??= _time;
        if (level >= match.BossLevel) _bossPassed ??= match.Progress;
        if (match.GetMapScale() > _mapScale) _growths.Add(match.Progress);
        _mapScale = match.GetMapScale();
        if (match.Progress >= (_levels.Count + 1) * Quarter)
        {
            _levels.Add(level);
            _bestRivals.Add(BestRival);
        }

        // When the time is up the arena is cleared for the duel.
        if (match.Progress < 1 && _time >= _looks.Count * LookInterval) _looks.Add(LookAbout());
    }

    private Look LookAbout()
    {
        var camera = CameraManager.Instance;
        int food = 0;
        bool hasPickup = false;
        // Thousands lie about, most of them far away.
        foreach (var item in FieldItemPool.Instance.GetActives())
        {
            if (item.IsCulling || !camera.IsInViewport(item.Transform.Position)) continue;
            if (item.Type is EFieldItemType.Feed or EFieldItemType.Feed_Physics or EFieldItemType.Flesh) food++;
            else hasPickup |= item.Type is EFieldItemType.Speed or EFieldItemType.Shield or EFieldItemType.Magnet;
        }

        if (food >= Balance.Look.EnoughFood) _lastFull = _time;
        return new Look(
            _time,
            food,
            _time - _lastFull,
            hasPickup,
            _sight.Rivals.Count(rival => camera.IsInViewport(rival.HeadPosition)),
            _sight.Rivals.Any(rival => rival.BaseStat.Level > match.Player.BaseStat.Level && camera.IsInViewport(rival.HeadPosition, Near)),
            _sight.Rivals.Count(),
            (float)BestRival / match.BossLevel,
            _growths.Count > 0,
            ShareOfSky() > TooMuchSky);
    }

    // Rays through a grid of points in the picture: those that miss the ground end in the sky.
    private float ShareOfSky()
    {
        const int Columns = 5, Rows = 30;
        var camera = CameraManager.Instance;
        var (middle, reach) = (_ground.Transform.Position, _ground.HalfSize * _ground.Transform.WorldScale.X);
        var ahead = Vector3.Transform(Vector3.UnitZ, camera.Rotation);
        int missed = 0;
        for (int i = 0; i < Columns * Rows; i++)
        {
            var viewport = new Vector3((i % Columns + 0.5f) / Columns, (i / Columns + 0.5f) / Rows, 0);
            var from = camera.ViewportToWorldPoint(viewport);
            var away = Vector3.Abs(from + (ahead * ((middle.Y - from.Y) / ahead.Y)) - middle);
            if (away.X > reach.X || away.Z > reach.Y) missed++;
        }

        return (float)missed / (Columns * Rows);
    }
}
