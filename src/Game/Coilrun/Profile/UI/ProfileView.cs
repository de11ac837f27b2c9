using Coilrun.Setting;
using Ostrel.Statics;

namespace Coilrun.Profile.UI;

/// <summary>The page on which a player gives himself a name, a picture and a frame.</summary>
public sealed class ProfileView : ProfileView_Base
{
    private ProfileSettingViewContext _context = null!; // since Init
    private Action<bool>? _refreshTabRedDot;

    /// <summary>Set by the template, like the settings below.</summary>
    public ProfileBadge ProfileBadge { get; init; } = null!;

    public NickNameField NickNameField { get; init; } = null!;

    public PlayerInfoTab ProfileTitle { get; init; } = null!;

    public PlayerInfoTab FrameTitle { get; init; } = null!;

    public ProfileItemList ProfileItems { get; init; } = null!;

    public ProfileItemList Frames { get; init; } = null!;

    public FrameCheat FrameCheat { get; init; } = null!;

    /// <param name="refreshTabRedDot">Told whether something on the page is new.</param>
    public void Init(ProfileSettingViewContext context, Action<bool> refreshTabRedDot)
    {
        (_context, _refreshTabRedDot) = (context, refreshTabRedDot);
        NickNameField.Init(context.PlayerName, context.IsUnnamed, context.SetPlayerName);
        ProfileTitle.Init(isUnlocked: true, () => ShowFrames(false));
        FrameTitle.Init(context.IsFrameUnlocked(), () => ShowFrames(true));
        FrameCheat.Init(context.AddFrameCheat);
        ShowFrames(false);
        Show();
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        Refresh();
        if (_context.NeedsFrameGuide()) FrameTitle.ShowGuide();
    }

    /// <summary>The player's look or what is new has changed.</summary>
    public void Refresh()
    {
        ProfileBadge.SetProfileData(_context.ProfileInst);
        bool hasNewFrame = _context.IsFrameUnlocked() && _context.GetFrames().Any(static frame => frame.IsNew);
        bool hasNewItem = _context.GetProfileItems().Any(static item => item.IsNew);
        FrameTitle.RefreshRedDot(hasNewFrame);
        ProfileTitle.RefreshRedDot(hasNewItem);
        _refreshTabRedDot?.Invoke(hasNewItem || hasNewFrame);
    }

    /// <summary>The player has got a frame.</summary>
    public void OnAddFrame()
    {
        if (Frames.SceneObject.ActiveSelf) Frames.Show(_context.GetFrames());
    }

    // False shows the pictures to choose from.
    private void ShowFrames(bool isFrame)
    {
        ProfileTitle.Focus(!isFrame);
        FrameTitle.Focus(isFrame);
        ProfileItems.SceneObject.SetActive(!isFrame);
        Frames.SceneObject.SetActive(isFrame);
        if (isFrame) Frames.Show(_context.GetFrames());
        else ProfileItems.Show(_context.GetProfileItems());
        LBL_Description.Locale = isFrame ? LocaleKey.PROFILE_FRAME_DESC : LocaleKey.PROFILE_DESC;
        if (isFrame && _context.NeedsFrameGuide()) _context.OnEndOnboarding();
    }
}
