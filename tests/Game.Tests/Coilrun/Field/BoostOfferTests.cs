/*
 * Puts the level boost on offer during a match and checks what a video, a refusal, a failed ad or
 * a thumb on the screen makes of it. StartMatch prepares the tables so that the offer comes early,
 * and Play also waits for it and pauses the match, so that a change of level can only come from
 * the boost. The thumb test uses StartMatch alone, because its finger must be down before the
 * offer appears.
 */
using System.Numerics;
using Coilrun.AdBreak;
using Coilrun.BoostItem;
using Engine.Drawing;
using Engine.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>Boosts for a video during a match.</summary>
public sealed class BoostOfferTests
{
    private const string Offer = "BTN_Boost";

    [Theory]
    [InlineData("", "Finish", true)]
    [InlineData("", "Close", false)]
    [InlineData("rewarded=fails", null, false)]
    [InlineData("rewarded=never", null, false)]
    public void A_boost_comes_only_for_a_video_that_was_watched(string faults, string? pressedOnCard, bool isEarned)
    {
        using var run = Play(faults);
        var player = run.Match!.Player;
        int level = player.BaseStat.Level;
        run.Press(Offer);
        // Where the ad fails or never comes there is no card to press, and the wait below has to
        // end by itself.
        if (pressedOnCard is not null) run.Press(pressedOnCard);
        run.RunUntil(() => !AdsHelper.RewardedVideo.IsBusy, 20);
        run.Run(0.1);

        // Compared with the smallest gain of the level boost: if that is 3, a player at level 5
        // must reach 8 when the video was watched and stay below 8 otherwise.
        Assert.Equal(isEarned, player.BaseStat.Level >= level + BoostRVBuff.Datas[EBoostType.Level].min);
        // Refused, it can be had again.
        Assert.Equal(!isEarned, run.IsShown(Offer));
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Levels_that_arrive_during_a_break_outlast_it()
    {
        using var run = Play("load=2");
        // The break itself gives no levels.
        foreach (var row in DataBase.GetValues<HalfTimeRewardData>(DataBase.TYPE_BY.ID))
            (row.reward_type, row.reward_value) = ((int)EHalfTimeRewardType.Coin_Fixed, 1);
        var player = run.Match!.Player;
        run.Press(Offer);
        // Read after the offer was pressed but before the video is finished, while the break opens
        // in between. What the video brings must still be there once the break is closed.
        int level = player.BaseStat.Level;
        AdBreakManager.Instance.ShowViewForCheat(run.Match.Transform);
        run.Press("Finish");
        run.Press("BTN_Continue");
        run.RunUntil(() => !run.IsShown("BTN_Continue"), 20);
        run.Run(0.1);

        Assert.True(player.BaseStat.Level >= level + BoostRVBuff.Datas[EBoostType.Level].min);
    }

    [Theory]
    [InlineData(0.82f, 0.17f, 0.86f, 0.24f)]
    [InlineData(0.68f, 0.12f, 0.55f, 0.25f)]
    [InlineData(0.3f, 0.17f, 0.82f, 0.17f)] // comes there only while the offer stands
    public void A_thumb_that_is_set_down_again_steers_and_opens_no_video(float downX, float downY, float heldX, float heldY)
    {
        using var run = StartMatch("");
        var screen = new Vector2(Screen.Width, Screen.Height);
        // The rows give shares of the screen: 0.5 of a width of 1000 is pixel 500.
        Vector2 down = new Vector2(downX, downY) * screen, held = new Vector2(heldX, heldY) * screen;
        var pointer = run.Host.Pointer;
        pointer.Press(down);
        run.RunUntil(() => run.IsShown(Offer), 10);
        pointer.Move(held);
        run.Run(1);
        // Lifts the thumb and sets it down at both places. The joystick must take it each time,
        // and the offer still standing at the end shows that no press reached it.
        foreach (var again in (Vector2[])[held, down])
        {
            pointer.Release(again);
            run.Run(0.1);
            pointer.Press(again);
            run.Run(0.1);
            Assert.True(run.Host.FindAll<Joystick>()[0].IsHeld);
        }

        Assert.True(run.IsShown(Offer));
    }

    [Fact]
    public void A_request_during_another_one_is_answered_at_once()
    {
        using var run = Play("");
        // Starts as null, which Assert.False refuses as well, and no frame runs in between: the
        // second request has to be answered within the call.
        bool? answer = null;
        BoostItemManager.Instance.TryBoost_RV(EBoostType.Speed, static _ => { });
        BoostItemManager.Instance.TryBoost_RV(EBoostType.Magnet, isEarned => answer = isEarned);

        Assert.False(answer);
    }

    // The match stands still, so that the player neither eats nor is eaten meanwhile.
    private static GameRun Play(string faults)
    {
        var run = StartMatch(faults);
        run.RunUntil(() => run.IsShown(Offer), 10);
        run.Match!.PauseExternal(true);
        return run;
    }

    private static GameRun StartMatch(string faults)
    {
        var run = new GameRun(
            remote: new Dictionary<string, string> { ["ADBREAK_TYPE_V2"] = "1", ["ADBREAK_ATTEMPT_V2"] = "0" }, adFaults: faults);
        GameRun.EnterLobbyAfter(matches: 1);
        // Each row offers only the level boost, from time 1. InitEnableBoostTypes comes after the
        // flags are set, and all of it before the match starts.
        foreach (var row in BoostRVTime.Datas)
        {
            (row.enable_time, row.level_boost, row.magnet_boost, row.speed_boost) = (1, true, false, false);
            row.InitEnableBoostTypes();
        }

        run.StartMatch();
        return run;
    }
}
