using System.Numerics;
using Coilrun.Field;
using Engine;
using Engine.Motion;

namespace Coilrun.Snake;

/// <summary>How he shows himself between two matches: longer than he is, which counts for nothing.</summary>
public sealed partial class PlayerSnake
{
    private const float ShrinkTime = 0.25f; // seconds
    private const float ShrinkLag = 0.02f;

    private int _lentParts;

    /// <summary>Lies down along a curve, with parts lent to him until he is lined up for something.</summary>
    /// <param name="length">From the head to the tail.</param>
    /// <param name="placeAt">Where the body lies so far behind the head.</param>
    public void LieDown(float length, Func<float, Vector3> placeAt)
    {
        _lentParts = Math.Max(1 + (int)(length / Parts.PartDistance) - Parts.PartCount, 0);
        AddBodies(_lentParts);
        SetHeadPosition(placeAt(0));
        SetHeadRotation(Space.Look(placeAt(0) - placeAt(Parts.PartDistance)));
        for (int i = 1; i < Parts.PartCount; i++)
        {
            var (part, ahead) = (Parts.Parts[i], Parts.Parts[i - 1]);
            part.WorldPos = placeAt(i * Parts.PartDistance);
            part.Transform.Rotation = Space.Look(ahead.WorldPos - part.WorldPos);
        }
    }

    public override void ArrangeParts(Vector3 startPos, Vector3 dir)
    {
        GiveBackParts();
        NamePlate?.ReturnToHead();
        base.ArrangeParts(startPos, dir);
    }

    /// <summary>Bites for fun.</summary>
    public void Nibble()
    {
        if (Head.TryPlayEatAnimation()) Parts.BounceBody();
    }

    /// <summary>Puts level and name on a place of the ground, until he is lined up.</summary>
    /// <param name="width">The width of the room there.</param>
    public void PlaceName(Vector3 place, float width) => NamePlate?.StandAt(place, width);

    private void GiveBackParts()
    {
        if (_lentParts == 0) return;
        // One after the other, from the tail: he draws it in.
        for (float delay = 0; _lentParts > 0 && Parts.Last is SnakeBody part; _lentParts--, delay += ShrinkLag)
        {
            Parts.RemoveLast();
            Parts.Remove(part);
            part.EnableCollider = false;
            part.ScaleTo(0, ShrinkTime).Delay(delay).OnDone(() => BodyPool.Instance.Return(part));
        }

        Parts.Last?.SetMesh(Skin.GetMesh(EPartType.Tail));
        Invoke(ECallbackType.OnRemoveBody);
    }
}
