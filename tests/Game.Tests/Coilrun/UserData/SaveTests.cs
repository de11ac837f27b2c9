/*
 * Ill-treats the save folder and then starts the game on it again: the process is killed, files
 * are damaged or filled with absurd values, or the folder cannot be made at all. The runs of a
 * test share _folder, so each has to be disposed, or its process has to have exited, before the
 * next one opens it. The patterns at the end find the values to replace in each kind of file.
 */
using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;
using Coilrun.GlobalEvent;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.UserData;

/// <summary>Nothing that a player owns is ever lost.</summary>
public sealed partial class SaveTests : IDisposable
{
    /// <summary>
    /// The kill test expects this many gems for each level of Speed, so the program that it starts
    /// has to earn the same amount.
    /// </summary>
    private const int Earned = 7; // coins or gems at a time
    private const int Kills = 6;

    // Written for people, not encoded.
    private static readonly string[] PlainFiles = ["session_data.json", "device_info.json", "device_installation_info.json"];

    private readonly string _folder = Directory.CreateTempSubdirectory("saves-").FullName;

    [Fact]
    public void A_first_start_leaves_files_that_others_can_read()
    {
        using (var run = new GameRun(dataFolder: _folder)) run.Host.Quit();
        Assert.Contains("createTime", Decode("VQBzAGUAcgBEAGEAdABhAA=="));
        Assert.Contains("\"coin\"", Decode("bQBvAGQAZQBsAF8AdwBhAGwAbABlAHQA"), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void A_killed_game_comes_back_as_it_was_after_one_of_its_frames()
    {
        // The fixed seed repeats the same pauses, though where in a frame the kill lands still
        // varies.
        var chance = new Random(1);
        long last = 0;
        for (int i = 0; i < Kills; i++)
        {
            // Runs the test assembly itself as a program, with the folder as its argument.
            var start = new ProcessStartInfo("dotnet", [typeof(GameRun).Assembly.Location, _folder]) { RedirectStandardOutput = true };
            using (var game = Process.Start(start)!)
            {
                // Waits for the game's word that it has begun, so the pause is spent earning and
                // not starting up.
                Assert.Equal("earning", game.StandardOutput.ReadLine());
                Thread.Sleep(chance.Next(5, 60));
                game.Kill();
                game.WaitForExit();
            }

            using var run = new GameRun(dataFolder: _folder);
            Assert.Empty(run.Errors);
            // Level and gems are kept by different models but belong to one frame. Speed 3 needs
            // 21 gems; 14 would mean that half a frame was saved.
            Assert.Equal(UserDataManager.Upgrade.Speed * Earned, UserDataManager.Wallet.Gem);
            // Each round has to keep something new, or a game that saved nothing would pass.
            Assert.True(UserDataManager.Wallet.Gem > last);
            last = UserDataManager.Wallet.Gem;
        }
    }

    [Theory]
    [InlineData("rubbish")]
    [InlineData("half")]
    [InlineData("folder")]
    public void A_damaged_file_is_put_aside_and_the_game_opens(string damage)
    {
        using (new GameRun(dataFolder: _folder)) UserDataManager.Wallet.UpdateCoin(Earned, new SourceInfo(ECurrencySource.Etc));
        // Listed once, before the damage, so what is put aside along the way is not damaged in its
        // turn.
        string[] files = [.. Directory.GetFiles(_folder).Where(file => !file.EndsWith(".kept") && !file.EndsWith(".log"))];
        foreach (string file in files)
        {
            Damage(file, damage);
            using (var run = new GameRun(dataFolder: _folder)) run.Run(1);
            // Looks at folders as well as files, because a folder in a file's place is put aside
            // as a folder.
            Assert.Contains(
                Directory.GetFileSystemEntries(_folder), entry => entry.StartsWith(file + ".unusable", StringComparison.Ordinal));
        }
    }

    /// <summary>However absurd the values are that a file holds, the game opens, plays and comes back.</summary>
    [Theory]
    [InlineData("99999999999999999999999999999999999999999999", "9999/12/31 23:59:59")]
    [InlineData("2147483647", "9999/12/31 23:59:59")]
    [InlineData("-99999999999999999999999999999999999999999999", "0001/01/01 00:00:00")]
    public void No_saved_value_keeps_the_game_from_being_played(string number, string date)
    {
        using (var first = new GameRun(dataFolder: _folder))
        {
            GlobalEventManager.AddValue(EGlobalEventType.Get_Gold, Earned);
            first.Host.Quit();
        }

        foreach (string name in PlainFiles)
        {
            string file = Path.Combine(_folder, name), text = File.ReadAllText(file);
            text = AnyDuration().Replace(text, $"{number}.00:00:00");
            // Turns "9999/12/31 23:59:59" into "9999-12-31T23:59:59.0000000Z", the form that the
            // plain files use.
            text = AnyMoment().Replace(text, $"{date.Replace('/', '-').Replace(' ', 'T')}.0000000Z");
            text = AnyDay().Replace(text, date[..10].Replace('/', '-'));
            File.WriteAllText(file, AnyCount().Replace(text, number));
        }

        foreach (string file in Directory.GetFiles(_folder))
        {
            // A dot marks the plain files and the copies and logs; the rest hold UTF-16 text in
            // Base64 and are written back the same way.
            if (Path.GetFileName(file).Contains('.')) continue;
            string text = Encoding.Unicode.GetString(Convert.FromBase64String(File.ReadAllText(file)));
            text = AnyDate().Replace(text, date);
            text = AnyNumber().Replace(text, number);
            File.WriteAllText(file, Convert.ToBase64String(Encoding.Unicode.GetBytes(text)));
        }

        // The first start reads the absurd values, the second what the game saved after playing
        // with them.
        for (int start = 0; start < 2; start++)
        {
            using var run = new GameRun(dataFolder: _folder);
            run.ComeHome();
            run.Press("BTN_TapToStart");
            run.Run(10);
            Assert.Empty(run.Errors);
            run.Host.Quit();
        }
    }

    [Fact]
    public void A_game_that_can_save_nothing_says_so_once_and_plays_on()
    {
        // A file stands where the folder should be made.
        string blocked = Path.Combine(_folder, "blocked");
        File.WriteAllText(blocked, "");
        using var run = new GameRun(dataFolder: blocked);
        run.Press("BTN_TapToStart");
        run.Run(3);
        Assert.True(run.Match!.Progress > 0);
        Assert.Single(run.Errors);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [GeneratedRegex("""\d{4}/\d\d/\d\d \d\d:\d\d:\d\d""")]
    private static partial Regex AnyDate();

    /// <summary>
    /// Takes a number only between JSON delimiters: the 70 in "coin":"70" is replaced, the 108 in
    /// "Skin_108" is not.
    /// </summary>
    [GeneratedRegex("""(?<=[:"\[,])-?\d+(\.\d+)?(?=["\],}])""")]
    private static partial Regex AnyNumber();

    [GeneratedRegex("""(?<=")(\d+\.)?\d\d:\d\d:\d\d(?=")""")]
    private static partial Regex AnyDuration();

    [GeneratedRegex("""\d{4}-\d\d-\d\dT[\d:.]+Z""")]
    private static partial Regex AnyMoment();

    /// <summary>
    /// The closing quote right after the day keeps this from matching the front of a full moment.
    /// </summary>
    [GeneratedRegex("""(?<=")\d{4}-\d\d-\d\d(?=")""")]
    private static partial Regex AnyDay();

    /// <summary>
    /// Needs a comma after the digits, so the last value of an object stays as it is.
    /// </summary>
    [GeneratedRegex("""(?<=": )\d+(?=,)""")]
    private static partial Regex AnyCount();

    private static void Damage(string file, string damage)
    {
        // Read before the file is deleted, and the file has to go before a folder can take its
        // name. "half" rounds down: 101 bytes leave 50.
        byte[] content = File.ReadAllBytes(file);
        File.Delete(file);
        if (damage == "folder") Directory.CreateDirectory(file);
        else File.WriteAllBytes(file, damage == "half" ? content[..(content.Length / 2)] : "\0\u0001#rubbish"u8.ToArray());
    }

    private string Decode(string name) =>
        Encoding.Unicode.GetString(Convert.FromBase64String(File.ReadAllText(Path.Combine(_folder, name))));
}
