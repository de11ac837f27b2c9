using Engine.Drawing;
using Engine.Models;

namespace Gallery.World;

/// <summary>The meshes of one skin, as its recipe file gives them.</summary>
internal sealed class Skin
{
    public Skin(ModelLibrary models, string name)
    {
        string file = $"Skins/{name}";
        var names = models.NamesIn(file);
        if (names.Count == 0) throw new ArgumentException($"There is no skin in Models/{file}.model");
        Head = models.Find($"{file}/Head")!;
        Eye = models.Find(names.Contains("Eye") ? $"{file}/Eye" : "Eyes/Plain")!;
        HungryEye = models.Find("Eyes/Hungry")!;
        WorriedEye = models.Find("Eyes/Worried")!;
        Glint = models.Find("Eyes/Glint")!;
        Body = [.. names.Where(n => n.StartsWith("Body")).Select(n => models.Find($"{file}/{n}")!)];
        Tail = models.Find($"{file}/Tail")!;
    }

    public Mesh Head { get; }

    public Mesh Eye { get; }

    public Mesh HungryEye { get; }

    public Mesh WorriedEye { get; }

    public Mesh Glint { get; }

    public Mesh[] Body { get; }

    public Mesh Tail { get; }
}
