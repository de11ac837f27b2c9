/*
 * Draws one achievement from the face it is given and passes the player's taps on to the page.
 * Init must come first, then Refresh, since the buttons and the state read the face. Refresh fills
 * in texts, pictures and bar, and leaves to SetState which parts are visible. PlayClaimAnimation
 * and ShowStamped change only the visible state and leave the face alone, so a later Refresh
 * brings back the true look.
 */
using System.Globalization;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.GlobalReward;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util.STM;

namespace Coilrun.Achievement;

/// <summary>An achievement of the list: a patch that is sewn on, and stamped with each step.</summary>
public sealed class AchievementPanel : AchievementPanel_Base
{
    private const string PATH_ICON = "Icon/Achievement/ICN_";
    private const string PATH_PATCH = "Icon/Achievement/Patch_";
    /// <summary>
    /// Counts below this are written out: 99,999 stays "99,999", while 100,000 goes to the
    /// shortened form of the currency HUD.
    /// </summary>
    private const long MostInFull = 100_000;

    private Action<AchievementPanel>? _claim;
    private Action<ETargetViewType>? _shortCut;
    private Action<AchievementPanel>? _finish;

    /// <summary>Set by the template, like what follows.</summary>
    public ProgressBar Bar { get; init; } = null!;

    public AchievementPointBadge Badge { get; init; } = null!;

    public Animator Stamp { get; init; } = null!;

    /// <summary>What it shows.</summary>
    public AchievementFace Face { get; private set; } = null!; // by Refresh

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>From where the reward flies.</summary>
    public Vector3 RewardPosition => IMG_Reward.Transform.Position;

    /// <summary>From where the points fly.</summary>
    public Transform PointsTF => Badge.Transform;

    /// <param name="claim">Takes what its step gives.</param>
    /// <param name="shortCut">Goes where the player gets on with it.</param>
    /// <param name="finish">Lets a developer take it at once.</param>
    public void Init(Action<AchievementPanel> claim, Action<ETargetViewType> shortCut, Action<AchievementPanel>? finish = null)
    {
        (_claim, _shortCut, _finish) = (claim, shortCut, finish);
        BTN_Cheat.SceneObject.SetActive(finish is not null);
        // The sound hangs on the animation's trigger and so keeps time with the stamp, however the
        // animation is cut. A stamp without a trigger stays silent.
        Stamp.Get<AnimationTrigger>()?.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Achievement_Stamp_Sound));
    }

    public void Refresh(AchievementFace face)
    {
        // Set before anything else, because SetState at the end reads the row and IsNew from it.
        Face = face;
        var row = face.Row;
        // Both paths end with the event type, so a new type needs a picture under each of the two
        // prefixes.
        IMG_Icon.Picture = Host.Content.Get<Picture>(PATH_ICON + row.EventType);
        IMG_Patch.Picture = Host.Content.Get<Picture>(PATH_PATCH + row.EventType);
        TMP_Step.Localize(LocaleKey.ACHV_STEP, row.step);
        TMP_Description.Locale = row.desc;
        TMP_Count.Localize(LocaleKey.ACHV_COUNT, Describe(row.condition_value));
        TMP_Progress.Value = $"{Describe(face.Progress)} / {Describe(row.condition_value)}";
        Bar.Show(face.Progress, row.condition_value, atOnce: true);
        Badge.SetPoint(row.reward_achv_point);
        var reward = GlobalRewardUtil.GetThumbnailByType(row.RewardType, row.reward_value);
        (IMG_Reward.Picture, IMG_ClaimReward.Picture) = (reward, reward);
        // The amount is taken from the face, where it is the value of the created reward. The
        // row's reward_value is only what that was created from, and need not be the number of
        // coins.
        TMP_RewardValue.Value = TMP_ClaimRewardValue.Value = "x" + CurrencyHUDManager.GetCurrencyUnit_SecondDigit(face.RewardAmount);
        SetState(face.State);
    }

    /// <summary>Stamps the step that was claimed.</summary>
    public void PlayClaimAnimation()
    {
        ShowStamped();
        Stamp.Play("Complete");
    }

    /// <summary>Keeps the look of a claimed step, whatever the next one is, until the next refresh.</summary>
    public void ShowStamped() => SetState(EAchievementPanelState.Completed);

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The panel hands over itself and not its row, since the page also needs its place and its
        // animation. It takes nothing by itself.
        if (button == BTN_Claim) _claim?.Invoke(this);
        else if (button == BTN_ShortCut) _shortCut?.Invoke(Face.Row.TargetViewType);
        else if (button == BTN_Cheat) _finish?.Invoke(this);
        else if (button == BTN_Lock) SimpleToastMessage.Show(LocaleKey.PLAY_TO_UNLOCK.Locale());
    }

    private static string Describe(long count) => count < MostInFull
        ? count.ToString("#,##0", CultureInfo.InvariantCulture)
        : CurrencyHUDManager.GetCurrencyUnit(count);

    /// <summary>
    /// The state is a parameter because it can differ from Face.State: after a claim the face may
    /// already hold the next step in Progress while the panel still shows Completed.
    /// </summary>
    private void SetState(EAchievementPanelState state)
    {
        GO_Lock.SetActive(state == EAchievementPanelState.Locked);
        GO_UnLock.SetActive(state != EAchievementPanelState.Locked);
        GO_Progress.SetActive(state == EAchievementPanelState.Progress);
        GO_Claimable.SetActive(state == EAchievementPanelState.Claimable);
        GO_Completed.SetActive(state == EAchievementPanelState.Completed);
        TMP_Count.SceneObject.SetActive(state is EAchievementPanelState.Claimable or EAchievementPanelState.Completed);
        // An achievement without a target has nowhere to send the player, so the button goes.
        BTN_ShortCut.SceneObject.SetActive(Face.Row.TargetViewType != ETargetViewType.None);
        // The dot marks what is new and still to be done. A new achievement that can be claimed
        // right away gets none.
        GO_RedDot.SetActive(Face.IsNew && state == EAchievementPanelState.Progress);
    }
}
