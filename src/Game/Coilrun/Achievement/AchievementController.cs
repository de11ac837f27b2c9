/*
 * Settles what the player has earned by achievements and by the points they bring, and connects
 * the model and the static tables with the page. The page never sees this class: it works through
 * the delegates that CreateContext hands out, and each claim comes back through them. A claim is
 * entered in the model first and then given by Pay, which list steps, point rewards and the
 * constructor share. The constructor also makes up for a claim that was noted but not paid.
 * GetFace and GetTrack put together what the views draw, and TryShowOnboarding leads the player to
 * the page for the first time.
 */
using System.Numerics;
using Coilrun.BoostItem;
using Coilrun.CurrencyHUD;
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Coilrun.Frame;
using Coilrun.GlobalReward;
using Coilrun.Lobby;
using Coilrun.Profile;
using Coilrun.Profile.UI;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.BuildTools;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Achievement;

/// <summary>Pays what achievements and their points give, and shows the player the way to them.</summary>
public sealed class AchievementController
{
    private const string PATH_ACHIEVEMENT_UNLOCK_VIEW = "Achievement/AchievementUnlockView";
    private const string ListReward = "ListReward";
    private const string PointReward = "PointReward";
    private const float DimAlpha = 0.5f;

    private readonly AchievementModel _achievementModel;
    private readonly int _onboardingTryCount;
    private readonly int _onboardingStage;

    /// <param name="achievementModel">Keeps where the player stands.</param>
    /// <param name="onboardingTryCount">Matches that come before his achievements.</param>
    /// <param name="onboardingStage">The stage from which he has them.</param>
    public AchievementController(AchievementModel achievementModel, int onboardingTryCount, int onboardingStage)
    {
        (_achievementModel, _onboardingTryCount, _onboardingStage) = (achievementModel, onboardingTryCount, onboardingStage);
        // The noted claim carries the count from before its payment. With a Before of 500 it is
        // paid now if CountOf still gives 500 or less; at 501 the reward counts as received and
        // nothing more is paid.
        achievementModel.ValidateRewardStatus();
        // It may have ended between the note and the reward. Who has earned coins or gems since then has got it.
        if (achievementModel.TakeNotedClaim() is { } claim && OwedRewards.CountOf(claim.Reward.RewardType) <= claim.Before)
            Pay(claim.Reward, claim.Kind, claim.UniqueId);
    }

    /// <summary>
    /// The two cheats are null outside development builds, and the page and its panels hide their
    /// cheat buttons by that null.
    /// </summary>
    public AchievementViewContext CreateContext() => new()
    {
        Groups = [.. AchievementData.Datas.Keys],
        GetFace = GetFace,
        GetTrack = GetTrack,
        OnOpened = OnOpened,
        OnSeen = _achievementModel.UnlockEvent,
        ClaimListReward = ClaimListReward,
        ClaimPointRewards = ClaimPointRewards,
        ShortCut = GoTo,
        AddPointsCheat = BuildSetting.IS_DEV ? _achievementModel.AddAchievementPoints : null,
        SetCountCheat = BuildSetting.IS_DEV ? _achievementModel.SetEventCount_Cheat : null,
    };

    /// <summary>Lets achievements fly into the button behind which they are, until the player has found them there.</summary>
    /// <param name="profileButton">The button.</param>
    /// <param name="done">Called once.</param>
    public void TryShowOnboarding(PlayerInfoButton profileButton, Action done)
    {
        // The caller waits for done to go on, so it is called at once when there is nothing to
        // show.
        if (!CanShowOnboarding())
        {
            done();
            return;
        }

        var view = ObjectUtil.OpenView<AchievementUnlockView>(PATH_ACHIEVEMENT_UNLOCK_VIEW, null, End);
        view?.Show(profileButton.Transform, End);

        void End()
        {
            _achievementModel.Unlock();
            // The button may have been removed or hidden while the show ran. Then only the guide
            // and the dimming are left out; the unlocking and done must happen either way.
            if (!profileButton.IsGone() && profileButton.IsActiveAndEnabled)
            {
                profileButton.ActiveGuide(true);
                FocusOverlayHelper.Apply(profileButton.SceneObject, DimAlpha);
            }

            done();
        }
    }

