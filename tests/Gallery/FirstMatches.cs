using System.Globalization;
using Coilrun.Upgrade;
using Coilrun.UserData;
using Desktop;
using Engine.Device;
using Ostrel.Statics;
using Players;

namespace Gallery;

/// <summary>Plays the first matches of a new player, and photographs all that waits for him at home after each.</summary>
internal static class FirstMatches
{
    private const double TimeToSettle = 3; // seconds

    private static readonly EUpgradeType[] Upgrades = [EUpgradeType.Level, EUpgradeType.Speed, EUpgradeType.Item];

    /// <param name="folder">Where the pictures go, named by match and order.</param>
    /// <param name="matches">How many he plays.</param>
    /// <param name="size">Of a picture.</param>
    /// <param name="machine">The device that it runs on.</param>
    public static void Run(string folder, int matches, int[] size, IMachine machine)
    {
        Directory.CreateDirectory(folder);
        using var run = new GameRun(machine: machine, isDrawn: true);
        using var photographer = new Photographer();
        for (int match = 1; match <= matches; match++)
        {
            int stage = UserDataManager.Stage.StageNumber, seen = 0;
            bool isWon = run.PlayMatch(Pilot.Decent(match));
            run.ComeHome(Photograph);
            // What he can pay he buys, so that the next match differs.
            EUpgradeType Cheapest() => Upgrades.MinBy(UpgradeManager.Instance.GetPrice);
            while (UserDataManager.Wallet.Coin >= UpgradeManager.Instance.GetPrice(Cheapest())) UpgradeManager.Instance.TryUpgrade(Cheapest());
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{match,3}: stage {stage} {(isWon ? "won" : "lost"),-4}, {seen} pictures, {UserDataManager.Wallet.Coin} coins and {UserDataManager.Wallet.Gem} gems left"));

            void Photograph()
            {
                run.Run(TimeToSettle);
                photographer.Save(run.Host, size[0], size[1], Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{match:D2}-{++seen}.png")));
            }
        }

        foreach (string error in run.Errors) Console.Error.WriteLine(error);
    }
}
