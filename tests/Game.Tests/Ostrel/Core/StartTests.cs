/*
 * Checks the way from Boot.Start to the open game: with good content, with missing or damaged
 * files, with services that fail and with a configuration that comes late. Each test has a content
 * folder made of symbolic links to the shipped content, in which Exchange replaces or removes
 * single files without touching the shipped ones. Most tests exchange files first, then open a
 * host and call Boot.Start, let it run for some seconds and look at App, the loading screen, the
 * errors and the saves.
 */
using Coilrun;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;
using Players;
using Services;
using Services.Analytics;
using Services.Consent;
using Services.Notifications;
using Services.RemoteConfiguration;

namespace Game.Tests.Ostrel.Core;

/// <summary>From the start of the program to the open game.</summary>
public sealed class StartTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("content-").FullName;

    public StartTests()
    {
        // This host only serves to find the shipped content. The links go on pointing there after
        // it is closed.
        using var shipped = TestHost.Start();
        LinkAll(shipped.Content.Folder, _content);
    }

    /// <summary>
    /// Removes the links themselves, not what they point to.
    /// </summary>
    public void Dispose() => Directory.Delete(_content, recursive: true);

    /// <summary>
    /// Compared as text, 1.4.10 would come before 1.4.9; by numbers it is the newer one. A version
    /// without three numbers, such as 1.5, makes nobody older.
    /// </summary>
    [Theory]
    [InlineData("1.4.9", "1.5.0", true)]
    [InlineData("1.4.10", "1.4.9", false)]
    [InlineData("1.4.9", "1.5", false)]
    [InlineData("1.4.9", "1.4.9", false)]
    public void Versions_compare_by_their_numbers(string version, string least, bool isOlder) =>
        Assert.Equal(isOlder, Loader.IsOlder(version, least));

    /// <summary>
    /// The 0 has to be the third number: 1.4 has none and doesn't count as a release.
    /// </summary>
    [Theory]
    [InlineData("1.4.0", true)]
    [InlineData("1.4.2", false)]
    [InlineData("1.4", false)]
    public void Only_versions_that_end_in_0_are_for_players(string version, bool isRelease) =>
        Assert.Equal(isRelease, App.IsReleaseVersion(version));

    [Fact]
    public void Nobody_is_told_of_a_start_without_an_address()
    {
        using var host = TestHost.Start();
        // The coroutine ends at its first step, before it could send anything.
        Assert.False(PlaytimeReport.Co_Send().MoveNext());
    }

    /// <summary>
    /// Each row names a file, the text to put there, or null to remove it, and the start of the
    /// error expected. The number after the file's name is the line of the fault, which is why the
    /// damaged texts have theirs on the second line.
    /// </summary>
    [Theory]
    [InlineData("text/statics/versions.json", null, "versions.json: is missing")]
    [InlineData("text/statics/versions.json", "{}", "versions.json: doesn't name StageData")]
    [InlineData("text/statics/versions.json", """{"Locale":1,"RemoteConfig":1}""", "versions.json: doesn't name StageData")]
    [InlineData("text/reminders.json", "{\n\"English\": {\"Retention\": []}\n}", "reminders.json:2: ")]
    [InlineData("text/prices.json", "{\n\"gem1\": 0,99\n}", "prices.json:2: ")]
    [InlineData("text/update-notice.json", null, "update-notice.json: is missing")]
    [InlineData("Lobby/HomeView.xml", "<HomeView>\n<Txet/>\n</HomeView>", "HomeView.xml:2: there is no component Txet")]
    public void Without_what_all_need_the_loading_screen_stays_and_nothing_of_the_players_changes(string file, string? text, string fault)
    {
        Exchange(file, text);
        // A folder that doesn't exist yet, so any file found in it later was written by this
        // start.
        string saves = Path.Combine(_content, "saves");
        using var host = new Host(new HostOptions { ContentFolder = _content, DataFolder = saves, FailuresStop = true });
        var errors = host.Lines(ELogKind.Error);
        Boot.Start(new OutsideServices());
        // Far longer than a start needs, so a game that isn't open by now stays closed.
        host.Run(30);
        Assert.True(App.HasFailed);
        Assert.Equal((false, false), (App.IsInitialized, Loader.IsDone));
        Assert.Single(host.FindAll<Loader>());
        Assert.Contains(errors, line => line.Contains(fault));
        // Closed before the look at the saves, so that anything written on leaving would be found
        // too.
        host.Quit();
        host.Dispose();
        Assert.Empty(Directory.Exists(saves) ? Directory.GetFiles(saves) : []);
    }

    /// <summary>Systems and editors leave files of their own, an older version its tables, and whoever tries something keeps copies.</summary>
    [Fact]
    public void What_else_lies_among_the_content_keeps_nobody_from_playing()
    {
        string table = File.ReadAllText(Path.Combine(_content, "text/statics/StageData_1.json"));
        string ground = File.ReadAllText(Path.Combine(_content, "Field/FieldGround/Black.xml"));
        // Copies with names close to a real table's, one numbered 0 and one of a table that the
        // game doesn't have. None of them may be taken for a table or cause an error.
        foreach (string name in (string[])["Copy of StageData_1", "StageData_1_old", "StageData (1), last week_1", "StageData_0", "GoneData_1"])
            Exchange($"text/statics/{name}.json", table);
        // Files with such a prefix hold no JSON or XML; reading them as content would fail.
        Exchange("text/statics/._StageData_1.json", "\0");
        Exchange("Field/FieldGround/._Black.xml", "\0");
        Exchange("Field/FieldGround/Another Black.xml", ground);
        using var run = new GameRun(contentFolder: _content);
        run.StartMatch();
        run.Run(1);
        // The copy is valid XML but claims a name already taken. That gives the only error of the
        // run, and the match goes on with Black.xml.
        Assert.Contains("FieldGround/Another Black.xml: Black.xml is the Black here", Assert.Single(run.Errors));
    }

    /// <summary>Nobody knows what that may be: here it is what the first steps, the game itself or the loading screen calls.</summary>
    [Theory]
    [InlineData(nameof(IConsent))]
    [InlineData(nameof(INotifications))]
    [InlineData(nameof(Loader))]
    public void Whatever_breaks_the_start_off_is_told_and_changes_nothing_of_the_players(string broken)
    {
        string saves = Path.Combine(_content, "saves");
        // A whole run comes first, so that there are saves which the broken start could spoil.
        new GameRun(dataFolder: saves).Dispose();
        var before = Directory.GetFiles(saves).ToDictionary(static file => file, File.ReadAllText);
        using var host = new Host(new HostOptions { DataFolder = saves });
        var errors = host.Lines(ELogKind.Error);
        var fault = new BrokenService();
        var services = new OutsideServices();
        // For the loading screen the services stay whole; there the fault comes from the handler
        // added below.
        Boot.Start(broken switch
        {
            nameof(IConsent) => services with { Consent = fault },
            nameof(INotifications) => services with { Notifications = fault },
            _ => services,
        });
        if (broken == nameof(Loader)) Loader.OnLoadComplete += () => fault.CancelAll();
        host.Run(30);
        Assert.Contains(errors, static line => line.Contains(BrokenService.Reason));
        // The player sees one message, and it stands inside the loading screen, which must
        // therefore still be there.
        var shown = Assert.Single(host.Canvases.FindActive<Text>(), static text => text.Value == DamagedGameException.Text);
        Assert.NotNull(shown.GetInParents<Loader>());
        host.Quit();
        host.Dispose();
        // These two count starts, and there was one.
        foreach (var (file, content) in before.Where(static save => !save.Key.Contains("device_installation_info") && !save.Key.Contains("session_data")))
            Assert.Equal((file, content), (file, File.ReadAllText(file)));
    }

    [Fact]
    public void Without_a_loading_screen_the_program_ends()
    {
        // The comma in the size makes the theme unreadable. Without a theme there is no loading
        // screen to show a message on, so the exception has to leave Boot.Start.
        Exchange("theme.xml", "<Theme>\n<Text name=\"title\" size=\"0,5\"/></Theme>");
        using var host = new Host(new HostOptions { ContentFolder = _content, FailuresStop = true });
        Assert.Throws<DamagedGameException>(() => Boot.Start(new OutsideServices()));
    }

    [Fact]
    public void A_late_answer_of_the_remote_configuration_holds_nobody_up_and_still_counts()
    {
        using var host = TestHost.Start();
        var remote = new LateAnswer();
        var known = new Dictionary<string, string>();
        Boot.Start(new OutsideServices { RemoteConfiguration = remote, Analytics = new Listener(known) });
        // After ten seconds the start still waits for the configuration; after twenty it has gone
        // on without it.
        host.Run(10);
        Assert.False(App.IsInitialized);
        host.Run(10);
        Assert.True(App.IsInitialized);

        // The late answer still takes effect: AB_P_T becomes 77 and a key that nobody knows does
        // no harm. AB_TEST is named twice, and the one inside cfg_testing wins, so the test
        // reported is AB_SFX with its value. The testGroup is passed on as a user property.
        remote.Done!(new Dictionary<string, string>
        {
            ["AB_P_T"] = "77",
            ["NOBODY_KNOWS"] = "1",
            ["AB_TEST"] = "AB_P_T",
            ["cfg_testing"] = """{"testGroup":"B","AB_TEST":"AB_SFX"}""",
        });
        Assert.Equal(77, RemoteConfig.AB_P_T.RemoteConfigAsInt());
        Assert.Equal(("B", $"AB_SFX_{RemoteConfig.AB_SFX.RemoteConfigAsString()}"), (known["testGroup"], AnalyticsManager.Instance.ABTestConfig));
    }

    // All of the game's content, but for one file that is another one or missing.
    private void Exchange(string file, string? text)
    {
        string path = _content;
        // Goes down from the content folder and turns each linked folder on the way into a real
        // one full of links. For text/prices.json, the link "text" becomes a folder, and then only
        // the link prices.json in it is exchanged. Without this the deletion below would happen in
        // the shipped folder.
        foreach (string name in file.Split('/'))
        {
            if (new DirectoryInfo(path) is { LinkTarget: { } shipped })
            {
                // Takes away the link only; LinkAll then makes a folder of the same name.
                File.Delete(path);
                LinkAll(shipped, path);
            }

            path = Path.Combine(path, name);
        }

        // Has to come before the writing, which would otherwise go through the link into the
        // shipped file. For a new name there is nothing to delete, and that is no error.
        File.Delete(path);
        if (text is not null) File.WriteAllText(path, text);
    }

    /// <summary>
    /// Links just the direct entries. A folder among them is one link as a whole, until Exchange
    /// has to go into it.
    /// </summary>
    private static void LinkAll(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string entry in Directory.GetFileSystemEntries(from)) File.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(entry)), entry);
    }

    /// <summary>
    /// Keeps the callback and never calls it, so that the answer comes when the test gives it.
    /// </summary>
    private sealed class LateAnswer : IRemoteConfiguration
    {
        public Action<IReadOnlyDictionary<string, string>>? Done { get; private set; }

        public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => Done = done;
    }

    /// <summary>
    /// Writes into the test's own dictionary, where the test looks up what was passed on.
    /// </summary>
    private sealed class Listener(Dictionary<string, string> properties) : IAnalytics
    {
        public bool IsReady => true;

        public void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
        {
        }

        public void SetUserProperty(string name, string value) => properties[name] = value;
    }
}
