using Coilrun.Snake;
using Engine.Drawing;
using Engine.Models;

namespace Coilrun.Skin;

/// <summary>
/// The shapes of a skin in its colours. The file of a shape has a "Head", a "Tail", maybe an "Eye", and the body parts "Body" or
/// "Body1", "Body2" ... that repeat along the snake.
/// </summary>
public sealed class SkinMeshData
{
    private readonly SkinPart _head;
    private readonly SkinPart[] _bodies;
    private readonly SkinPart _tail;
    private readonly Lazy<Mesh?> _eye;

    private SkinMeshData(ModelLibrary models, SkinLook look, string[] bodies)
    {
        _head = new SkinPart(models, look, "Head");
        _bodies = [.. bodies.Select(body => new SkinPart(models, look, body))];
        _tail = new SkinPart(models, look, "Tail");
        _eye = new Lazy<Mesh?>(() => models.NamesIn(look.File).Contains("Eye") ? models.FindInColorsOf($"{look.File}/Eye", look.Colors) : null);
    }

    /// <summary>None for the usual eyes.</summary>
    public Mesh? Eye => _eye.Value;

    /// <summary>The shapes of a skin, or none when something is missing.</summary>
    public static SkinMeshData? Load(ModelLibrary models, SkinLook look) =>
        FaultOf(models, look) is null ? new SkinMeshData(models, look, BodiesIn(models.NamesIn(look.File))) : null;

    /// <summary>What a skin lacks to be drawn, or nothing.</summary>
    public static string? FaultOf(ModelLibrary models, SkinLook look)
    {
        var names = models.NamesIn(look.File);
        if (names.Count == 0) return $"there is no shape Models/{look.File}.model";
        string? missing = !names.Contains("Head") ? "Head"
            : !names.Contains("Tail") ? "Tail"
            : BodiesIn(names).Length == 0 ? "Body"
            : look.Recipe is not null && !names.Contains(look.Coloring) ? look.Coloring
            : null;
        return missing is null ? null : $"Models/{look.File}.model has no [{missing}]";
    }

    /// <summary>The shape of a part in a form of the snake; the last form serves all further ones.</summary>
    /// <param name="partType">The kind of part.</param>
    /// <param name="transformationLevel">The snake's form.</param>
    /// <param name="place">The body part's place behind the head, from 1.</param>
    public Mesh? GetMesh(EPartType partType, int transformationLevel, int place = 1) => partType switch
    {
        EPartType.Head => _head.Find(transformationLevel),
        EPartType.Body => _bodies[Math.Max(place - 1, 0) % _bodies.Length].Find(transformationLevel),
        EPartType.Tail => _tail.Find(transformationLevel),
        _ => null,
    };

    private static string[] BodiesIn(IReadOnlyCollection<string> names)
    {
        string[] numbered = [.. Enumerable.Range(1, names.Count).Select(number => $"Body{number}").TakeWhile(names.Contains)];
        return numbered.Length > 0 ? numbered : names.Contains("Body") ? ["Body"] : [];
    }
}
