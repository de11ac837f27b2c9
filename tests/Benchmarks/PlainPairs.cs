/*
 * Counts touching spheres by brute force, as a yardstick for the engine's contacts. The
 * constructor copies places and radii once, so Count doesn't see later moves, and it pays no heed
 * to layers.
 */
using System.Numerics;
using Engine;
using Engine.Contacts;

namespace Benchmarks;

/// <summary>What contacts are measured against: every pair in flat arrays.</summary>
internal sealed class PlainPairs
{
    private readonly SphereCollider[] _colliders;
    private readonly Vector3[] _centers;
    private readonly float[] _radii;

    public PlainPairs(Host host)
    {
        _colliders = [.. host.FindAll<SphereCollider>()];
        _centers = [.. _colliders.Select(one => one.Transform.Position)];
        _radii = [.. _colliders.Select(one => one.Radius)];
    }

    public int Count()
    {
        int touching = 0;
        ReadOnlySpan<Vector3> centers = _centers;
        ReadOnlySpan<float> radii = _radii;
        for (int i = 0; i < centers.Length; i++)
        {
            var center = centers[i];
            float radius = radii[i];
            // Starting behind i meets each pair once: 2360 spheres make 2360 * 2359 / 2 =
            // 2,783,620 tests.
            for (int j = i + 1; j < centers.Length; j++)
            {
                float reach = radius + radii[j];
                // Comparing squares saves the root; spheres that just touch count too.
                if (Vector3.DistanceSquared(center, centers[j]) <= reach * reach) touching++;
            }
        }

        return touching;
    }
}
