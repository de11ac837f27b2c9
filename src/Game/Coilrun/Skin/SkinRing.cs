using System.Numerics;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Models;
using Engine.Overlay;

namespace Coilrun.Skin;

/// <summary>A snake that lies in a ring around itself as an angel. All pictures but that one fit on each other.</summary>
public sealed class SkinRing
{
    private const int Parts = 22; // in a whole ring
    private const int LastPart = 19;
    private const float HeadPlace = -1.9f;
    private const float Radius = Parts * SkinFigure.Gap / MathF.Tau;
    private const float Room = Radius + 2.4f; // for the head, which is larger

    private static readonly Vector3 Aside = Vector3.Normalize(new Vector3(-1, 0, -0.8f));

    private readonly ModelLibrary _models;
    private readonly SkinLook _look;

    /// <param name="models">What builds it.</param>
    /// <param name="look">The skin.</param>
    public SkinRing(ModelLibrary models, SkinLook look)
    {
        (_models, _look) = (models, look);
        Body = new Picture(() => Pose(skin => PoseParts(skin, 0, LastPart)));
        Tail = new Picture(() => Pose(PoseTail));
        Head = new Picture(() => Pose(PoseHead));
        Angel = new Picture(() => Pose(PoseAngel));
    }

    /// <summary>Clockwise from the top.</summary>
    public Picture Body { get; }

    /// <summary>At the top, to be turned to where the body ends.</summary>
    public Picture Tail { get; }

    /// <summary>Left of the top, with the neck that the body lacks there.</summary>
    public Picture Head { get; }

    public Picture Angel { get; }

    private static Vector3 PlaceOf(float part) => Vector3.Transform(DirectionOf(part) * Radius, SkinFigure.Upright);

    private static Quaternion TurnOf(int part) => SkinFigure.Upright * Space.Look(DirectionOf(part - 0.5f) - DirectionOf(part + 0.5f));

    private static Vector3 DirectionOf(float part)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau / Parts);
        return new Vector3(sin, 0, cos);
    }

    private static Figure InFrame()
    {
        var figure = new Figure();
        figure.Keep(Vector3.Transform(new Vector3(-Room, 0, -Room), SkinFigure.Upright));
        figure.Keep(Vector3.Transform(new Vector3(Room, 0, Room), SkinFigure.Upright));
        return figure;
    }

    private static Figure? PoseParts(SkinMeshData skin, int first, int last)
    {
        var figure = InFrame();
        for (int i = first; i <= last; i++)
        {
            if (skin.GetMesh(EPartType.Body, 0, Math.Max(1, i + 1)) is not { } mesh) return null;
            figure.Add(mesh, PlaceOf(i), TurnOf(i));
        }

        return figure;
    }

    private static Figure? PoseTail(SkinMeshData skin)
    {
        if (skin.GetMesh(EPartType.Tail, 0) is not { } mesh) return null;
        var figure = InFrame();
        figure.Add(mesh, PlaceOf(0), TurnOf(0));
        return figure;
    }

    private Figure? Pose(Func<SkinMeshData, Figure?> pose) =>
        SkinMeshData.Load(_models, _look) is { } skin ? pose(skin) : null;

    private Figure? PoseHead(SkinMeshData skin) =>
        PoseParts(skin, -1, 0) is { } figure && SkinFigure.AddHead(figure, _models, skin, PlaceOf(HeadPlace), Aside) ? figure : null;

    private Figure? PoseAngel(SkinMeshData skin)
    {
        var figure = new Figure();
        if (_models.Find("Posing/Halo") is { } halo) figure.Add(halo, Vector3.Zero, Space.Look(-Vector3.UnitZ), SkinFigure.HeadSize);
        return SkinFigure.AddHead(figure, _models, skin, Vector3.Zero, SkinFigure.PortraitFace) ? figure : null;
    }
}
