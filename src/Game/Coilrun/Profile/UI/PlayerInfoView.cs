using Coilrun.Frame;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Profile.UI;

/// <summary>The player's own screen, with a tab for his profile and one for his achievements.</summary>
public sealed class PlayerInfoView : PlayerInfoView_Base
{
    private const string PATH_FRAME_UNLOCK_VIEW = "Profile/FrameUnlockView";

    public ScreenFrame Frame { get; init; } = null!;

    public PlayerInfoTab ProfileTab { get; init; } = null!;

    public PlayerInfoTab AchievementTab { get; init; } = null!;

    public ProfileView ProfileView { get; init; } = null!;

    public void Init(ProfileSettingViewContext context)
    {
        ProfileTab.Init(isUnlocked: true, ProfileView.Show);
        ProfileTab.Focus(true);
        AchievementTab.Init(isUnlocked: false, static () => { });
        AchievementTab.Focus(false);
        ProfileView.Init(context, ProfileTab.RefreshRedDot);
    }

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
}
