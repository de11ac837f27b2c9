using Engine;
using Engine.Drawing;
using Engine.Models;

namespace Coilrun.Skin;

/// <summary>What a skin looks like: a shape, which is a file in <c>Models/Skins</c>, and one of the colourings in that file.</summary>
/// <param name="Shape">As in "Car".</param>
/// <param name="Coloring">As in "Taxi"; the shape's own name stands for the colours that it is written in.</param>
public readonly record struct SkinLook(string Shape, string Coloring)
{
    internal string File => $"Skins/{Shape}";

    /// <summary>The recipe with the colours and with what sets them apart; none for the shape's own colours.</summary>
    internal string? Recipe => Coloring == Shape ? null : $"{File}/{Coloring}";

    /// <summary>The file or recipe from which all parts take their colours.</summary>
    internal string Colors => Recipe ?? File;

    /// <summary>Reads "Car/Taxi", or "Lemon" for a shape in its own colours.</summary>
    public static SkinLook Parse(string text)
    {
        int slash = text.IndexOf('/');
        return slash < 0 ? new SkinLook(text, text) : new SkinLook(text[..slash], text[(slash + 1)..]);
    }

    /// <summary>The colour by which one knows the skin from far away.</summary>
    public Color MainColor(ModelLibrary models) => models.ColorsOf(Colors).TryFind("main", out var main) ? main : Color.White;

    /// <summary>Anything else in the colours of the skin.</summary>
    /// <param name="models">What builds it.</param>
    /// <param name="path">File and recipe.</param>
    public Mesh? Dye(ModelLibrary models, string path) => models.FindInColorsOf(path, Colors);

    public override string ToString() => Coloring == Shape ? Shape : $"{Shape}/{Coloring}";
}