    /// <summary>
    /// All four conditions must hold, and both limits are inclusive. With a stage of 5 and a try
    /// count of 10, a player at stage 5 with 9 attempts has to wait for one more.
    /// </summary>
    public bool CanShowOnboarding() => !_achievementModel.IsOnboardingCompleted
        && UserDataManager.Stage.StageNumber >= _onboardingStage
        && UserDataManager.Stage.TotalAttempt >= _onboardingTryCount
        && AchievementModel.IsAchievementOn();

    /// <summary>Takes what a step of an achievement gives.</summary>
    /// <param name="row">The step.</param>
    /// <param name="position">From where on the canvas it flies to its counter.</param>
    /// <param name="useFX">Whether it does.</param>
    public void ClaimListReward(AchievementData row, Vector3 position, bool useFX)
    {
        _achievementModel.OnClaim(row);
        // The pattern compares the numbers of the enum, so it lets through whatever is declared
        // from Coin_Fixed to Gem. A type added in that range also needs a case in Pay, which
        // otherwise drops it without a word.
        if (row.RewardType is not (>= EGlobalRewardType.Coin_Fixed and <= EGlobalRewardType.Gem))
        {
            Host.Current.Log.Warning($"Unhandled reward type: {row.RewardType}");
            return;
        }

        CoinHUD.SetSpreadPoint(position);
        GemHUD.SetSpreadPoint(position);
        // The switch belongs to the HUDs and not to this claim. It is set just for this payment
        // and turned on again below, so that a claim without flight doesn't silence later ones.
        SetFlight(useFX);
        Pay(GlobalRewardInst.CreateCommonReward(row.RewardType, row.reward_value), ListReward, row.unique_id);
        SetFlight(true);
    }

    /// <summary>Takes all rewards of the track that the points reach.</summary>
    /// <param name="shown">Told the step before when the player has seen them; never when there is nothing to take.</param>
    public void ClaimPointRewards(Action<int> shown)
    {
        // Read before the loop, which moves the step on; the track's animation starts from this
        // value.
        int previousStep = _achievementModel.CurrentRewardStep;
        var rewards = new List<GlobalRewardInst>();
        // Several steps can be due at once. With 250 points and needs of 100, 200 and 300 it takes
        // two rewards and stops at the third.
        while (_achievementModel.CanClaimReward())
        {
            // The row has to be fetched before OnClaimReward, as the current step is a different
            // one afterwards.
            var row = AchievementReward.Datas[_achievementModel.CurrentRewardStep];
            _achievementModel.OnClaimReward();
            // A step for which no reward can be created remains claimed, but is neither paid nor
            // shown.
            if (GlobalRewardInst.CreateAchievementReward(row.RewardType, row.reward_value) is not { } reward) continue;
            Pay(reward, PointReward, row.unique_id);
            rewards.Add(reward);
        }

        if (rewards.Count == 0) return;
        var source = new SourceInfo(ECurrencySource.Achievement, PointReward);
        // Pay has already given everything in the loop, so the view is told to ignore the rewards
        // and just present them.
        GlobalRewardManager.Instance.ShowRewardView(rewards, source, End, ignoreReward: true, hideValue: true);

        void End()
        {
            shown(previousStep);
            // Find returns the first match, so one frame is introduced even if several were won
            // together.
            if (rewards.Find(static reward => reward.IsTargetFrame) is { } frame)
                PlayerInfoManager.Instance.ShowFrameOnboarding(frame.Identifier, static () => { });
        }
    }

    private static void SetFlight(bool isShown)
    {
        CoinHUD.UseFX(isShown);
        GemHUD.UseFX(isShown);
    }

