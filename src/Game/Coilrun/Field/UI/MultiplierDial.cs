using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>The segments of a wheel of multipliers. The one to which the arrow points lights up.</summary>
/// <param name="borders">The arrow's angles between them, from the left, with both ends: one more than segments.</param>
/// <param name="values">What each multiplies by.</param>
/// <param name="blocks">What lights up.</param>
/// <param name="labels">What says the values.</param>
/// <param name="bounceCurve">How a label jumps.</param>
public sealed class MultiplierDial(
    IReadOnlyList<float> borders, IReadOnlyList<int> values, IReadOnlyList<SceneObject> blocks, IReadOnlyList<Text> labels, Curve bounceCurve)
{
    private const float BounceSize = 1.15f;
    private const float BounceTime = 0.1f; // seconds
    private const float FadedAlpha = 0.6f;

    private int? _segment;

    public float First => borders[0];

    public float Last => borders[^1];

    /// <summary>What the arrow points at, from the beginning on.</summary>
    public int Value => values[_segment ?? 0];

    /// <returns>Whether this is another segment than before.</returns>
    public bool Point(float angle)
    {
        int segment = FindSegment(borders, angle);
        if (segment == _segment) return false;
        _segment = segment;
        for (int i = 0; i < values.Count; i++)
        {
            blocks[i].SetActive(i == segment);
            labels[i].Color = Color.White with { A = i == segment ? 1 : FadedAlpha };
            labels[i].Transform.LocalScale = Vector3.One;
        }

        // Above its neighbours, as it is larger.
        blocks[segment].Transform.Parent?.SetAsLastSibling();
        labels[segment].StartRoutine(
            SimpleLerp.Co_BounceScale(labels[segment].Transform, new Vector3(BounceSize), bounceCurve, BounceTime));
        return true;
    }

    /// <summary>Says the next segment anew, also when it is the same.</summary>
    public void Forget() => _segment = null;

    public static int FindSegment(IReadOnlyList<float> borders, float angle)
    {
        int segment = 0;
        while (segment < borders.Count - 2 && angle < borders[segment + 1]) segment++;
        return segment;
    }
}
