using Coilrun.Skin;
using Coilrun.Snake;
using Engine;

namespace Game.Tests.Coilrun.Skin;

public sealed class SkinMeshDataTests : IDisposable
{
    private const int MostTriangles = 300;

    private const string Shape = """
        colours main #FF0000 accent #00FF00

        [Head]
        box main
        [Head=3]
        box main
        box main
        box main

        [Body1]
        box main
        [Body2]
        box main
        [Body2+2]
        box accent

        [Tail]
        box main

        [Blue]
        colours main #0000FF
        box main
        [Blue.Body]
        box main
        """;

    private const string Growth = """
        colours accent #FFFFFF
        [Head+1]
        box accent
        [Body+1]
        box accent
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("models").FullName;
    private readonly Host _host;

    public SkinMeshDataTests()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "Models", "Skins"));
        File.WriteAllText(Path.Combine(_folder, "Models", "Skins", "Toy.model"), Shape);
        File.WriteAllText(Path.Combine(_folder, "Models", "Growth.model"), Growth);
        _host = new Host(new HostOptions { ContentFolder = _folder });
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Counted in boxes: the part itself, what the colouring puts on and what growth puts on.</summary>
    [Theory]
    [InlineData("Toy", EPartType.Head, 0, 1)]
    [InlineData("Toy", EPartType.Head, 1, 2)] // the shared growth
    [InlineData("Toy", EPartType.Head, 2, 2)]
    [InlineData("Toy", EPartType.Head, 3, 3)] // a new head, without what grew on the old one
    [InlineData("Toy", EPartType.Head, 99, 3)]
    [InlineData("Toy", EPartType.Body, 1, 1)] // no shared growth beside its own
    [InlineData("Toy", EPartType.Body, 2, 1)]
    [InlineData("Toy", EPartType.Body, 2, 2, 2)]
    [InlineData("Toy", EPartType.Tail, 5, 1)]
    [InlineData("Toy/Blue", EPartType.Head, 1, 3)]
    [InlineData("Toy/Blue", EPartType.Body, 2, 3, 2)]
    [InlineData("Toy/Blue", EPartType.Tail, 2, 1)]
    public void A_part_is_what_its_shape_its_colouring_and_growth_make_of_it(string look, EPartType part, int form, int boxes, int place = 1)
    {
        var skin = SkinMeshData.Load(_host.Models, SkinLook.Parse(look))!;
        int one = skin.GetMesh(EPartType.Tail, 0)!.Indices.Length;
        Assert.Equal(boxes, skin.GetMesh(part, form, place)!.Indices.Length / one);
    }

    [Fact]
    public void The_colouring_reaches_every_part()
    {
        var skin = SkinMeshData.Load(_host.Models, SkinLook.Parse("Toy/Blue"))!;
        uint blue = Color.Parse("#0000FF").WithAlpha(0).ToRgba32();
        foreach (var part in Enum.GetValues<EPartType>())
            Assert.Equal(blue, skin.GetMesh(part, 0)!.Vertices[0].ColorAndGloss);
    }

    /// <summary>There are thousands of them in an arena.</summary>
    [Fact]
    public void Body_parts_are_light()
    {
        using var host = TestHost.Start();
        var faults = new List<string>();
        foreach (string path in Directory.GetFiles(Path.Combine(host.Content.Folder, "Models", "Skins")))
        {
            string shape = Path.GetFileNameWithoutExtension(path);
            var names = host.Models.NamesIn($"Skins/{shape}");
            var looks = names.Where(name => names.Any(other => other.StartsWith($"{name}.Body", StringComparison.Ordinal)));
            foreach (string look in looks.Prepend(shape))
            {
                if (SkinMeshData.Load(host.Models, new SkinLook(shape, look)) is not { } skin) continue;
                for (int place = 1; place <= 4; place++)
                {
                    int triangles = skin.GetMesh(EPartType.Body, 0, place)!.Indices.Length / 3;
                    if (triangles > MostTriangles) faults.Add($"{shape}/{look}: body part {place} has {triangles} triangles, {MostTriangles} at most");
                }
            }
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