    /// <summary>
    /// Shop_Item leads to the boost items while these are live, and to the skins otherwise; the arm
    /// with the condition has to stand first, since the plain one matches in both cases. None ends
    /// in the default arm like an unknown target, but is passed over without an error.
    /// </summary>
    private static void GoTo(ETargetViewType target)
    {
        (ELobbyButtonType Menu, object? Piece)? way = target switch
        {
            ETargetViewType.Lobby => (ELobbyButtonType.Home, null),
            ETargetViewType.SkinShop => (ELobbyButtonType.CustomShop, ECustomType.Skin),
            ETargetViewType.FeedShop => (ELobbyButtonType.CustomShop, ECustomType.Feed),
            ETargetViewType.Mission => (ELobbyButtonType.Mission, null),
            ETargetViewType.Talent => (ELobbyButtonType.Talent, null),
            ETargetViewType.Shop_Coin => (ELobbyButtonType.Shop, EShopScrollType.Coin),
            ETargetViewType.Shop_Gem => (ELobbyButtonType.Shop, EShopScrollType.Gem),
            ETargetViewType.Shop_Item when BoostItemManager.IsLive => (ELobbyButtonType.Shop, EShopScrollType.BoostItem),
            ETargetViewType.Shop_Item => (ELobbyButtonType.CustomShop, ECustomType.Skin),
            _ => null,
        };
        if (way is { } known) LobbyManager.Instance.SetMenu(known.Menu, known.Piece);
        else if (target != ETargetViewType.None) Host.Current.Log.Error($"Unknown target view type: {target}");
    }

    /// <summary>
    /// There is no default case: a type that isn't listed gives nothing and logs nothing. Skins and
    /// feeds are added without being equipped, so the player keeps the look he chose.
    /// </summary>
    private static void Pay(GlobalRewardInst reward, string kind, int uniqueId)
    {
        var source = new SourceInfo(ECurrencySource.Achievement, kind, uniqueId);
        switch (reward.RewardType)
        {
            case EGlobalRewardType.Coin_Fixed or EGlobalRewardType.Coin_UpgradeBased or EGlobalRewardType.Coin_StageBased:
                UserDataManager.Wallet.UpdateCoin(reward.Value, source);
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Coin_Absorb_Icon);
                break;
            case EGlobalRewardType.Gem:
                UserDataManager.Wallet.UpdateGem(reward.Value, source);
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HUD_Get_Gem_Absorb_Icon);
                break;
            case EGlobalRewardType.TargetSkin:
                SkinShopManager.Instance.PurchaseSkin(reward.Identifier, equip: false);
                break;
            case EGlobalRewardType.TargetFeed:
                FeedShopManager.Instance.PurchaseFeed(reward.Identifier, equip: false);
                break;
            case EGlobalRewardType.TargetFrame:
                // The profile hears of a frame only when TryAddFrame reports that it was added.
                if (FrameManager.TryAddFrame(reward.Identifier)) UserDataManager.Profile.FrameUnlocked();
                break;
        }
    }

    /// <summary>
    /// Opening the page by himself also completes the onboarding, because the player has then found
    /// what it would have shown him.
    /// </summary>
    private void OnOpened()
    {
        if (_achievementModel.CanShowOnboarding()) _achievementModel.CompleteOnboarding();
    }

    private AchievementFace GetFace(int groupId)
    {
        var rows = AchievementData.Datas[groupId];
        // The first row speaks for the group. All steps of a group must therefore count the same
        // event, and a group needs at least one row.
        var counted = rows[0].EventType;
        return AchievementRules.GetFace(
            rows,
            _achievementModel.GetCurrentStep(groupId),
            AchievementModel.GetProgress(counted),
            static row => GlobalRewardInst.CreateCommonReward(row.RewardType, row.reward_value).Value,
            AchievementModel.IsOpen(counted),
            _achievementModel.IsEventLocked(counted));
    }

    /// <summary>
    /// Gives null when the table has no row for the current step; the track then keeps what it
    /// shows, and the page hides its guide.
    /// </summary>
    private AchievementTrackFace? GetTrack()
    {
        int step = _achievementModel.CurrentRewardStep;
        return AchievementReward.Datas.GetValueOrDefault(step) is not { } reward ? null : new AchievementTrackFace(
            _achievementModel.TotalPoints,
            AchievementReward.GetCurrentStepPoint(step - 1),
            reward,
            _achievementModel.CanClaimReward(),
            _achievementModel.AllRewardsClaimed);
    }
}
