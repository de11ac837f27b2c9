/*
 * Shows the settings and hands every change to the delegates in its context, keeping no setting of
 * its own. Init comes first and wires the toggles and the dropdown; ShowWebIndexing is an optional
 * step after it. Show reads the current state again on each opening, then starts a routine that
 * updates the reward marks of the channels. The close button only calls HideView, and Hide is what
 * closes the frame.
 */
using System.Collections;
using Coilrun.Social;
using Coilrun.Util;
using Coilrun.WebIndexing;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Setting;

/// <summary>Sound, vibration and language, the makers' channels and the way to their help.</summary>
public sealed class SettingView : SettingView_Base, IAutoPlayable
{
    private const float SocialCheckInterval = 1; // seconds

    private SettingViewContext _context = null!; // since Init
    private Routine? _coCheckSocial;

    public ScreenFrame Frame { get; init; } = null!;

    public ToggleOptionView SoundToggle { get; init; } = null!;

    public ToggleOptionView HapticToggle { get; init; } = null!;

    public WebIndexingToggleOptionView WebIndexingToggle { get; init; } = null!;

    public Dropdown LanguageDropdown { get; init; } = null!;

    /// <summary>Hears what the sound is set to.</summary>
    public Animator Listener { get; init; } = null!;

    /// <summary>
    /// Ties each platform to its button and reward mark. Show, the press handler and the reward
    /// check all go through this table, so a further channel needs just a row here. The array is
    /// built anew on each read.
    /// </summary>
    private (ESocialPlatform Type, Button Button, SceneObject Reward)[] Channels =>
    [
        (ESocialPlatform.Youtube, CLS_SNS.BTN_Youtube, CLS_SNS.GO_Reward_Youtube),
        (ESocialPlatform.Tiktok, CLS_SNS.BTN_Tiktok, CLS_SNS.GO_Reward_Tiktok),
        (ESocialPlatform.Instagram, CLS_SNS.BTN_Instagram, CLS_SNS.GO_Reward_Instagram),
    ];

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <summary>
    /// Call it once for each view: a second call would add ChangeLanguage to the dropdown's Changed
    /// event again, and one choice would then run it twice.
    /// </summary>
    public void Init(SettingViewContext context)
    {
        _context = context;
        SoundToggle.Init(context.IsSoundActive(), isOn =>
        {
            Listener.SetBool("Hears", isOn);
            context.ActiveSound(isOn);
        });
        HapticToggle.Init(context.IsHapticActive(), context.ActiveHaptic);
        LanguageDropdown.Changed += context.ChangeLanguage;
        LBL_Version.Value = $"Version : {context.Version}";
        BTN_Support.SceneObject.SetActive(context.Support is not null);
        CLS_SNS.LBL_Reward.Localize(LocaleKey.FOLLOW_US, SocialManager.REWARD_AMOUNT);
    }

    /// <summary>Adds the row for those who can take part.</summary>
    /// <inheritdoc cref="WebIndexingToggleOptionView.Init"/>
    public void ShowWebIndexing(Func<bool> getAgree, Action<Action> tryAgree, Action<Action> tryDisagree)
    {
        GO_WebIndexing.SetActive(true);
        WebIndexingToggle.Init(getAgree, tryAgree, tryDisagree);
    }

    /// <param name="index">Of the language that the game speaks; one that can't be chosen shows as the first.</param>
    public void UpdateLanguage(int index)
    {
        // The options are replaced first, so that the index has an entry to point to.
        // ChangeLanguage calls this method while it handles Changed, so setting the index must not
        // raise that event, or the two would call each other without end.
        LanguageDropdown.SetOptions(_context.Flags.Select(static flag => new DropdownOption(Picture: flag)));
        LanguageDropdown.SetQuietly(index);
    }

    public void Show()
    {
        Frame.Show();
        SoundToggle.Refresh(_context.IsSoundActive());
        HapticToggle.Refresh(_context.IsHapticActive());
        WebIndexingToggle.RefreshToggle();
        Listener.SetBool("Hears", _context.IsSoundActive());
        // Their links may come some time after the start.
        foreach (var (type, button, _) in Channels) button.SceneObject.SetActive(_context.HasChannel(type));
        // The whole block goes when no channel is left, so that its title doesn't stand over
        // nothing.
        CLS_SNS.GO_Self.SetActive(Channels.Any(channel => _context.HasChannel(channel.Type)));
        this.SwapCoroutine(ref _coCheckSocial, Co_CheckSocial());
    }

    public void Hide() => Frame.Close();

    /// <summary>
    /// When no channel matches, FirstOrDefault gives a tuple of defaults whose Button is null; the
    /// pattern rejects it, and the press ends with the feedback alone.
    /// </summary>
    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Close) _context.HideView();
        else if (button == BTN_Support) _context.Support?.Invoke();
        else if (Channels.FirstOrDefault(channel => channel.Button == button) is { Button: not null } pressed)
            _context.ClickSNS(pressed.Type, button.Transform.Position);
    }

    private IEnumerator Co_CheckSocial()
    {
        // Has no end of its own. The first pass comes before the first wait, so the marks are
        // right at the start and then follow a finished reward within about a second.
        while (true)
        {
            foreach (var (type, _, reward) in Channels) reward.SetActive(!_context.CheckSnsCompleted(type));
            yield return CoroutineUtil.WaitForSeconds(SocialCheckInterval);
        }
    }
}
