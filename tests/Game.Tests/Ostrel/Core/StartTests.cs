using Coilrun;
using Engine;
using Ostrel.Core;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;
using Services;
using Services.Analytics;
using Services.RemoteConfiguration;

namespace Game.Tests.Ostrel.Core;

/// <summary>From the start of the program to the open game.</summary>
public sealed class StartTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("content-").FullName;

    public void Dispose() => Directory.Delete(_content, recursive: true);

    [Theory]
    [InlineData("1.4.9", "1.5.0", true)]
    [InlineData("1.4.10", "1.4.9", false)]
    [InlineData("1.4.9", "1.5", false)]
    [InlineData("1.4.9", "1.4.9", false)]
    public void Versions_compare_by_their_numbers(string version, string least, bool isOlder) =>
        Assert.Equal(isOlder, Loader.IsOlder(version, least));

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
        Assert.False(PlaytimeReport.Co_Send().MoveNext());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("{}")]
    [InlineData("""{"Locale":1,"RemoteConfig":1}""")]
    public void Without_tables_the_loading_screen_stays(string? versions)
    {
        using var shipped = TestHost.Start();
        Link(shipped.Content.Folder, _content, except: "text");
        if (versions is not null)
        {
            string tables = Directory.CreateDirectory(Path.Combine(_content, "text", "statics")).FullName;
            Link(Path.Combine(shipped.Content.Folder, "text", "statics"), tables, except: "versions.json");
            File.WriteAllText(Path.Combine(tables, "versions.json"), versions);
        }

        using var host = new Host(new HostOptions { ContentFolder = _content, FailuresStop = true });
        Boot.Start(new OutsideServices());
        host.Run(30);
        Assert.True(App.HasFailed);
        Assert.Equal((false, false), (App.IsInitialized, Loader.IsDone));
        Assert.Single(host.FindAll<Loader>());
    }

    [Fact]
    public void A_late_answer_of_the_remote_configuration_holds_nobody_up_and_still_counts()
    {
        using var host = TestHost.Start();
        var remote = new LateAnswer();
        var known = new Dictionary<string, string>();
        Boot.Start(new OutsideServices { RemoteConfiguration = remote, Analytics = new Listener(known) });
        host.Run(10);
        Assert.False(App.IsInitialized);
        host.Run(10);
        Assert.True(App.IsInitialized);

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

    private static void Link(string from, string to, string except)
    {
        foreach (string entry in Directory.GetFileSystemEntries(from).Where(entry => Path.GetFileName(entry) != except))
            File.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(entry)), entry);
    }

    private sealed class LateAnswer : IRemoteConfiguration
    {
        public Action<IReadOnlyDictionary<string, string>>? Done { get; private set; }

        public void Fetch(Action<IReadOnlyDictionary<string, string>> done) => Done = done;
    }

    private sealed class Listener(Dictionary<string, string> properties) : IAnalytics
    {
        public bool IsReady => true;

        public void Send(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
        {
        }

        public void SetUserProperty(string name, string value) => properties[name] = value;
    }
}
