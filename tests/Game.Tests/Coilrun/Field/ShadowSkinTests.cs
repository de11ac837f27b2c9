/*
 * Shows one reward screen after another without playing the matches, and checks how the shadowed
 * skin comes nearer, is offered and gives way to the next. ShowReward takes the place of a match's
 * end. The progress is kept in the user data, which is why a GameRun must be open before Row is
 * read, and why a second run on the same folder continues where the first one stopped.
 */
using Coilrun.Field;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Field;

/// <summary>The skin that comes out of the shadow with each match.</summary>
public sealed class ShadowSkinTests : IDisposable
{
    private const string Claim = "BTN_Claim";

    private readonly string _folder = Directory.CreateTempSubdirectory("shadow-").FullName;

    /// <summary>
    /// Looked up anew at each use, so it moves to the next skin along with ShadowOrder. Tests that
    /// still need the old row keep it in a variable.
    /// </summary>
    private static ShadowRewardData Row => ShadowRewardData.GetDataByOrder(UserDataManager.ShadowSkin.ShadowOrder)!;

    [Theory]
    [InlineData("", true)]
    [InlineData("rewarded=fails", false)]
    public void After_its_matches_a_video_makes_the_skin_his_own_and_then_he_is_paid(string adFaults, bool isEarned)
    {
        using var run = new GameRun(adFaults: adFaults);
        var row = Row;
        // Stops one match short of play_count. With a count of 3, two screens go straight on to
        // the coins and the third brings the offer.
        for (int match = 1; match < row.play_count; match++)
        {
            ShowReward(run);
            run.RunUntil(() => run.IsShown("BTN_RVReward"), 10);
        }

        ShowReward(run);
        run.Press(Claim);
        // After a failed video there is nothing to finish or equip, and the coins must come up
        // unaided.
        if (isEarned)
        {
            run.Press("Finish");
            run.Press("BTN_Equip");
        }

        run.RunUntil(() => run.IsShown("BTN_RVReward"), 60);

        // Only the video makes the skin his. Even without it the lock is gone and the next skin
        // takes its turn.
        Assert.Equal(isEarned, SkinShopManager.Instance.HasSkin(row.reward_value));
        Assert.False(SkinShopManager.Instance.CheckLock(row.reward_value));
        Assert.Equal(row.order + 1, UserDataManager.ShadowSkin.ShadowOrder);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void Who_closes_the_game_before_the_offer_gets_it_after_his_next_match()
    {
        // Shows as many screens as the skin needs, but closes the game without waiting for the
        // offer.
        using (var run = new GameRun(dataFolder: _folder))
            for (int match = 0; match < Row.play_count; match++) ShowReward(run);

        using var next = new GameRun(dataFolder: _folder);
        // One more match has to bring up the offer that was missed.
        ShowReward(next);
        next.RunUntil(() => next.IsShown(Claim), 10);
    }

    [Fact]
    public void A_skin_that_he_has_already_leaves_its_place_to_the_next_one()
    {
        using var run = new GameRun();
        var owned = Row;
        // Bought while it is still the skin in the shadow, so that the next reward screen has to
        // pass over it.
        SkinShopManager.Instance.PurchaseSkin(owned.reward_value, equip: false);
        ShowReward(run);
        Assert.Equal(ShadowRewardData.GetDataByOrder(owned.order + 1)?.reward_value, UserDataManager.ShadowSkin.ShadowRewardID);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static void ShowReward(GameRun run)
    {
        // Removes earlier reward screens, so that a button found by a test belongs to the latest
        // one.
        foreach (var old in run.Host.FindAll<RewardView_TimeAttack>()) old.SceneObject.Destroy();
        var field = run.Match!.Transform;
        // The screens need a context, but no snake takes part, so the field's own transform serves
        // for the head and the crown, and the delegates return fixed values.
        var screens = new FieldUIManager(field, new FieldViewContext
        {
            BossLevel = 10,
            CrownTF = field,
            PlayerHeadTF = field,
            UpdatePlayerDir = static _ => { },
            GetPlayerLevel = static () => 1,
            GetTransformationLevel = static () => 0,
            GetHeadsInView = static () => [],
            IsPaused = static () => false,
        });
        // Only the reward screen is wanted, so the view for the running match goes at once.
        screens.DestroyFieldView();
        var outcome = new MatchOutcome { Reason = EGameOverReason.Fail_By_Enemy, Coin = 10, Gem = 0, ShownCoin = 10 };
        screens.ShowRewardView(field, outcome, static () => { }, static _ => { });
    }
}
