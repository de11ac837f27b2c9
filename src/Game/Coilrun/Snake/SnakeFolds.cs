using System.Numerics;
using Engine;

namespace Coilrun.Snake;

/// <summary>
/// Where a snake has turned right round. It would slide back through its own body there, so what still comes the old way is seen
/// a body's width aside while the head crawls past. Contacts stay on the way itself.
/// </summary>
public sealed class SnakeFolds
{
    private const float SharpTurn = -0.35f; // cosine

    // Part distances, like all lengths here.
    private const float Width = 1.65f;
    private const float Nearer = 0.35f; // more of it towards the viewer, or the body hides the head
    private const float Bow = 1.8f; // from the turn to where the body lies fully aside
    private const float Ahead = 2; // of the head it already does
    private const float Fade = 4;
    private const float Sure = 0.3f; // before that, the way on from the last point may be any
    private const float Near = 10; // a turn so short ago still has its body beside the head

    private readonly List<Fold> _folds = []; // the newest last
    private int _points;

    public bool IsEmpty => _folds.Count == 0;

    public void Clear() => _folds.Clear();

    /// <summary>The path has one more point, and the turns lie further back on it.</summary>
    public void CountPoint() => _points++;

    /// <summary>Looks whether the head is turning right round.</summary>
    /// <param name="path">On which it goes.</param>
    /// <param name="way">From the newest point to the head, of length 1.</param>
    /// <param name="covered">How far it has come from there.</param>
    public void Watch(SnakePath path, Vector3 way, float covered)
    {
        // A part may still stand on the last bit of a turn that has left the path.
        if (_folds.Count > 0 && IndexOf(_folds[0]) > path.Count + 1) _folds.RemoveAt(0);
        if (covered < Sure || path.Count < 3 || (_folds.Count > 0 && IndexOf(_folds[^1]) < 2)) return;
        // A hand takes a moment to turn the stick: then one point lies in the middle of the turn.
        var last = Space.Normalize(path[0] - path[1]);
        if (Vector3.Dot(last, way) < SharpTurn) Add(0, covered, last, way);
        else if (Space.Normalize(path[1] - path[2]) is var before && Vector3.Dot(before, way) < SharpTurn) Add(0.5f, covered, before, last + way);
    }

    /// <summary>How far beside its place a part is seen.</summary>
    /// <param name="path">On which it stands.</param>
    /// <param name="part">Its place in the body.</param>
    /// <param name="covered">How far the head has come from the newest point.</param>
    public Vector3 ShiftOf(SnakePath path, int part, float covered)
    {
        var shift = Vector3.Zero;
        float place = part - covered;
        for (int i = _folds.Count - 1; i >= 0; i--)
        {
            float turn = IndexOf(_folds[i]), behind = place - turn, head = turn + covered;
            if (behind <= 0) break;
            float share = Smooth(behind / Bow) * Smooth((head - _folds[i].Begun) / Ahead) * (1 - Smooth((behind - head - Ahead) / Fade));
            if (share <= 0) continue;
            // Where both ways lie apart by themselves, there is less to do.
            float beside = MathF.Min(behind, head);
            float gap = MathF.Abs(Vector3.Dot(path.PointAt(turn + beside) - path.PointAt(turn - beside), _folds[i].Side));
            float width = (Width + (Nearer * MathF.Max(-_folds[i].Side.Z, 0))) * path.PartDistance;
            shift = Vector3.Lerp(shift, _folds[i].Side * MathF.Max(width - gap, 0), share);
        }

        return shift;
    }

    private static float Smooth(float share)
    {
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - (2 * share));
    }

    // How many points ago.
    private float IndexOf(Fold fold) => _points - fold.Point;

    private void Add(float index, float covered, Vector3 before, Vector3 way)
    {
        var side = Space.Normalize(new Vector3(-before.Z, 0, before.X));
        float lean = Vector3.Dot(way, side);
        bool isOther;
        // The old way lies on the outer side. Straight back, it lies where no other one does, or behind the head, which stays in sight.
        if (MathF.Abs(lean) > 0.1f) isOther = lean > 0;
        else if (_folds.Count > 0 && IndexOf(_folds[^1]) < Near) isOther = Vector3.Dot(_folds[^1].Side, side) > 0;
        else isOther = side.Z < 0;
        _folds.Add(new Fold(_points - index, index + covered, isOther ? -side : side));
    }

    /// <param name="Point">The number of the path's point at which it lies.</param>
    /// <param name="Begun">How far the head was behind it when it was noticed.</param>
    /// <param name="Side">To which the old way gives way.</param>
    private readonly record struct Fold(float Point, float Begun, Vector3 Side);
}
