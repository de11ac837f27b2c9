using System.Numerics;
using Coilrun;
using Coilrun.Field;
using Engine;
using Engine.Drawing;
using Players;

namespace Balance;

/// <summary>Looks over a player's shoulder and notes what a match was like.</summary>
internal sealed class MatchWatch(Host host, FieldManager match)
{
    private const double LookInterval = 0.25; // seconds
    private const float TooMuchSky = 0.2f; // of the picture
    private const float Quarter = 0.25f;

    private readonly int _firstLevel = match.Player.BaseStat.Level;
    private readonly Sight _sight = new(host);
    private readonly GroundPlane _ground = host.FindAll<GroundPlane>()[^1];
    private readonly List<float> _growths = [];
    private readonly List<int> _levels = [];
    private readonly List<int> _bestRivals = [];
    private float _mapScale = match.GetMapScale();
    private double _start = double.NaN;
    private double _nextLook;
    private Views _small;
    private Views _grown;
    private double? _firstBite;
    private double? _firstKill;
    private float? _bossPassed;

    /// <summary>What it has noted so far, without the match itself: hundreds of them would fill the memory.</summary>
    public MatchNotes Notes => new(_firstBite, _firstKill, _bossPassed, _growths, _levels, _bestRivals, _small, _grown);

    /// <summary>To be called in every frame.</summary>
    public void Look()
    {
        if (match.Progress == 0 || match.Player.IsDead || match.Outcome is not null || match.IsPaused) return;
        double now = host.Clock.Time;
        if (double.IsNaN(_start)) _start = now;
        int level = match.Player.BaseStat.Level;
        if (level > _firstLevel) _firstBite ??= now - _start;
        if (match.Player.KillCount > 0) _firstKill ??= now - _start;
        if (level >= match.BossLevel) _bossPassed ??= match.Progress;
        if (match.GetMapScale() > _mapScale) _growths.Add(match.Progress);
        _mapScale = match.GetMapScale();
        if (match.Progress >= (_levels.Count + 1) * Quarter)
        {
            _levels.Add(level);
            _bestRivals.Add(_sight.Rivals.Select(static rival => rival.BaseStat.Level).DefaultIfEmpty().Max());
        }

        if (now < _nextLook) return;
        _nextLook = now + LookInterval;
        var view = new Views(
            1,
            _sight.Rivals.Count(static rival => CameraManager.Instance.IsInViewport(rival.HeadPosition)),
            ShareOfSky() > TooMuchSky ? 1 : 0);
        if (_growths.Count == 0) _small += view;
        else _grown += view;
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
