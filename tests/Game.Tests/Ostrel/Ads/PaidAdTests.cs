/*
 * Shows an app-open ad in a run of the game and checks that the run's diary names its placement
 * and a revenue other than zero.
 */
using Ostrel.Ads;
using Players;

namespace Game.Tests.Ostrel.Ads;

public class PaidAdTests
{
    [Fact]
    public void What_the_ad_after_a_pause_brings_is_told_where_campaigns_are_judged()
    {
        string folder = Directory.CreateTempSubdirectory("paid-").FullName;
        using (var run = new GameRun(dataFolder: folder))
        {
            AppOpenAdManager.Instance.ShowAdIfAvailable();
            run.RunUntil(() => run.Host.Front != run.Host, 5);
        }

        // Read only after the run has ended; Single also fails if the revenue was told twice.
        var told = Diary.Read(folder).Single(static line => line.Name == "ad_revenue");
        Assert.Equal("APP_OPEN", told.Values["placement"]);
        Assert.NotEqual("0", told.Values["revenue"]);
        Directory.Delete(folder, recursive: true);
    }
}
