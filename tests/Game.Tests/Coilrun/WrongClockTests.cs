/*
 * Plays one evening with the clock 30 days ahead, then comes back at the right time and a day
 * later. The three runs share a data folder, so each finds what the one before saved, and each
 * must be disposed before the next opens it. Free gems, video offers, leaderboard and attendance
 * must all go on from the right date.
 */
using Coilrun.Attendance;
using Coilrun.LeaderBoard;
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.UserData;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun;

/// <summary>Whoever plays for an evening while his computer's clock is a month ahead has lost nothing when it is right again.</summary>
public sealed class WrongClockTests : IDisposable
{
    private const string VideoForGems = "BTN_RVJam";

    private static readonly DateTime Today = new(2026, 6, 1, 18, 0, 0, DateTimeKind.Utc);

    private readonly string _folder = Directory.CreateTempSubdirectory("clock-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void An_evening_ahead_of_its_time_holds_nothing_back()
    {
        int days;
        using (var run = ComeHome(Today.AddDays(30)))
        {
            days = AttendanceManager.Instance.CumulativeDay;
            Assert.True(days > 0);
            // Uses up the free gems, so that finding them again below proves a reset.
            ShopUserData.Receive_DailyOfferGem(isRv: false, 5);
            Assert.Equal(5, GemsForVideos(run, videos: 5));
            // ComeHome sets S_RV_W_COUNT to 5, and the sixth video brings nothing.
            Assert.Equal(0, GemsForVideos(run, videos: 1));
        }

        using (var run = ComeHome(Today))
        {
            Assert.True(ShopUserData.HasFreeGem);
            Assert.Equal(1, GemsForVideos(run, videos: 1));
            // The leaderboard must end within a week of the right date, not of the one a month
            // ahead.
            Assert.InRange(LeaderBoardManager.Instance.ExpireDate, Today.AddDays(6), Today.AddDays(7));
            Assert.True(new SaveFile<LeaderBoardState>("le_bo_in_da").Load().IsJoined);
        }

        // The days counted during the wrong evening remain, and the next real day adds one.
        using (ComeHome(Today.AddDays(1))) Assert.Equal(days + 1, AttendanceManager.Instance.CumulativeDay);
    }

    /// <returns>How many of them brought something.</returns>
    private static int GemsForVideos(GameRun run, int videos)
    {
        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
        int paid = 0;
        for (; videos > 0; videos--)
        {
            long before = UserDataManager.Wallet.Gem;
            run.Run(2);
            run.Host.FindActive<Button>().First(static button => button.Name == VideoForGems).Click();
            run.Run(1);
            // A video puts another host in front of the game's, and has to be finished there
            // before the gems come.
            if (run.Host.Front != run.Host) run.Press("Finish");
            run.Run(1);
            // Counts by the purse, so a video that was shown but not paid does not count.
            if (UserDataManager.Wallet.Gem > before) paid++;
        }

        LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);
        return paid;
    }

    private GameRun ComeHome(DateTime now)
    {
        var run = new GameRun(dataFolder: _folder, start: now, remote: new Dictionary<string, string>
        {
            [RemoteConfig.ATD_ON] = "1", [RemoteConfig.LB_UNLOCK_ATTEMPT] = "1", [RemoteConfig.AB_S_RV] = "1", [RemoteConfig.S_RV_W_COUNT] = "5",
        });
        // Just the first run has to play its way to the lobby; later ones find their attempts in
        // the folder.
        if (UserDataManager.Stage.TotalAttempt == 0) GameRun.EnterLobbyAfter(matches: 20);
        run.ComeHome();
        run.Run(1);
        run.ComeHome();
        return run;
    }
}
