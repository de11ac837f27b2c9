/*
 * Lengthens a snake by one pooled part at the tail, or shortens it from a given place backwards.
 * AddBody gets a spot from FindPlaceBehind, dresses the new part as the tail and appends both the
 * part and its position to Parts. CutBody works from the end towards the head, leaving flesh where
 * each part lay and handing the part back to the pool. Both invoke their callback last, when Parts
 * already holds the new state.
 */
using System.Numerics;
using Coilrun.Field;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>The parts behind the head. They come and go at the tail.</summary>
public abstract partial class BaseSnake
{
    private const float TurnWhileAddingBody = 15; // degrees
    private const int MostTurnsWhileAddingBody = 24;

    public Vector3 GetTailPos() => Parts.Last?.WorldPos ?? HeadPosition;

    /// <summary>Adds a part behind the tail.</summary>
    public void AddBody()
    {
        if (Parts.Last is not { } tail || tail.IsGone()) return;
        var position = FindPlaceBehind(tail);
        // The pool is asked last, so a closed context takes no part out of it.
        if (BaseContext.IsClosed() || BodyPool.Instance.Get() is not { } part) return;
        part.EnableCollider = true;
        // The old tail becomes an ordinary body part, unless it is the head, which keeps its own
        // mesh.
        if (tail != Head) tail.SetMesh(Skin.GetMesh(EPartType.Body, Parts.PartCount - 1));
        part.Init(new PartContext(BaseInfo, Collision.OnBodyEnterSelf), null);
        part.WorldPos = position;
        part.Transform.Rotation = Space.Look(tail.Transform.Position - position);
        part.Transform.LocalScale = tail.OriginScale;
        part.SetMesh(Skin.GetMesh(EPartType.Tail));
        part.SetMaterial(Skin.Material);
        part.SceneObject.SetActive(true);
        Parts.AddLast(part);
        Parts.AddLast(position);
        Invoke(ECallbackType.OnAddBody);
    }

    /// <summary>Cuts off a part and all behind it, which falls to the ground as something to eat.</summary>
    /// <param name="cutterType">Whose bite it was, which changes nothing.</param>
    public void CutBody(SnakePart body, ESnakeType cutterType)
    {
        if (!IsActiveState(ESnakeState.Invincible)) CutBody(Parts.FindNode(body));
    }

    /// <summary>
    /// Cuts by index without asking for invincibility. Place 0 is the head and is refused, so the
    /// cast below never meets it. With 6 parts, place 4 removes 5 and then 4, and the ink appears
    /// once, at 4.
    /// </summary>
    public void CutBody(int place)
    {
        if (place < 1 || place >= Parts.PartCount) return;
        while (Parts.PartCount > place)
        {
            var part = (SnakeBody)Parts.Last!;
            Parts.RemoveLast();
            Parts.Remove(part);
            if (Parts.PartCount == place)
                FieldFXPool.Instance.TrySpawnInk(Skin.ColorType, part.WorldPos, BaseStat.Scale * 3, kill: false);
            BaseContext.SpawnFlesh(part.WorldPos, BaseStat.Scale, Skin.FleshMaterial);
            BodyPool.Instance.Return(part);
        }

        if (place > 1) Parts.Last!.SetMesh(Skin.GetMesh(EPartType.Tail));
        Invoke(ECallbackType.OnRemoveBody);
    }

    protected void AddBodies(int count)
    {
        for (int i = 0; i < count; i++) AddBody();
    }

    /// <summary>
    /// Turns by 15 degrees until a spot lies inside the field; 24 turns make the full 360. A tail
    /// that is itself outside gets the spot straight behind it, unchecked.
    /// </summary>
    private Vector3 FindPlaceBehind(SnakePart tail)
    {
        var from = tail.Transform.Position;
        var forward = tail.Transform.Forward;
        var first = Behind();
        if (!BaseContext.IsInsideField(from, false)) return first;
        var place = first;
        for (int turns = 0; !BaseContext.IsInsideField(place, false); turns++)
        {
            // All around the tail lies outside: better there than nowhere.
            if (turns == MostTurnsWhileAddingBody) return first;
            forward = Vector3.Transform(forward, Space.FromEuler(0, TurnWhileAddingBody, 0));
            place = Behind();
        }

        return place;

        Vector3 Behind() => new(from.X - forward.X * Parts.PartDistance, 0, from.Z - forward.Z * Parts.PartDistance);
    }
}
