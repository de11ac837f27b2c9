using System.Numerics;

namespace Coilrun.Snake;

/// <summary>
/// Keeps the name plates of a match apart: the player's own and that of the nearest one who could eat him lie on top, the
/// others make way for whoever is nearer.
/// </summary>
public sealed class NamePlateOrder(PlayerSnake player, IReadOnlyList<EnemySnake> rivals)
{
    private readonly List<(float Distance, NamePlate Plate)> _shown = [];

    /// <param name="progress">The progress of the match, 0 to 1.</param>
    public void Refresh(float progress)
    {
        _shown.Clear();
        float nearest = float.MaxValue;
        int level = player.BaseStat.Level;
        Add(player, -2);
        foreach (var rival in rivals)
        {
            float distance = Vector3.Distance(rival.HeadPosition, player.HeadPosition);
            if (!Add(rival, distance)) continue;
            var plate = _shown[^1].Plate;
            plate.IsCovered = !NamePlateRules.IsWorthReading(rival.BaseStat.Level, level, progress);
            if (plate.IsCovered) _shown.RemoveAt(_shown.Count - 1);
            else if (rival.IsWin(level)) nearest = Math.Min(nearest, distance);
        }

        _shown.Sort((a, b) => Rank(a.Distance).CompareTo(Rank(b.Distance)));
        bool[] covered = NamePlateRules.FindCovered(_shown.ConvertAll(shown => shown.Plate.Bounds));
        for (int i = 0; i < covered.Length; i++) _shown[i].Plate.IsCovered = covered[i];

        float Rank(float distance) => distance == nearest ? -1 : distance;
    }

    private bool Add(BaseSnake snake, float distance)
    {
        if (snake.IsDead || snake.ReadablePlate is not { } plate) return false;
        _shown.Add((distance, plate));
        return true;
    }
}
