using Coilrun.Achievement;
using Coilrun.CustomShop;
using Coilrun.Frame;
using Coilrun.Profile.UI;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Profile;

/// <summary>Who the player is to others, and the screen on which he decides it.</summary>
public sealed class PlayerInfoManager : SingletonBase<PlayerInfoManager>
{
    private const string PATH_PLAYER_INFO_VIEW = "Profile/PlayerInfoView";
    private const string PATH_PLAYER_INFO_BUTTON = "Profile/PlayerInfoButton";

    // Whoever collects pictures wants a name too.
    private const int ItemsBeforeName = 2;

    private ProfileController? _profileController;
    private AchievementController? _achievementController;
    private PlayerInfoView? _profileView;
    private PlayerInfoButton? _button;

    /// <summary>The player's own look. None before <see cref="Init"/>, like all others.</summary>
    public ProfileInst? ProfileInst => _profileController?.ProfileInst;

    /// <summary>The picture that he has chosen.</summary>
    public ProfileItemInfo? EquipItemData => _profileController is null ? null : UserDataManager.Profile.SkinItem;

    public void Init()
    {
        if (_profileController is not null) return;
        _profileController = new ProfileController(UserDataManager.Profile, OnChanged);
        _achievementController = new AchievementController(
            UserDataManager.Achievement, RemoteConfig.AC_UNLOCK_ATTEMPT.RemoteConfigAsInt(), RemoteConfig.AC_UNLOCK_STAGE.RemoteConfigAsInt());
        CustomShopManager.Instance.RegisterAddNewProfileItem(AddSkinItem);
        UserDataManager.Achievement.OnChangedAchievementRedDot += OnChanged;
    }

    /// <summary>Puts the way to the screen into the lobby.</summary>
    public void CreateButton(Transform parent)
    {
        if (ProfileInst is not { } profile) return;
        _button = ObjectUtil.OpenView<PlayerInfoButton>(PATH_PLAYER_INFO_BUTTON, parent);
        _button?.Init(profile, Show, HasNews);
    }

    public void Show()
    {
        if (_profileController is not { } controller || !_profileView.IsGone()) return;
        _profileView = ObjectUtil.OpenView<PlayerInfoView>(PATH_PLAYER_INFO_VIEW);
        // It shows all that he ever got: too much to keep in memory behind a closed screen.
        if (_profileView is not null) _profileView.Frame.Closed += () => _profileView = null;
        var achievements = UserDataManager.Achievement;
        bool hasAchievements = achievements.IsUnlocked && AchievementModel.IsAchievementOn();
        _profileView?.Init(CreateContext(controller), hasAchievements ? _achievementController?.CreateContext() : null);
        if (!achievements.CanShowOnboarding()) return;
        FocusOverlayHelper.Clear();
        _profileView?.StartOnboarding();
    }

    public void AddSkinItem(EProfileItemType type, int id) => _profileController?.AddSkinItem(type, id);

    /// <summary>The player has just got a frame.</summary>
    public void OnAddProfileFrame()
    {
        if (!_profileView.IsGone()) _profileView.OnAddProfileItem();
        OnChanged();
    }

    /// <summary>A look for a rival, another one each time.</summary>
    public ProfileInst? CreateRandomProfileInst() => _profileController?.CreateRandomProfileInst();

    /// <summary>The look of a rival who keeps his.</summary>
    public ProfileInst? CreateProfileInst(int skinID, int frameID, EProfileItemType type) =>
        _profileController?.CreateProfileInst(skinID, frameID, type);

    public bool HasNewItems() => _profileController?.HasNewItems() ?? false;

    /// <summary>Leads the player to his achievements until he has found them.</summary>
    /// <param name="done">Called once, also when there is nothing to show.</param>
    public void TryShowAchievementOnboarding(Action done)
    {
        if (_achievementController is null || _button.IsGone()) done();
        else _achievementController.TryShowOnboarding(_button, done);
    }

    /// <summary>Shows a player who has just won his first frame on the open screen where his frames are.</summary>
    /// <param name="done">Called once, also when there is nothing to show.</param>
    public void ShowFrameOnboarding(int frameID, Action done)
    {
        if (UserDataManager.Profile.IsEndOnboarding || _profileView.IsGone() || FrameData.GetFrameItem(frameID) is not { } frame)
        {
            done();
            return;
        }

        // Before the show: whoever leaves in its middle has his frames all the same.
        UserDataManager.Profile.FrameUnlocked();
        OnChanged();
        _profileView.ShowFrameOnboarding(frame, done);
    }

    private ProfileSettingViewContext CreateContext(ProfileController controller)
    {
        var model = UserDataManager.Profile;
        return new ProfileSettingViewContext
        {
            ProfileInst = controller.ProfileInst,
            PlayerName = model.PlayerName,
            IsUnnamed = !model.IsPlayerNameChanged && controller.ProfileItemCount > ItemsBeforeName,
            SetPlayerName = SetPlayerName,
            GetProfileItems = controller.GetProfileItems,
            GetFrames = controller.GetFrames,
            IsFrameUnlocked = () => model.IsFrameUnlocked,
            NeedsFrameGuide = () => model is { IsFrameUnlocked: true, IsEndOnboarding: false },
            OnEndOnboarding = model.EndOnboarding,
            MatchesToAchievements = Math.Max(0, RemoteConfig.AC_UNLOCK_ATTEMPT.RemoteConfigAsInt() - UserDataManager.Stage.TotalAttempt),
            AddFrameCheat = BuildSetting.IS_DEV ? FrameManager.AddFrameWithRewardView_Cheat : null,
        };
    }

    private void SetPlayerName(string name)
    {
        UserDataManager.Profile.SetPlayerName(name);
        OnChanged();
    }

    private bool HasNews() => HasNewItems() || UserDataManager.Achievement.HasRedDot() || UserDataManager.Profile.HasNickNameRedDot();

    private void OnChanged()
    {
        if (!_button.IsGone()) _button.Refresh();
        if (!_profileView.IsGone()) _profileView.RefreshProfileSettingView();
    }
}
