/*
 * Checks the cheat console from registration to screen to file: cheats are registered, worked
 * through their on-screen items, and looked up again after a restart. All hosts of one test share
 * a temporary data folder, which is how applied values pass from one start to the next. Callbacks
 * write to _called and logged errors to _errors, so the tests can compare what was called and in
 * which order. Open has to wait after pressing a group, because its items appear over several
 * frames.
 */
using Engine;
using Engine.UI;
using Ostrel.Util.Cheat;

namespace Game.Tests.Ostrel.Util.Cheat;

public sealed class CheatManagerTests : IDisposable
{
    /// <summary>
    /// The name hides System.IO.File inside this class, hence the full names below.
    /// </summary>
    private const string File = "cheat_metafile.json";
    private const double TimeToList = 0.5; // seconds

    private static readonly string[] Speeds = ["slow", "usual", "fast"];

    private readonly string _folder = Directory.CreateTempSubdirectory("cheats-").FullName;
    private readonly List<string> _called = [];
    private readonly List<string> _errors = [];
    private Host _host;

    public CheatManagerTests() => _host = Start();

    /// <summary>
    /// Asks for the instance at each use, so a test that restarts the host doesn't hold on to an
    /// earlier one.
    /// </summary>
    private static CheatManager<ECheatTestGroup> Console => CheatManager<ECheatTestGroup>.Instance;

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void What_was_applied_is_there_after_the_next_start()
    {
        RegisterAll(Speeds);
        // On the first start nothing is stored, and only the dropdown calls back, with its
        // default. Index 7 is beyond the three speeds and becomes the last one, "fast".
        Assert.Equal(["speed fast"], _called);
        Open("First");
        // The check box applies at once; the slider, dropdown and input field wait for their
        // execute button.
        Find<CheatItemCheckBox>().Toggle.IsOn = true;
        Find<CheatItemSlider>().Slider.Value = 0.25f;
        Find<CheatItemSlider>().ExecuteButton.Click();
        Find<CheatItemDropdown>().Dropdown.Index = 1;
        Find<CheatItemDropdown>().ExecuteButton.Click();
        Find<CheatItemInputField>().InputField.Value = "12";
        Find<CheatItemInputField>().ExecuteButton.Click();
        Assert.Equal(["speed fast", "skip True", "size 0.25", "speed usual", "stage 12"], _called);

        Restart();
        RegisterAll(Speeds);
        // Stored values are applied again at registration, in the order of registration. "stage
        // 12" is missing because the input field is registered without isFirstCall.
        Assert.Equal(["skip True", "size 0.25", "speed usual"], _called);
        Open("First");
        Assert.True(Find<CheatItemCheckBox>().Toggle.IsOn);
        Assert.Equal(0.25f, Find<CheatItemSlider>().Slider.Value);
        Assert.Equal(1, Find<CheatItemDropdown>().Dropdown.Index);
        // The stored text comes back as the placeholder, and the field itself starts empty.
        Assert.Equal(("", "12"), (Find<CheatItemInputField>().InputField.Value, Find<CheatItemInputField>().Placeholder.Label.Value));

        Restart();
        // The stored choice, the second of three, has no place in a list of one, so the dropdown
        // makes no call.
        RegisterAll(["only"]);
        Assert.Equal(["skip True", "size 0.25"], _called);
    }

    /// <summary>
    /// The status is limited to 0 to 1 and spread over an alpha of 0.3 to 1: 0.5 gives 0.3 + 0.5 *
    /// 0.7 = 0.65. Text that is no number gives full alpha.
    /// </summary>
    [Theory]
    [InlineData("0.5", 0.65f)]
    [InlineData("5", 1)]
    [InlineData("-1", 0.3f)]
    [InlineData("half", 1)]
    public void The_file_keeps_its_meaning(string status, float alpha)
    {
        // The file is written between two hosts, so the second one finds it as if left by an
        // earlier start.
        _host.Dispose();
        Write($$"""{"_cheatStatusDatas": [{"GroupCheatHash": -171346414, "Status": "{{status}}"}]}""");
        _host = Start();
        Console.Show();
        Assert.Equal(alpha, Find<CheatView>().GetCanvasAlpha(), 0.001);
    }

    /// <summary>
    /// The cases are JSON that breaks off, then null as the list, as an entry, as a status and as
    /// the whole content.
    /// </summary>
    [Theory]
    [InlineData("{\"_lastSelectGroupIndex\": ")]
    [InlineData("{\"_cheatStatusDatas\": null}")]
    [InlineData("{\"_cheatStatusDatas\": [null]}")]
    [InlineData("{\"_cheatStatusDatas\": [{\"Status\": null}]}")]
    [InlineData("null")]
    public void A_damaged_file_is_put_aside(string content)
    {
        _host.Dispose();
        Write(content);
        _host = Start();
        Open("AppInfo");
        Assert.Contains(_errors, static error => error.Contains("Failed to load CheatMetaData"));
        // The content is kept unchanged under another name, so nothing the user had is lost.
        Assert.Equal(content, System.IO.File.ReadAllText(Path.Combine(_folder, $"{File}.unusable")));

        // _errors outlives a restart, so it's emptied here to show that the next start has nothing
        // to complain about.
        _errors.Clear();
        Restart();
        Open("AppInfo");
        Assert.Empty(_errors);
    }

