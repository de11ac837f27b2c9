using Coilrun.Snake;
using Engine.Drawing;
using Engine.Models;

namespace Coilrun.Skin;

/// <summary>
/// The shapes of a skin. Its model file has a "Head", a "Tail", an "Eye" and the body parts "Body" or "Body1", "Body2" ... that
/// repeat along the snake; "Head+1" or "Body1+2" stand for the forms that growth brings.
/// </summary>
public sealed class SkinMeshData
{
    /// <summary>What growth puts on a skin without forms of its own.</summary>
    private const string Growth = "Growth";

    private const int GrowthForms = 4;

    private readonly Mesh[] _headMesh;
    private readonly Mesh[][] _bodyMesh;
    private readonly Mesh[] _tailMesh;

    private SkinMeshData(Mesh[] headMesh, Mesh[][] bodyMesh, Mesh[] tailMesh, Mesh? eye) =>
        (_headMesh, _bodyMesh, _tailMesh, Eye) = (headMesh, bodyMesh, tailMesh, eye);

    /// <summary>None for the usual eyes.</summary>
    public Mesh? Eye { get; }

    /// <summary>The shapes of a model file, or none when it has no head, body or tail.</summary>
    /// <param name="models">What builds them.</param>
    /// <param name="path">The model file.</param>
    /// <param name="grows">Without its further forms when false.</param>
    public static SkinMeshData? Load(ModelLibrary models, string path, bool grows = true)
    {
        var names = models.NamesIn(path);
        var head = Forms("Head");
        var tail = Forms("Tail");
        var body = new List<Mesh[]>();
        for (int i = 1; names.Contains($"Body{i}"); i++) body.Add(Forms($"Body{i}"));
        if (body.Count == 0 && names.Contains("Body")) body.Add(Forms("Body"));
        if (head.Length == 0 || tail.Length == 0 || body.Count == 0) return null;
        return new SkinMeshData(head, [.. body], tail, names.Contains("Eye") ? models.Find(path + "/Eye") : null);

        Mesh[] Forms(string part)
        {
            var forms = new List<Mesh>();
            for (string name = part; names.Contains(name) && (grows || forms.Count == 0); name = $"{part}+{forms.Count}")
            {
                if (models.Find($"{path}/{name}") is not { } mesh) break;
                forms.Add(mesh);
            }

            // "Body1" grows as "Body" does.
            var grown = models.NamesIn(Growth);
            for (int form = 1; grows && forms.Count == form && form <= GrowthForms; form++)
            {
                string more = $"{part.TrimEnd('1', '2', '3', '4', '5', '6', '7', '8', '9')}+{form}";
                forms.Add((grown.Contains(more) ? models.FindWearing($"{path}/{part}", $"{Growth}/{more}") : null) ?? forms[^1]);
            }

            return [.. forms];
        }
    }

    /// <summary>The shape of a part in a form of the snake; the last form serves all further ones.</summary>
    /// <param name="partType">The kind of part.</param>
    /// <param name="transformationLevel">The snake's form.</param>
    /// <param name="place">The body part's place behind the head, from 1.</param>
    public Mesh? GetMesh(EPartType partType, int transformationLevel, int place = 1) => partType switch
    {
        EPartType.Head => Form(_headMesh, transformationLevel),
        EPartType.Body => Form(_bodyMesh[Math.Max(place - 1, 0) % _bodyMesh.Length], transformationLevel),
        EPartType.Tail => Form(_tailMesh, transformationLevel),
        _ => null,
    };

    private static Mesh Form(Mesh[] forms, int level) => forms[Math.Clamp(level, 0, forms.Length - 1)];
}
