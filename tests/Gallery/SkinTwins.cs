using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine.Drawing;

namespace Gallery;

/// <summary>Finds skins that one could take for each other by their colours.</summary>
internal static class SkinTwins
{
    // Patterns of one, two, three, four and six parts repeat in it.
    private const int BodyParts = 12;

    // As the arena is seen.
    private static readonly Vector3 Camera = new(0, 0.7071f, -0.7071f);

    /// <summary>The closest pairs, each skin in one of them at most.</summary>
    public static IReadOnlyList<(SkinItem One, SkinItem Other)> Find(IReadOnlyList<SkinItem> skins, int count)
    {
        var colors = skins.Where(static skin => skin.MeshData is not null).Select(static skin => (Skin: skin, Colors: ColorsOf(skin.MeshData!))).ToArray();
        var pairs = from i in Enumerable.Range(0, colors.Length)
                    from j in Enumerable.Range(0, i)
                    orderby Distance(colors[i].Colors, colors[j].Colors)
                    select (One: colors[j].Skin, Other: colors[i].Skin);
        var found = new List<(SkinItem, SkinItem)>();
        var taken = new HashSet<SkinItem>();
        foreach (var (one, other) in pairs)
        {
            if (found.Count == count) break;
            if (taken.Contains(one) || taken.Contains(other)) continue;
            taken.UnionWith([one, other]);
            found.Add((one, other));
        }

        return found;
    }

    private static Vector3[] ColorsOf(SkinMeshData shapes) =>
    [
        AverageOf(shapes.GetMesh(EPartType.Head, 0)),
        .. Enumerable.Range(1, BodyParts).Select(place => AverageOf(shapes.GetMesh(EPartType.Body, 0, place))),
    ];

    // Heads are as large as three parts. Where along its body a pattern begins, nobody sees.
    private static float Distance(Vector3[] one, Vector3[] other)
    {
        float closest = float.MaxValue;
        for (int shift = 0; shift < BodyParts; shift++)
        {
            float sum = 3 * Vector3.Distance(one[0], other[0]);
            for (int i = 0; i < BodyParts; i++) sum += Vector3.Distance(one[1 + i], other[1 + ((i + shift) % BodyParts)]);
            closest = MathF.Min(closest, sum);
        }

        return closest;
    }

    private static Vector3 AverageOf(Mesh? mesh)
    {
        if (mesh is null) return default;
        var (sum, weight) = (Vector3.Zero, 0f);
        for (int i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
            float seen = Vector3.Dot(a.Normal + b.Normal + c.Normal, Camera) * Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length();
            if (a.Line > 0 || seen <= 0) continue;
            sum += seen * new Vector3(a.ColorAndGloss & 255, (a.ColorAndGloss >> 8) & 255, (a.ColorAndGloss >> 16) & 255);
            weight += seen;
        }

        return weight > 0 ? sum / weight : default;
    }
}
