using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Models;

namespace Coilrun.Skin;

/// <summary>How a snake poses for the picture of its skin: curled up, with the face to whoever looks.</summary>
public static class SkinFigure
{
    /// <summary>Between two parts of a body that lies still, of a part's radius.</summary>
    public const float Gap = 1.22f;

    /// <summary>The head's radius, in radii of a part.</summary>
    internal const float HeadSize = 1.4f;

    private const int Parts = 9; // head and tail included
    private const float TailSize = 0.8f;

    // The curl, seen from above: an arc that begins at the head.
    private const float Width = 2.75f;
    private const float Depth = 2.9f;
    private const float HeadAngle = 236; // degrees, anticlockwise from the right

    /// <summary>Up to whoever looks, and a little past him.</summary>
    internal static readonly Vector3 PortraitFace = Vector3.Normalize(new Vector3(-0.25f, 0.45f, -1));

    /// <summary>From the ground to the picture, which looks down at half the way.</summary>
    internal static readonly Quaternion Upright = Space.FromEuler(-45, 0, 0);

    private static readonly Vector3 RisenFace = Vector3.Normalize(new Vector3(0.25f, 0.2f, -1));

    private static readonly Vector3 Face = Vector3.Normalize(new Vector3(-0.45f, 0, -1));

    /// <param name="models">What builds them.</param>
    /// <param name="look">The skin.</param>
    /// <returns>None when a shape is missing.</returns>
    public static Figure? Pose(ModelLibrary models, SkinLook look)
    {
        if (SkinMeshData.Load(models, look) is not { } skin)
        {
            Host.Current.Log.Error($"The skin {look} has no picture: {SkinMeshData.FaultOf(models, look)}");
            return null;
        }

        var places = Curl();
        var figure = new Figure();
        for (int i = 1; i < Parts; i++)
        {
            bool isTail = i == Parts - 1;
            if (skin.GetMesh(isTail ? EPartType.Tail : EPartType.Body, 0, i) is not { } mesh) return null;
            float size = 1 - ((1 - TailSize) * MathF.Pow(i / (Parts - 1f), 3));
            figure.Add(mesh, places[i], Space.Look(places[i - 1] - places[i]), size);
        }

        return AddHead(figure, models, skin, places[0], Face) ? figure : null;
    }

    /// <summary>Only the face, which one still knows in a small picture.</summary>
    /// <param name="models">What builds it.</param>
    /// <param name="look">The skin.</param>
    public static Figure? Portray(ModelLibrary models, SkinLook look)
    {
        var figure = new Figure();
        return SkinMeshData.Load(models, look) is { } skin && AddHead(figure, models, skin, Vector3.Zero, PortraitFace) ? figure : null;
    }

    /// <summary>Upright, as it sways out of a basket.</summary>
    /// <param name="models">What builds it.</param>
    /// <param name="look">The skin.</param>
    public static Figure? Rise(ModelLibrary models, SkinLook look)
    {
        const int Neck = 4; // parts
        const float Sway = 0.5f;
        if (SkinMeshData.Load(models, look) is not { } skin) return null;
        var figure = new Figure();
        for (int i = 0; i < Neck; i++)
        {
            if (skin.GetMesh(EPartType.Body, 0, Neck - i) is not { } mesh) return null;
            figure.Add(mesh, PlaceOf(i), Upright * Space.Look(SwayAt(i + 1) - SwayAt(i)));
        }

        return AddHead(figure, models, skin, PlaceOf(Neck - 0.2f), RisenFace) ? figure : null;

        static Vector3 SwayAt(float part) => new(Sway * MathF.Sin(part), 0, part * Gap);

        static Vector3 PlaceOf(float part) => Vector3.Transform(SwayAt(part), Upright);
    }

    /// <summary>Without its head, in a line that leads to the right.</summary>
    /// <param name="models">What builds it.</param>
    /// <param name="look">The skin.</param>
    public static Figure? Stretch(ModelLibrary models, SkinLook look)
    {
        const int Length = 9; // parts
        if (SkinMeshData.Load(models, look) is not { } skin) return null;
        var figure = new Figure();
        for (int i = 0; i < Length; i++)
        {
            bool isTail = i == 0;
            if (skin.GetMesh(isTail ? EPartType.Tail : EPartType.Body, 0, Length - i) is not { } mesh) return null;
            figure.Add(mesh, new Vector3(i * Gap, 0, 0), Space.Look(Vector3.UnitX), isTail ? TailSize : 1);
        }

        return figure;
    }

    internal static bool AddHead(Figure figure, ModelLibrary models, SkinMeshData skin, Vector3 place, Vector3 face)
    {
        if (skin.GetMesh(EPartType.Head, 0) is not { } head) return false;
        figure.Add(head, place, Space.Look(face), HeadSize);
        AddEyes(figure, head, place, face, skin.Eye ?? models.Find("Eyes/Plain"), models.Find("Eyes/Glint"));
        return true;
    }

    private static void AddEyes(Figure figure, Mesh head, Vector3 place, Vector3 face, Mesh? eye, Mesh? glint)
    {
        if (eye is null || glint is null) return;
        var turn = Space.Look(face);
        foreach (var mark in head.Marks)
        {
            if (mark.Name != SnakeEyes.Mark) continue;
            var seat = Vector3.Transform(mark.Position, turn) * HeadSize;
            var (look, shine) = SnakeEyes.Gaze(face, MathF.Sign(seat.X), SnakeEyes.LeanOf(mark));
            figure.Add(eye, place + seat, look, mark.Size * HeadSize);
            figure.Add(glint, place + seat, shine, mark.Size * HeadSize);
        }
    }

    private static Vector3[] Curl()
    {
        const float Step = 1; // degrees
        var places = new Vector3[Parts];
        float angle = HeadAngle;
        places[0] = At(angle);
        for (int i = 1; i < Parts; i++)
        {
            // The head is larger, and its neighbour keeps further away.
            float gap = i == 1 ? Gap * HeadSize : Gap;
            while (Vector3.Distance(At(angle), places[i - 1]) < gap) angle += Step;
            places[i] = At(angle);
        }

        return places;
    }

    private static Vector3 At(float angle) => new(Width * MathF.Cos(angle * Space.Degree), 0, Depth * MathF.Sin(angle * Space.Degree));
}
