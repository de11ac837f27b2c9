using Coilrun.Achievement;
using Coilrun.Frame;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Profile.UI;

/// <summary>The player's own screen, with a tab for his profile and one for his achievements.</summary>
public sealed class PlayerInfoView : PlayerInfoView_Base, IAutoPlayable
{
    private const string PATH_FRAME_UNLOCK_VIEW = "Profile/FrameUnlockView";
    private const string PATH_ACHIEVEMENT_VIEW = "Achievement/AchievementView";

    private AchievementView? _achievementView;

    public ScreenFrame Frame { get; init; } = null!;

    public PlayerInfoTab ProfileTab { get; init; } = null!;

    public PlayerInfoTab AchievementTab { get; init; } = null!;

    public ProfileView ProfileView { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="context">What the profile shows.</param>
    /// <param name="achievements">None while the player has no achievements.</param>
    public void Init(ProfileSettingViewContext context, AchievementViewContext? achievements)
    {
        ProfileTab.Init(isUnlocked: true, ShowProfile);
        AchievementTab.Init(achievements is not null, () => ShowAchievements(achievements), context.MatchesToAchievements);
        AchievementTab.RefreshRedDot(achievements?.HasClaimable() ?? false);
        AchievementTab.RefreshNormalRedDot(achievements?.HasNew() ?? false);
        ProfileView.Init(context, ProfileTab.RefreshRedDot);
        Focus(isProfile: true);
    }

    /// <summary>Points at the achievements until the player has gone there.</summary>
    public void StartOnboarding() => AchievementTab.ShowGuide();

    /// <summary>The player's look or what is new has changed.</summary>
    public void RefreshProfileSettingView() => ProfileView.Refresh();

    /// <summary>The player has got a frame.</summary>
    public void OnAddProfileItem() => ProfileView.OnAddFrame();

    /// <summary>Lets a frame fly to the tab behind which it can be found.</summary>
    /// <param name="done">Called once, when the player is free to go there.</param>
    public void ShowFrameOnboarding(FrameItem frame, Action done)
    {
        var view = ObjectUtil.OpenView<FrameUnlockView>(PATH_FRAME_UNLOCK_VIEW, null, End);
        view?.Show(ProfileTab.Transform, frame.FrameSprite, End);

        void End()
        {
            if (!this.IsGone()) ProfileTab.ShowGuide();
            done();
        }
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) Frame.Close();
    }

    private void ShowProfile()
    {
        Focus(isProfile: true);
        if (!_achievementView.IsGone()) _achievementView.Hide();
        ProfileView.Show();
    }

    private void ShowAchievements(AchievementViewContext? achievements)
    {
        if (achievements is null) return;
        Focus(isProfile: false);
        AchievementTab.RefreshNormalRedDot(false);
        ProfileView.SceneObject.SetActive(false);
        if (!_achievementView.IsGone())
        {
            _achievementView.Show();
            return;
        }

        _achievementView = ObjectUtil.OpenView<AchievementView>(PATH_ACHIEVEMENT_VIEW, RTF_Achievements);
        _achievementView?.Init(achievements, Frame.Close, AchievementTab.RefreshRedDot);
    }

    private void Focus(bool isProfile)
    {
        ProfileTab.Focus(isProfile);
        AchievementTab.Focus(!isProfile);
    }
}
