using System.Numerics;
using Engine;

namespace Coilrun.Util;

/// <summary>The way of a snake that is only there to be looked at. Those of a match have a rounder one.</summary>
public static class HeadPath
{
    /// <summary>Lets the path of the parts follow the head. It keeps its length.</summary>
    /// <param name="path">Places at even distances, from the head to the tail.</param>
    /// <returns>The share of the way from each place to the one before that the parts have made.</returns>
    public static float Follow(List<Vector3> path, Vector3 head, float distance)
    {
        float gone = Vector3.Distance(head, path[0]);
        while (gone >= distance)
        {
            path.Insert(0, path[0] + (Space.Normalize(head - path[0]) * distance));
            path.RemoveAt(path.Count - 1);
            gone -= distance;
        }

        return Math.Clamp(gone / distance, 0, 1);
    }
}
