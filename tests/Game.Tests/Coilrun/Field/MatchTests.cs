using Coilrun.UserData;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>Whole matches, played through the pointer without a window.</summary>
public class MatchTests
{
    [Fact]
    public void Matches_in_a_row_leave_nothing_behind()
    {
        using var run = new GameRun(seed: 3, remote: new Dictionary<string, string> { ["AB_P_T"] = "20" });
        var pilot = Pilot.Decent(1);
        var counts = new List<int>();
        long coins = 0;
        for (int i = 0; i < 5; i++)
        {
            run.PlayMatch(pilot);
            Assert.True(UserDataManager.Wallet.Coin > coins, "every match pays something");
            coins = UserDataManager.Wallet.Coin;
            counts.Add(run.Host.FindAll<Engine.Transform>().Count);
        }

        Assert.Empty(run.Errors);
        Assert.True(counts[^1] < counts[1] * 1.1, $"objects after each match: {string.Join(", ", counts)}");
    }
}
