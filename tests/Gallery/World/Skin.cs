using System.Globalization;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine.Drawing;
using Engine.Models;

namespace Gallery.World;

/// <summary>The meshes of one skin in one of its forms.</summary>
/// <param name="models">What builds them.</param>
/// <param name="look">Shape and colouring, as in "Car/Taxi"; with "+2" behind it as it is after the second growth.</param>
internal sealed class Skin(ModelLibrary models, string look)
{
    private readonly SkinMeshData _shapes = Load(models, SkinLook.Parse(look.Split('+')[0]));
    private readonly int _form = look.Contains('+') ? int.Parse(look.Split('+')[1], CultureInfo.InvariantCulture) : 0;

    public Mesh Head => _shapes.GetMesh(EPartType.Head, _form)!;

    public Mesh Eye => _shapes.Eye ?? models.Find("Eyes/Plain")!;

    public Mesh HungryEye => models.Find("Eyes/Hungry")!;

    public Mesh WorriedEye => models.Find("Eyes/Worried")!;

    public Mesh Glint => models.Find("Eyes/Glint")!;

    public Mesh Tail => _shapes.GetMesh(EPartType.Tail, _form)!;

    /// <param name="place">Behind the head, from 1.</param>
    public Mesh BodyAt(int place) => _shapes.GetMesh(EPartType.Body, _form, place)!;

    private static SkinMeshData Load(ModelLibrary models, SkinLook look) =>
        SkinMeshData.Load(models, look) ?? throw new ArgumentException($"{look}: {SkinMeshData.FaultOf(models, look)}");
}
