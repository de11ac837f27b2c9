/*
 * Checks how values that can change without a new build reach the game: timers made from
 * RemoteConfig rows, a JSON file of values, values that follow the calendar, a developer's
 * overrides and localised text. The test framework makes a new instance for each case, so each one
 * starts its own host and Dispose ends it. The tests fill a table through DataBase.Parse, with a
 * header row first, and then ask the class under test. Files are written to a temporary path and
 * deleted as soon as Fetch has returned, so the answer has to be there by then.
 */
using System.Globalization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Services.RemoteConfiguration;

namespace Game.Tests.Ostrel.Statics;

public sealed class RemoteValueTests : IDisposable
{
    /// <summary>
    /// Equals the "from" row of the timer test, 2026/12/01/10/00, so a case's minute counts from
    /// the opening.
    /// </summary>
    private static readonly DateTime Start = new(2026, 12, 1, 10, 0, 0);

    private readonly Host _host = TestHost.Start();
    /// <summary>
    /// The timer gets its time through a lambda that reads this field, not from the system clock.
    /// </summary>
    private DateTime _now;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData("1 ", 0, true, true)]
    [InlineData("01", 60, true, true)]
    [InlineData("1", 61, false, true)]
    [InlineData("1", 91, false, false)]
    [InlineData("1", -1, false, false)]
    [InlineData("true", 30, false, false)]
    public void A_window_is_open_from_its_first_to_its_last_minute(string enabled, int minute, bool isLive, bool isInGrace)
    {
        // The window runs from 10:00 to 11:00 with 30 extra minutes: minute 60 is still live, 61
        // is in grace only and 91 is past both. The switch is more than a comparison with the text
        // "1", as "1 " and "01" turn it on too, while "true" doesn't.
        DataBase.Parse<RemoteConfig>($$"""
            [{"key":""}, {"key":"on","value":"{{enabled}}"}, {"key":"from","value":"2026/12/01/10/00"},
            {"key":"to","value":"2026/12/01/11/00"}, {"key":"extra","value":"30"}]
            """);
        _now = Start.AddMinutes(minute);
        var timer = ActiveTimer.CreateFromRemoteConfig("on", "from", "to", "extra", () => _now);
        Assert.Equal((isLive, isInGrace), (timer.IsLivePeriod, timer.IsGracePeriod));
        // In the cases at minutes 0, 60 and 61 the grace period was still running, so there the
        // call itself has to end it.
        timer.SetEnd();
        Assert.False(timer.IsGracePeriod);
    }

    [Fact]
    public void A_file_of_remote_values_may_write_switches_as_truths()
    {
        string file = Path.GetTempFileName();
        // One member for each kind of JSON value: true becomes 1, false becomes 0, null is left
        // out, numbers and texts stay as they are.
        File.WriteAllText(file, """{"on": true, "off": false, "own": null, "number": 30, "text": "a"}""");
        IReadOnlyDictionary<string, string> answer = new Dictionary<string, string>();
        // Assert.Fail takes the complaints, so a single one fails the test.
        new RemoteConfigurationFile(file, Assert.Fail).Fetch(values => answer = values);
        File.Delete(file);
        Assert.Equal(["number=30", "off=0", "on=1", "text=a"], answer.Select(value => $"{value.Key}={value.Value}").Order());
    }

    [Fact]
    public void A_file_of_remote_values_tells_of_each_one_that_the_game_can_not_use_and_leaves_it_out()
    {
        // A default decides what the file may say for its key: 3 makes COUNT refuse "abc", 0.5
        // lets RATE take 2, and the slashed date makes START refuse "2026-12-24".
        DataBase.Parse<RemoteConfig>("""
            [{"key":""}, {"key":"COUNT","value":"3"}, {"key":"RATE","value":"0.5"}, {"key":"START","value":"2026/12/01/00/00"},
            {"key":"LINK","value":""}]
            """);
        string file = Path.GetTempFileName();
        File.WriteAllText(file, """
            {"COUNT": "abc", "COUNTS": 4, "RATE": 2, "START": "2026-12-24", "LINK": "any", "AB_TEST": "COUNT", "cfg_testing": "{}"}
            """);
        var complaints = new List<string>();
        IReadOnlyDictionary<string, string> answer = new Dictionary<string, string>();
        new RemoteConfigurationFile(file, complaints.Add) { FindFault = RemoteConfig.FindFault }.Fetch(values => answer = values);
        File.Delete(file);
        // COUNTS goes because the table has no such key. AB_TEST and cfg_testing aren't in the
        // table either, yet they pass without a complaint.
        Assert.Equal(["RATE", "LINK", "AB_TEST", "cfg_testing"], answer.Keys);
        Assert.Collection(
            complaints,
            static line => Assert.Contains("COUNT is a number, and can't be \"abc\"", line),
            static line => Assert.Contains("COUNTS", line),
            static line => Assert.Contains("START is a date like yyyy/MM/dd/HH/mm", line));
    }

    /// <summary>The break of a match changes daily, the kind of piggy bank weekly, and winter comes every year.</summary>
    [Theory]
    [InlineData("ADBREAK_TYPE_V2", "2026-12-30", "{}", "2")]
    [InlineData("ADBREAK_TYPE_V2", "2026-12-31", "{}", "1")]
    [InlineData("ADBREAK_TYPE_V2", "2026-12-31", """{"ADBREAK_TYPE_V2": 2}""", "2")]
    [InlineData("PB_TYPE", "2026-06-07", "{}", "1")]
    [InlineData("PB_TYPE", "2026-06-08", "{}", "2")]
    [InlineData("PB_TYPE", "2026-06-08", """{"PB_TYPE": 0}""", "0")]
    [InlineData("C_E_START_DATE", "2026-06-30", "{}", "2025/12/01/00/00")]
    [InlineData("C_E_START_DATE", "2026-07-01", "{}", "2026/12/01/00/00")]
    [InlineData("C_P_START_DATE", "2029-01-01", "{}", "2028/12/01/00/00")]
    [InlineData("C_P_END_DATE", "2029-01-01", "{}", "2029/01/07/23/59")]
    [InlineData("C_E_END_DATE", "2026-12-24", """{"C_E_START_DATE": "2026/06/01/00/00"}""", "2027/01/07/23/59")]
    [InlineData("C_E_START_DATE", "2026-12-24", """{"C_E_START_DATE": "2026/06/01/00/00"}""", "2026/06/01/00/00")]
    public void What_changes_by_the_calendar_does_so_unless_somebody_set_it(string key, string date, string content, string value)
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, content);
        string? answer = null;
        // The daily layer wraps the file and adds only what the file leaves open. The kind of
        // piggy bank changes between Sunday 7 and Monday 8 June 2026, and on 1 July the winter
        // dates move on to the coming December. Start and end are settled apart: a start set to
        // June leaves the end at 2027/01/07.
        new DailyConfiguration(new RemoteConfigurationFile(file, Assert.Fail), DateTime.Parse(date, CultureInfo.InvariantCulture))
            .Fetch(values => answer = values[key]);
        File.Delete(file);
        Assert.Equal(value, answer);
    }

    [Fact]
    public void A_developers_value_wins_from_the_next_start_on()
    {
        // Plays the storage between two starts: Init reads the stored text through one delegate
        // and writes through the other.
        string kept = "";
        // Keys and values pair up by position. GONE is no key of the table, so Init drops it with
        // its "1" and writes the shortened lists back.
        Start("""{"keys":["GONE","OLD"],"values":["1","9"]}""");
        Assert.Equal("9", RemoteConfigOverrideManager.GetValue("OLD"));
        Assert.Equal("""{"keys":["OLD"],"values":["9"]}""", kept);

        // This only changes what is stored; the running game keeps 1 until Init reads the text
        // again.
        RemoteConfigOverrideManager.ApplyOverride("NEW", "5");
        Assert.Equal("1", RemoteConfigOverrideManager.GetValue("NEW"));
        Start(kept);
        Assert.Equal(("5", "9"), (RemoteConfigOverrideManager.GetValue("NEW"), RemoteConfigOverrideManager.GetValue("OLD")));

        RemoteConfigOverrideManager.ClearAll();
        Start(kept);
        Assert.Equal("1", RemoteConfigOverrideManager.GetValue("NEW"));

        // Hides the static field of the same name within this test.
        void Start(string stored)
        {
            DataBase.Parse<RemoteConfig>("""[{"key":""}, {"key":"OLD","value":"1"}, {"key":"NEW","value":"1"}]""");
            DataBase.SetInitialized();
            RemoteConfigOverrideManager.Init(() => stored, text => kept = text);
        }
    }

    [Fact]
    public void Without_a_start_no_value_can_be_set()
    {
        // Fetched before the call, because the list fills with the lines that are logged from here
        // on.
        var warnings = _host.Lines(ELogKind.Warning);
        RemoteConfigOverrideManager.ApplyOverride("NEW", "5");
        Assert.Equal(["This feature is only available in dev environment."], warnings);
    }

    [Fact]
    public void A_text_comes_in_the_players_language()
    {
        // In the raw string \\n is JSON for a backslash and an n, so Locale itself has to turn the
        // two characters into a line break.
        DataBase.Parse<Locale>("""[{"key":""}, {"key":"HI","en":"Hello {0},\\nwelcome","ko":"안녕 {0}","fr":""}]""");
        Assert.Equal("Hello Pip,\nwelcome", "HI".Locale("Pip"));
        App.Language = ELanguage.Korean;
        Assert.Equal("안녕 Pip", "HI".Locale("Pip"));
        App.Language = ELanguage.French;
        Assert.Equal("", "HI".Locale());
        App.Language = ELanguage.Unknown;
        // Without a known language the key itself comes back, and so does a key that the table
        // lacks, its backslash and n untouched.
        Assert.Equal(("HI", "BYE\\n", ""), ("HI".Locale(), "BYE\\n".Locale(), "".Locale()));
    }
}
