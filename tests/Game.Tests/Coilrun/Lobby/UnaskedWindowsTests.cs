/*
 * Comes home with three windows waiting and checks that the first visit shows two of them and the
 * next one the third. The types of the active views are gathered at each step of the run, so a
 * window counts even if it has closed again by the time of the check.
 */
using Coilrun.Achievement;
using Coilrun.Attendance.UI;
using Coilrun.Lobby;
using Coilrun.SessionEvent.Piggybank.UI;
using Ostrel.Statics;
using Ostrel.UIv2;
using Players;

namespace Game.Tests.Coilrun.Lobby;

/// <summary>Whoever comes home wants to play on.</summary>
public sealed class UnaskedWindowsTests
{
    // The board of gifts, the new piggy bank and the achievements all wait for the same visit, and nothing else does.
    private static readonly Dictionary<string, string> Remote = new()
    {
        [RemoteConfig.ATD_UNLOCK_ATT_COUNT] = "1",
        [RemoteConfig.PB_UNLOCK_ATTEMPT] = "1",
        [RemoteConfig.AC_UNLOCK_ATTEMPT] = "1",
        [RemoteConfig.AC_UNLOCK_STAGE] = "1",
        [RemoteConfig.MISSION_ATTEMPT] = "99",
        [RemoteConfig.LOBBY_TALENT_ICON_ON] = "0",
    };

    [Fact]
    public void A_third_one_in_a_row_waits_for_the_next_visit()
    {
        var seen = new List<Type>();
        // Except drops what is already in seen as well as repeats within the step, so each type is
        // listed once.
        using var run = new GameRun(isGuided: true, remote: Remote, onStep: run => seen.AddRange(
            run.Host.Canvases.FindActive<UIBase>().ConvertAll(static view => view.GetType()).Except(seen)));
        GameRun.EnterLobbyAfter(matches: 1);
        run.ComeHome();
        // Only when the lobby has become quiet does the absence of AchievementUnlockView mean that
        // it was held back and not just late.
        run.RunUntil(static () => LobbyManager.Instance.IsQuiet, 1);
        Assert.Contains(typeof(AttendanceView), seen);
        Assert.Contains(typeof(PiggybankView), seen);
        Assert.DoesNotContain(typeof(AchievementUnlockView), seen);

        GameRun.EnterLobbyAfter(matches: 1);
        run.RunUntil(() => seen.Contains(typeof(AchievementUnlockView)), 10);
        Assert.Empty(run.Errors);
    }
}
