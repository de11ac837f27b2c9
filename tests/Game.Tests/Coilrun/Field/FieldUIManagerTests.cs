/*
 * Drives FieldUIManager through the end of a match, from time over to the reward, with bare scene
 * objects for field and player, and checks that each callback still comes and that the outcome is
 * paid one time.
 */
using Coilrun.Field;
using Coilrun.Snake;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Field;

public class FieldUIManagerTests
{
    [Fact]
    public void Without_any_of_its_screens_a_match_goes_on_and_is_paid_once()
    {
        using var host = TestHost.StartWithSamples();
        UserDataManager.Init();
        var field = new SceneObject("Field").Transform;
        var player = new SceneObject("Player").Add<PlayerSnake>();
        var outcome = new MatchOutcome { Reason = EGameOverReason.Success, Coin = 37, Gem = 3, ShownCoin = 37 };
        var calls = new List<string>();

        var screens = new FieldUIManager(field, new FieldViewContext
        {
            BossLevel = 10,
            CrownTF = field,
            PlayerHeadTF = field,
            UpdatePlayerDir = _ => { },
            GetPlayerLevel = () => 1,
            GetTransformationLevel = () => 0,
            GetHeadsInView = () => [],
            IsPaused = () => false,
        });
        // No frame is stepped between these calls and the comparison, so the callbacks have to
        // come before each call returns, in this order.
        screens.ShowTimeOver(() => calls.Add("black"), () => calls.Add("duel"));
        screens.OnCloseGame(() => calls.Add("closed"));
        screens.ShowRankingView(field, [], player, outcome, () => calls.Add("ranking"));
        screens.ShowRewardView(field, outcome, () => calls.Add("stop"), _ => calls.Add("over"));
        outcome.Pay();

        Assert.Equal(["black", "duel", "closed", "ranking", "stop", "over"], calls);
        // Exactly 37 and 3 show that the screens have not booked the same outcome a second time.
        Assert.Equal((37, 3), (UserDataManager.Wallet.Coin, UserDataManager.Wallet.Gem));
    }
}
