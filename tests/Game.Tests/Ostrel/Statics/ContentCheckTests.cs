/*
 * Runs ContentCheck over the game's own tables, which must give no faults, and over a copy with
 * one broken row, whose fault must be told word for word.
 */
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

public sealed class ContentCheckTests : IDisposable
{
    private static readonly string Tables = Path.Combine(new TextResources().Folder, "text", "statics");

    private readonly string _copy = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(_copy, recursive: true);

    [Fact]
    public void The_tables_hold_together() => Assert.Equal([], ContentCheck.Run(Tables));

    /// <summary>
    /// With 200 in place of 2, the group seems to reach up to stage 200, so 2 is the first gap.
    /// </summary>
    [Theory]
    [InlineData("\"stage\": 2,", "\"stage\": \"two\",", "StageData_1.json line 4: stage is \"two\", not a Int32")]
    [InlineData("\"stage\": 2,", "\"stage\": 200,", "StageData_1.json: stage 2 is missing in group 1")]
    [InlineData("\"id\": 2,", "\"id\": 1,", "StageData_1.json line 4: id 1 is taken")]
    [InlineData("\"id\": 2,", "\"id\": 2, \"boss\": 1,", "StageData_1.json line 4: columns differ from the header: boss")]
    public void A_broken_row_is_named(string sound, string broken, string fault)
    {
        foreach (string file in Directory.GetFiles(Tables)) File.Copy(file, Path.Combine(_copy, Path.GetFileName(file)));
        string path = Path.Combine(_copy, "StageData_1.json");
        // The sound text has to occur in the table, or nothing gets broken.
        File.WriteAllText(path, File.ReadAllText(path).Replace(sound, broken));
        // One break can bring many faults, so only the first is compared.
        Assert.Equal(fault, ContentCheck.Run(_copy)[0]);
    }
}
