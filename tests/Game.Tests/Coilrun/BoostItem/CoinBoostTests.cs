/*
 * Takes the lobby's offer of coins for a video and checks that the wallet grows by the promised
 * amount when the video is finished, and by nothing when it is closed or fails.
 */
using Coilrun;
using Coilrun.BoostItem;
using Coilrun.UserData;
using Players;

namespace Game.Tests.Coilrun.BoostItem;

public sealed class CoinBoostTests
{
    [Theory]
    [InlineData("", "Finish", true)]
    [InlineData("", "Close", false)]
    [InlineData("rewarded=fails", null, false)]
    public void Coins_come_once_a_visit_and_only_for_a_video_that_was_watched(string faults, string? pressedOnCard, bool isEarned)
    {
        // Where videos fail, no card comes up, so that case has no button to press on it.
        using var run = new GameRun(adFaults: faults);
        GameRun.EnterLobbyAfter(matches: 1);
        run.RunUntil(() => IsOffered(run), 5);
        run.Run(2); // until the lobby has greeted him
        // The snake at home eats coins too.
        run.Match!.Player.SceneObject.SetActive(false);
        // Read after the snake is switched off, so that the reward is all that can change the
        // balance.
        long before = UserDataManager.Wallet.Coin, offered = CoinBoostManager.GetRewardCoin();
        run.Press("BTN_Click");
        if (pressedOnCard is not null) run.Press(pressedOnCard);
        run.RunUntil(() => !IsOffered(run), 10);

        Assert.Equal(isEarned ? before + offered : before, UserDataManager.Wallet.Coin);
        // The offer goes away whatever came of the video, and the next visit to the lobby brings
        // it back.
        GameFlowManager.Instance.EnterLobby();
        run.RunUntil(() => IsOffered(run), 5);
        Assert.Empty(run.Errors);
    }

    private static bool IsOffered(GameRun run) => run.Host.FindAll<BoostButton_Coin>().Any(button => button.IsActiveAndEnabled);
}