    [Fact]
    public void A_name_stands_once_in_its_group()
    {
        int first = Console.RegisterButton(ECheatTestGroup.First, "Win", "", static () => { });
        // A name is taken for all kinds of cheat in its group, so a label can't share it with a
        // button. The next two calls fail on an undefined group and on a dropdown without options.
        Assert.Equal(-1, Console.RegisterLabel(ECheatTestGroup.First, "Win", "", static () => ""));
        Assert.Equal(-1, Console.RegisterButton((ECheatTestGroup)9, "Win", "", static () => { }));
        Assert.Equal(-1, Console.RegisterDropdown_AppInfo("Win", "", [], static _ => { }));
        Assert.Equal(3, _errors.Count);
        // Refused registrations use up no id, so this one follows directly on the first. The same
        // name is free in another group.
        Assert.Equal(first + 1, Console.RegisterButton(ECheatTestGroup.Second, "Win", "", static () => { }));
        Console.UnRegister(first);
        // Removing a cheat frees its name but not its id.
        Assert.Equal(first + 2, Console.RegisterButton(ECheatTestGroup.First, "Win", "", static () => { }));
    }

    [Fact]
    public void A_long_group_makes_way_for_the_next_one()
    {
        for (int i = 0; i < 100; i++) Console.RegisterButton(ECheatTestGroup.First, $"{i}", "", static () => { });
        Console.RegisterLabel(ECheatTestGroup.Second, "Level", "", () => $"{_host.Clock.Frame}");
        Open("First");
        Assert.Equal(100, _host.FindAll<CheatItemButton>().Count);
        Press("BTN_Back");

        // Left before all of it is there.
        Press("First");
        // Going back with no step in between leaves the group while its items are still being
        // made.
        Press("BTN_Back");
        Open("Second");
        // Open has let half a second pass, so buttons still arriving from the group left behind
        // would show up here.
        Assert.Empty(_host.FindAll<CheatItemButton>());
        string shown = Find<CheatItemLabel>().Label.Label.Value;
        _host.Run(0.3);
        // The label's text comes from the frame number, so a change proves that the label is asked
        // again while it's on show.
        Assert.NotEqual(shown, Find<CheatItemLabel>().Label.Label.Value);

        Console.Hide();
        Assert.False(Console.IsCheatViewVisible);
        Console.Show();
        // Showing the console again starts at the list of groups, not in the group last open.
        Assert.Equal("Cheat Groups", _host.FindAll<Text>().Single(static text => text.Name == "TMP_Header").Value);
    }

    private Host Start()
    {
        var host = new Host(new HostOptions { FailuresStop = true, DataFolder = _folder });
        host.Log.ErrorWritten += _errors.Add;
        return host;
    }

    /// <summary>
    /// Ends the old host before the new one uses the same folder. _called is emptied, _errors is
    /// not.
    /// </summary>
    private void Restart()
    {
        _host.Dispose();
        _called.Clear();
        _host = Start();
    }

    private void Write(string content) => System.IO.File.WriteAllText(Path.Combine(_folder, File), content);

    private void RegisterAll(string[] speeds)
    {
        Console.RegisterCheckBox(ECheatTestGroup.First, "Skip", "", isOn => _called.Add($"skip {isOn}"), isFirstCall: true);
        Console.RegisterSlider(ECheatTestGroup.First, "Size", "", size => _called.Add($"size {size}"), isFirstCall: true);
        Console.RegisterDropdown(ECheatTestGroup.First, "Speed", "", speeds, speed => _called.Add($"speed {speed}"), 7, isFirstCall: true);
        Console.RegisterInputField(ECheatTestGroup.First, "Stage", "", stage => _called.Add($"stage {stage}"));
    }

    /// <summary>
    /// Needs the list of groups on screen, since the group's button is found by name; leave an open
    /// group first.
    /// </summary>
    private void Open(string group)
    {
        if (!Console.IsCheatViewVisible) Console.Show();
        Press(group);
        _host.Run(TimeToList);
    }

    /// <summary>
    /// Single fails on no match as well as on two, so a name must stand on just one button at that
    /// moment.
    /// </summary>
    private void Press(string name) => _host.FindAll<Button>().Single(button => button.Name == name).Click();

    private T Find<T>()
        where T : Component => _host.FindAll<T>().Single();
}
