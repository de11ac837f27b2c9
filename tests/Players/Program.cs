using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

// Players FOLDER: opens the game with its saves in a folder and earns gems until somebody ends it, as hard as he likes.
using var run = new GameRun(dataFolder: args[0]);
Earn(run);
// From here on there is something to lose.
Console.WriteLine("earning");
while (true) Earn(run);

// What they are for stands in another file, which has to fit.
static void Earn(GameRun run)
{
    run.Host.Post(static () =>
    {
        UserDataManager.Upgrade.AddValue(EUpgradeType.Speed, 1, autoSave: true);
        UserDataManager.Wallet.UpdateGem(7, new SourceInfo(ECurrencySource.Etc));
    });
    run.Run(0.02);
}
