/*
 * Checks the time-limited freedom from ads through User.NoAds: which of two ends holds, and what
 * becomes of a saved end at the next start. The second test hands its state from one run to
 * another through a shared data folder.
 */
using Coilrun.InterstitialAds;
using Ostrel.Core;
using Players;

namespace Game.Tests.Coilrun.InterstitialAds;

public class TemporaryNoAdsTests
{
    [Fact]
    public void The_later_end_counts_and_then_ads_come_again()
    {
        using var run = new GameRun();
        var now = run.Host.Clock.LocalNow;
        TemporaryNoAdsManager.Instance.Apply(now.AddSeconds(20));
        TemporaryNoAdsManager.Instance.Apply(now.AddSeconds(10));
        // At 15 s the end applied last (10 s) is past but the first (20 s) is not; at 25 s both
        // are.
        run.Run(15);
        Assert.True(User.NoAds);
        run.Run(10);
        Assert.False(User.NoAds);
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData("2026/05/30 12:00:00")]
    [InlineData("soon")]
    public void What_has_run_out_or_can_not_be_read_ends_with_the_next_start(string saved)
    {
        string folder = Directory.CreateTempSubdirectory("coilrun-").FullName;
        using (var run = new GameRun(dataFolder: folder))
        {
            TemporaryNoAdsManager.Instance.Apply(run.Host.Clock.LocalNow.AddDays(3));
            // Replaces a valid end three days ahead, so only this text can end it.
            run.Host.Preferences.Set(TemporaryNoAdsManager.KEY_NOADS_DATE, saved);
            run.Host.Preferences.Flush();
        }

        using (var run = new GameRun(dataFolder: folder))
        {
            run.Run(0.1);
            Assert.False(User.NoAds);
        }

        Directory.Delete(folder, recursive: true);
    }
}
