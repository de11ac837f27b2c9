using System.Diagnostics;
using System.Text;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.UserData;

/// <summary>Nothing that a player owns is ever lost.</summary>
public sealed class SaveTests : IDisposable
{
    private const int Earned = 7; // coins at a time
    private const int Kills = 4;

    private readonly string _folder = Directory.CreateTempSubdirectory("saves-").FullName;

    [Fact]
    public void A_first_start_leaves_files_that_others_can_read()
    {
        using (var run = new GameRun(dataFolder: _folder)) run.Host.Quit();
        Assert.Contains("createTime", Decode("VQBzAGUAcgBEAGEAdABhAA=="));
        Assert.Contains("\"coin\"", Decode("bQBvAGQAZQBsAF8AdwBhAGwAbABlAHQA"), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void A_killed_game_comes_back_with_a_balance_that_it_had()
    {
        var chance = new Random(1);
        long last = 0;
        for (int i = 0; i < Kills; i++)
        {
            var start = new ProcessStartInfo("dotnet", [typeof(GameRun).Assembly.Location, _folder]) { RedirectStandardOutput = true };
            using (var game = Process.Start(start)!)
            {
                Assert.Equal("earning", game.StandardOutput.ReadLine());
                Thread.Sleep(chance.Next(5, 60));
                game.Kill();
                game.WaitForExit();
            }

            using var run = new GameRun(dataFolder: _folder);
            Assert.Empty(run.Errors);
            Assert.True(UserDataManager.Wallet.Coin > last && UserDataManager.Wallet.Coin % Earned == 0, $"{UserDataManager.Wallet.Coin} after {last}");
            last = UserDataManager.Wallet.Coin;
        }
    }

    [Theory]
    [InlineData("rubbish")]
    [InlineData("half")]
    [InlineData("folder")]
    public void A_damaged_file_is_put_aside_and_the_game_opens(string damage)
    {
        using (new GameRun(dataFolder: _folder)) UserDataManager.Wallet.UpdateCoin(Earned, new SourceInfo(ECurrencySource.Etc));
        string[] files = [.. Directory.GetFiles(_folder).Where(file => !file.EndsWith(".kept"))];
        foreach (string file in files)
        {
            Damage(file, damage);
            using (var run = new GameRun(dataFolder: _folder)) run.Run(1);
            Assert.Contains(
                Directory.GetFileSystemEntries(_folder), entry => entry.StartsWith(file + ".unusable", StringComparison.Ordinal));
        }
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static void Damage(string file, string damage)
    {
        byte[] content = File.ReadAllBytes(file);
        File.Delete(file);
        if (damage == "folder") Directory.CreateDirectory(file);
        else File.WriteAllBytes(file, damage == "half" ? content[..(content.Length / 2)] : "\0\u0001#rubbish"u8.ToArray());
    }

    private string Decode(string name) =>
        Encoding.Unicode.GetString(Convert.FromBase64String(File.ReadAllText(Path.Combine(_folder, name))));
}
