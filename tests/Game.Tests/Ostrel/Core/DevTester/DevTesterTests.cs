/*
 * Checks how the game looks up a tester's name and adds up the time played in a database reached
 * by web requests. A LocalService plays the database and notes each request, while DevToolHost
 * runs the game with settings that point to it. Start puts the two together and calls
 * DevTesterManager.Init; the tests then run the game until the requests they wait for have come.
 */
using Ostrel.Core.DevTester;

namespace Game.Tests.Ostrel.Core.DevTester;

/// <summary>The makers' database keeps what many runs added up: no run may spoil it.</summary>
public sealed class DevTesterTests
{
    /// <summary>
    /// The id "desk/1&amp;2" as it must stand in an address: the slash becomes %2F and the
    /// ampersand %26, followed by the 2.
    /// </summary>
    private const string Device = "GET /devices/desk%2F1%262/Coilrun";

    [Fact]
    public void A_known_tester_only_plays_and_his_time_adds_up()
    {
        // The total comes with a space and a line break around it, which must not hinder reading.
        // The time for this version is answered with null and so begins at zero.
        using var service = new LocalService(static request => request switch
        {
            $"{Device}/displayName.json" => "Kim",
            $"{Device}/playTime/total.json" => " 100\n",
            _ => "null",
        });
        using var game = Start(service);
        // Each interval writes two values, this version's time and then the total, so four writes
        // are two intervals. Each adds 10: 0 to 10 to 20, and 100 to 110 to 120.
        game.RunUntil(() => service.Short.Count(static request => request.StartsWith("PUT", StringComparison.Ordinal)) >= 4);
        Assert.Equal(("Kim", 0), (DevTesterManager.DisplayName, game.Machine.Opened.Count));
        string[] written = [.. service.Short.Where(static request => request.StartsWith("PUT", StringComparison.Ordinal)).Select(static request => request.Split('/')[^1])];
        Assert.EndsWith(" 10", written[0]);
        Assert.EndsWith(" 20", written[2]);
        Assert.Equal(("total.json 110", "total.json 120"), (written[1], written[3]));
    }

    /// <summary>A device that the database doesn't know is entered by hand.</summary>
    [Theory]
    [InlineData("null", true)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_an_unknown_device_opens_the_browser_and_once(string? answer, bool isOpened)
    {
        using var service = new LocalService(_ => answer);
        using var game = Start(service);
        game.RunUntil(static () => DevTesterManager.IsInitialized);
        // Only the answer null says that the device is unknown. An empty answer or a failed one
        // proves nothing, so no page opens.
        string[] expected = isOpened ? [$"?bundleId=Coilrun&adId={DevTesterManager.AdId}&deviceId=desk%2F1%262"] : [];
        Assert.Equal(expected, game.Machine.Opened.Select(static address => address.Query));
        Assert.Equal("Unknown", DevTesterManager.DisplayName);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("a page to sign in")]
    [InlineData("-5")]
    public void Time_that_could_not_be_read_is_never_overwritten_and_later_caught_up(string? failure)
    {
        int reads = 0;
        // The first three reads of the total fail and the fourth gives 100. By then three
        // intervals of 10 are owed, hence the single write of 130. Other requests get "Kim", which
        // is no number, so this version's time is never written.
        using var service = new LocalService(request =>
            request == $"{Device}/playTime/total.json" ? ++reads < 4 ? failure : "100" : "Kim");
        using var game = Start(service);
        game.RunUntil(() => service.Short.Any(static request => request.StartsWith("PUT", StringComparison.Ordinal)));
        // Read at the start and at three intervals. What this version was played could never be read.
        Assert.EndsWith("/playTime/total.json 130", Assert.Single(service.Short, static request => request.StartsWith("PUT", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("0", true)]
    [InlineData("1", false)]
    public void Nobody_is_asked_for_a_player_or_without_an_address(string isDev, bool hasAddress)
    {
        using var service = new LocalService(static _ => "null");
        using var game = new DevToolHost(new() { ["IS_DEV"] = isDev, ["TESTER_URL"] = hasAddress ? service.Address : "" });
        int answers = 0;
        // The callback comes once although nothing is asked, so whoever waits for it isn't held
        // up.
        DevTesterManager.Init(() => answers++);
        game.Host.Run(20);
        Assert.Equal((1, 0, 0), (answers, service.Requests.Count, game.Machine.Opened.Count));
    }

    private static DevToolHost Start(LocalService service)
    {
        var game = new DevToolHost(new() { ["IS_DEV"] = "1", ["TESTER_URL"] = service.Address, ["TESTER_PAGE_URL"] = "https://testers.example/new" });
        // Has to be set before Init, whose requests carry this id.
        game.Host.Preferences.Set("device_id", "desk/1&2");
        DevTesterManager.Init(static () => { });
        return game;
    }
}
