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
        for (int i = 0; i < _centers.Length; i++)
        {
            for (int j = i + 1; j < _centers.Length; j++)
            {
                float reach = _radii[i] + _radii[j];
                if (Vector3.DistanceSquared(_centers[i], _centers[j]) <= reach * reach) touching++;
            }
        }

        return touching;
    }
}
