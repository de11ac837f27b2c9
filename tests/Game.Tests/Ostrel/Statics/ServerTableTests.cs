/*
 * Checks the loading of tables from a server, from the list of versions to the parser.
 * LocalService answers the requests, DevToolHost gives the game its address, and Reader notes what
 * the parser is handed. The load is a coroutine, so RunUntil has to drive it until the answer
 * arrives.
 */
using Game.Tests.Ostrel.Core;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

/// <summary>Tables that developers load from their server.</summary>
public sealed class ServerTableTests
{
    [Theory]
    [InlineData("""{"Frames": 7}""", true, "Frames [1]")]
    [InlineData("""{"Frames": 7, "Lost": 1}""", false, "Frames [1]")]
    [InlineData("[]", false, "")]
    [InlineData(null, false, "")]
    public void They_are_whole_only_when_all_of_them_came(string? versions, bool isWhole, string read)
    {
        // Lost is listed in one case but has no data here, so the load answers false although
        // Frames was already parsed.
        using var service = new LocalService(request => request switch
        {
            "GET /game/versions.json" => versions,
            "GET /game/Frames/data.json" => "[1]",
            _ => null,
        });
        using var tools = new DevToolHost(new() { ["FIREBASE_URL"] = service.Address, ["CODE"] = "game" });
        var reader = new Reader();
        var answers = new List<bool>();
        Helper.Init(reader);
        App.Coroutine(Helper.Co_LoadFromServer(answers.Add));
        tools.RunUntil(() => answers.Count > 0);
        Assert.Equal([isWhole], answers);
        Assert.Equal(read, string.Join(", ", reader.Tables));
    }

    private sealed class Reader : IParser
    {
        public List<string> Tables { get; } = [];

        public void ParseStatic(string key, string jsonString) => Tables.Add($"{key} {jsonString}");
    }
}
