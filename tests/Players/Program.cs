using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;

// Players FOLDER: opens the game with its saves in a folder and earns coins until somebody ends it, as hard as he likes.
using var run = new GameRun(dataFolder: args[0]);
Earn();
// From here on there is something to lose.
Console.WriteLine("earning");
while (true) Earn();

static void Earn() => UserDataManager.Wallet.UpdateCoin(7, new SourceInfo(ECurrencySource.Etc));
