using Coilrun.UserData;
using Ostrel.Statics;
using Players;

// Players FOLDER: opens the game with its saves in a folder and earns coins until somebody ends it, as hard as he likes.
using var run = new GameRun(dataFolder: args[0]);
Console.WriteLine("earning");
while (true) UserDataManager.Wallet.UpdateCoin(7, new SourceInfo(ECurrencySource.Etc));
