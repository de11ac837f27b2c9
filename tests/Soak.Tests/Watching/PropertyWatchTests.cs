/*
 * Checks that PropertyWatch reports what a player owned and no longer has, within one running game
 * and across a restart. Each test gets its own temporary folder and watch, and hands each run to
 * OnStart before it asks FindAtHome. The games end inside the tests, before Dispose deletes the
 * folder that they use.
 */
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Players;
using Soak.Watching;

namespace Soak.Tests.Watching;

public sealed class PropertyWatchTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("soak-").FullName;
    private readonly PropertyWatch _watch = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Coins_that_nobody_took_are_missed()
    {
        using var run = new GameRun(dataFolder: _folder);
        _watch.OnStart(run);
        UserDataManager.Wallet.UpdateCoin(70, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Wallet.UpdateCoin(-30, new SourceInfo(ECurrencySource.Etc));
        UserDataManager.Wallet.UpdateGem(5, new SourceInfo(ECurrencySource.Etc));
        Assert.Empty(_watch.FindAtHome(run));
        // 70 - 30 leaves 40. SetValue then writes 39 without a source, so exactly one finding must
        // name both numbers.
        UserDataManager.Wallet.SetValue(ECurrencyType.Coin, 39, autoSave: true);
        Assert.Contains("39 Coins, but 40", Assert.Single(_watch.FindAtHome(run)));
    }

    [Fact]
    public void What_a_restart_loses_is_missed()
    {
        string killed = Path.Combine(_folder, "killed"), tooOld = Path.Combine(_folder, "too old");
        using (var run = new GameRun(dataFolder: _folder))
        {
            run.CopyData(tooOld);
            var skin = SkinManager.Instance.GetAllSkinItems().First(static skin => !SkinShopManager.Instance.HasSkin(skin.ID));
            SkinShopManager.Instance.PurchaseSkin(skin.ID, equip: false);
            UserDataManager.Wallet.UpdateGem(5, new SourceInfo(ECurrencySource.Etc));
            _watch.OnStart(run);
            run.CopyData(killed);
        }

        // The older saves replace the newer ones but the diary stays, so it still tells of the
        // skin and the 5 gems that the saves lack.
        foreach (string saved in Directory.GetFiles(tooOld))
            if (Path.GetFileName(saved) != Diary.FileName) File.Copy(saved, Path.Combine(killed, Path.GetFileName(saved)), overwrite: true);
        using var next = new GameRun(dataFolder: killed);
        _watch.OnStart(next);
        Assert.Collection(
            _watch.FindAtHome(next), static gems => Assert.Contains("Gem", gems), static skin => Assert.Contains("skin", skin));
    }
}
