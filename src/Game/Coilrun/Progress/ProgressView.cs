/*
 * Builds and drives the track of rewards that leads up to a stage's last one. Init comes first and
 * hands over the callbacks; Refresh then takes a ProgressTrack, rebuilds buttons and dots only for
 * another stage, and sets texts, states and scroll position. From the track it keeps, Update fills
 * the bar and shades the dots in each frame. To have rewards taken, ReadyToReward moves the view
 * under another parent, and FinishReward brings it back with its contents faded out until the next
 * Refresh. Fades, Highlight and both moves tell their end through callbacks.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Localize;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>The stage's way to its boss, with the rewards that hang on it. It also travels to the view in which they are taken.</summary>
public sealed class ProgressView : ProgressView_Base
{
    private const string PATH_PROGRESS_REWARD_BUTTON = "Progress/ProgressRewardButton_";
    private const string PATH_PROGRESS_DOT = "Progress/ProgressDot";

    /// <summary>
    /// Dots in front of each reward, the first included: five rewards stand among ten dots.
    /// </summary>
    private const int GapDots = 2;
    private const int StillButtons = 3; // so many need no dragging
    private const float RewardRoom = 48; // from its middle to where it no longer hides the way
    /// <summary>
    /// The same distance for the last button, used by GetWay.
    /// </summary>
    private const float BossRoom = 100;
    private const float BackgroundAlpha = 0.7f;
    private const float ScrollDelay = 0.1f; // seconds, as all below
    private const float ScrollTime = 0.35f;
    private const float ShowTime = 0.75f;
    private const float AppearTime = 0.2f;
    private const float ContentsTime = 0.6f;
    private const float BackgroundTime = 0.5f;
    private const float TravelTime = 0.5f;
    private const float LockTime = 0.9f;
    private const float SettleTime = 1;
    private const float MaskTime = 1.25f;

    /// <summary>
    /// Where Co_Highlight starts: at 1.4 times its size, from which the view settles to 1.
    /// </summary>
    private static readonly Vector3 Approaching = new(1.4f);
    private static readonly Vector3 ThinLock = new(1, 1, 0);

    /// <summary>
    /// In the order of the way. Other methods take the place in this list as a reward's index, so
    /// it must follow track.Groups.
    /// </summary>
    private readonly List<ProgressRewardButton> _rewardButtonList = [];
    private readonly List<ProgressDot> _dotList = [];
    private Routine? _coScroll;
    private ProgressViewContext _context = null!; // by Init
    /// <summary>
    /// Null until the first Refresh, which is why RefreshText and Update check it.
    /// </summary>
    private ProgressTrack? _track;

    /// <summary>Of all. Set by the template like the settings below.</summary>
    public CanvasGroup Group { get; init; } = null!;

    public CanvasGroup ContentsGroup { get; init; } = null!;

    /// <summary>What stays behind when the rewards are taken.</summary>
    public IReadOnlyList<CanvasGroup> BackgroundElement { get; init; } = [];

    public Curve ScrollCurve { get; init; } = null!;

    /// <summary>How clearly a dot shows, the nearer to where one looks the more.</summary>
    public Curve DotAlphaCurve { get; init; } = null!;

    public Curve FadeCurve { get; init; } = null!;

    public UIHighlighter Shine { get; init; } = null!;

    public bool IsGuideShown => GO_Guide.ActiveSelf;

    public RectTransform RTF => (RectTransform)Transform;

    private Transform Contents => SR_Contents.Content!;

    public void Init(ProgressViewContext context)
    {
        _context = context;
        // OnDestroyed takes this listener off again; the two belong together.
        FontManager.RegisteListener(RefreshText);
    }

    /// <summary>
    /// Needs Init before it, because Build takes boss faces and click handlers from the context.
    /// The same stage again keeps its buttons and only renews their states.
    /// </summary>
    public void Refresh(ProgressTrack track)
    {
        // Compared before _track is overwritten. On the first call there is no old stage, so it
        // counts as new.
        bool isNew = track.Stage != _track?.Stage;
        _track = track;
        if (isNew) Build(track);
        RefreshText();
        // Undoes what the taking of rewards left: FinishReward ends with the contents at alpha 0,
        // and Co_ReadyToReward fades the background out.
        FadeContents(fadeIn: true, immediate: true);
        FadeBackgroundElement(fadeIn: true, immediate: true);
        Group.BlocksPointer = !track.IsBeaten;
        SR_Contents.IsInteractable = _rewardButtonList.Count > StillButtons;
        foreach (var button in _rewardButtonList) button.Refresh(track.GetState(button.Index));
        // Stops one short of the last button: with six of them, a Progression of 5 scrolls to
        // index 4. Without progress it is index 1. On a track with a single button TryGetButton
        // clamps either result to 0.
        Scroll(track.Progression <= 0 ? 1 : Math.Min(track.Progression, _rewardButtonList.Count - 2), ScrollTime);
    }

    public void SetVisible(bool isVisible) => Group.Alpha = isVisible ? 1 : 0;

    /// <param name="doneCallback">Called when it shows, at once if nobody can see it.</param>
    public void FadeIn(Action doneCallback)
    {
        if (!SceneObject.ActiveInHierarchy)
        {
            SetVisible(true);
            doneCallback();
            return;
        }

        // Hidden right away, so that it can't flash up before the fade takes its first step.
        SetVisible(false);
        App.Coroutine(SimpleLerp.Co_LerpAlpha(Group, 0, 1, ShowTime, FadeCurve, doneCallback));
    }

    /// <summary>Shows or hides the way with its rewards.</summary>
    public void FadeContents(bool fadeIn, bool immediate, Action? doneCallback = null) =>
        Fade(ContentsGroup, fadeIn, immediate ? 0 : ContentsTime, doneCallback);

    /// <summary>Shows or hides what stays behind when the rewards are taken.</summary>
    public void FadeBackgroundElement(bool fadeIn, bool immediate)
    {
        foreach (var element in BackgroundElement) Fade(element, fadeIn, immediate ? 0 : BackgroundTime);
    }

    /// <summary>Lets the track of a new stage come down in a flash of light.</summary>
    public void Highlight(Action doneCallback)
    {
        SetVisible(true);
        // An inactive view plays nothing, yet the caller still waits for its callback and gets it
        // at once.
        if (SceneObject.ActiveInHierarchy) App.Coroutine(Co_Highlight(doneCallback));
        else doneCallback();
    }

    /// <summary>
    /// There is one guide object, which moves from button to button. An index past the end lands on
    /// the last button; on an empty track nothing changes.
    /// </summary>
    public void ShowGuide(int index)
    {
        if (TryGetButton(index) is not { } button) return;
        // Keeps the local offset, so the guide sits alike on whichever button it hangs, instead of
        // staying where it was on the screen.
        GO_Guide.Transform.SetParent(button.Transform, keepWorldPlace: false);
        GO_Guide.SetActive(true);
    }

    public void HideGuide() => GO_Guide.SetActive(false);

    /// <summary>Moves over to the view in which the rewards are taken, and leaves its card behind.</summary>
    public void ReadyToReward(Transform parentTF, Action doneCallback) => App.Coroutine(Co_ReadyToReward(parentTF, doneCallback));

    /// <summary>Goes home. What was taken shows with the next <see cref="Refresh"/>.</summary>
    public void FinishReward(Transform? parentTF, Action doneCallback) => FadeContents(fadeIn: false, immediate: false, () =>
    {
        // Happens only after the contents have faded out, so nobody sees the rewards jump. Scale
        // and place are reset because they may differ after the change of parent.
        Transform.SetParent(parentTF);
        Transform.LocalScale = Vector3.One;
        RTF.AnchoredPosition = Vector2.Zero;
        doneCallback();
    });

    /// <summary>The button of a reward, or the nearest one.</summary>
    public ProgressRewardButton? TryGetButton(int index) =>
        _rewardButtonList.Count == 0 ? null : _rewardButtonList[Math.Clamp(index, 0, _rewardButtonList.Count - 1)];

    /// <summary>False when there is nothing to open.</summary>
    public bool TryOpenReward(int index)
    {
        // Doesn't clamp as TryGetButton does: an index past the end gives false instead of opening
        // the last reward. It must not be negative.
        if (index >= _rewardButtonList.Count || _rewardButtonList[index].State == EProgressButtonState.Completed) return false;
        _rewardButtonList[index].Open();
        return true;
    }

    /// <summary>Brings a reward into the middle.</summary>
    public void Scroll(int index, float duration)
    {
        if (TryGetButton(index) is not { } button) return;
        float end = SR_Contents.PositionOf(button.Rect);
        // The handle lets a new scroll take the place of a running one, or both would write the
        // position in turn. An inactive view jumps to the end.
        if (SceneObject.ActiveInHierarchy) this.SwapCoroutine(ref _coScroll, Co_Scroll(end, duration));
        else SR_Contents.Position = end;
    }

    /// <summary>
    /// Can run before Init, when _context is still null in spite of its type.
    /// </summary>
    protected override void OnDisabled() => _context?.HideInfo();

    protected override void OnDestroyed() => FontManager.UnregisteListener(RefreshText);

    protected override void Update()
    {
        // Position is a share of the contents, so times their width it gives the point one looks
        // at in the same units as a dot's X.
        float room = RTF_Viewport.Width, look = SR_Contents.Position * ((RectTransform)Contents).Width;
        // The curve is asked at 1 for a dot right there and at 0 for one a viewport's width away:
        // with a width of 600, a dot 150 off gives 0.75.
        foreach (var dot in _dotList)
            dot.RefreshAlpha(Math.Clamp(DotAlphaCurve.Evaluate(1 - (MathF.Abs(look - dot.Rect.AnchoredPosition.X) / room)), 0, 1));
        // Worked out anew each frame, so the bar follows when the layout moves the buttons. GetWay
        // reads from the list and needs at least one.
        if (_track is not null && _rewardButtonList.Count > 0) IMG_Reached.Amount = GetWay(_track.Reached);
    }

    /// <summary>
    /// Starts from the opposite end and not from the present alpha, so fading in always runs from 0
    /// to 1. A duration of 0 sets the end and calls back before returning.
    /// </summary>
    private void Fade(CanvasGroup group, bool fadeIn, float duration, Action? doneCallback = null)
    {
        float end = fadeIn ? 1 : 0;
        if (duration > 0)
        {
            App.Coroutine(SimpleLerp.Co_LerpAlpha(group, 1 - end, end, duration, FadeCurve, doneCallback));
            return;
        }

        group.Alpha = end;
        doneCallback?.Invoke();
    }

    private void Build(ProgressTrack track)
    {
        // The guide may hang on a button since ShowGuide and would be destroyed with it, so it
        // returns to the view first.
        GO_Guide.Transform.SetParent(Transform, keepWorldPlace: false);
        // Walks a copy, as destroying children may change the collection itself.
        foreach (var child in Contents.Children.ToList()) child.SceneObject.Destroy();
        _rewardButtonList.Clear();
        _dotList.Clear();
        RTF.AnchoredPosition = Vector2.Zero;
        // Without data for the stage the former colours stay.
        if (StageThemeData.GetData(track.Stage) is { } theme)
        {
            IMG_BG.Color = ColorUtils.HexToColor(theme.progress_bg_color, BackgroundAlpha);
            IMG_TitleBG.Color = ColorUtils.HexToColor(theme.progress_title_bg_color);
            IMG_ScoreBG.Color = ColorUtils.HexToColor(theme.progress_score_bg_color);
        }

        foreach (var group in track.Groups)
        {
            AddDots();
            // The count includes the group itself: for Coin, Gem, Coin the third gets 2 and shows
            // Coin_2. This relies on Index being the group's place in Groups.
            AddRewardButton(
                group,
                isBoss: group.Index == track.Groups.Count - 1,
                count: track.Groups.Take(group.Index + 1).Count(other => other.Type == group.Type));
        }
    }

    private void AddDots()
    {
        for (int i = 0; i < GapDots; i++)
        {
            if (ObjectUtil.OpenView<ProgressDot>(PATH_PROGRESS_DOT, Contents) is not { } dot) return;
            _dotList.Add(dot);
        }
    }

    /// <param name="group">What it gives.</param>
    /// <param name="isBoss">It hangs at the end of the way.</param>
    /// <param name="count">How many of its kind the track has so far: the next coins look like more.</param>
    private void AddRewardButton(ProgressRewardGroup group, bool isBoss, int count)
    {
        if (ObjectUtil.OpenView<ProgressRewardButton>(PATH_PROGRESS_REWARD_BUTTON + group.Type, Contents) is not { } button) return;
        // Other kinds get no picture here; their template, chosen by type above, already tells
        // them apart.
        var icon = group.Type is EProgressRewardGroupType.Coin or EProgressRewardGroupType.Gem
            ? Host.Content.Get<Picture>($"Icon/{group.Type}/{group.Type}_{count}")
            : null;
        button.Init(group, icon, isBoss ? _context.GetBossFace(group.BossSkinID) : null, isBoss, _context.OnClickBox, ShowPopup);
        _rewardButtonList.Add(button);
    }

    private void ShowPopup(ProgressRewardButton button, ProgressRewardGroup group) =>
        _context.ShowInfo(group.InstList, button.Rect, RTF);

    /// <summary>
    /// Runs from Refresh and whenever the font manager calls. A stage without data shows its number
    /// alone, and a MaxLevel of 0 hides the best score.
    /// </summary>
    private void RefreshText()
    {
        if (_track is null) return;
        string title = StageThemeData.GetData(_track.Stage) is { } theme ? ProgressUtil.GetTitle(theme.StageType) : "";
        TMP_Title.Value = $"{_track.Stage}. {title}";
        GO_BestScore.SetActive(_track.MaxLevel > 0);
        TMP_BestScore.Value = $"{LocaleKey.BEST_SCORE.Locale()} : Lv.{_track.MaxLevel}";
    }

    // The share of the way up to a reward, or to a point between two: what isn't reached yet isn't touched either.
    private float GetWay(float reached)
    {
        // With five buttons, a reached of 2.5 gives next 2: halfway from behind button 1 to in
        // front of button 2. Exactly 2 ends just behind button 1. At 5 no button is left, and the
        // bar ends at the middle of the last.
        int next = (int)reached, last = _rewardButtonList.Count - 1;
        if (next > last) return PlaceOf(_rewardButtonList[last]);
        // The rooms are lengths, so dividing by the bar's width turns them into shares like those
        // of PlaceOf. Before the first button the way starts at 0.
        float before = next == 0 ? 0 : PlaceOf(_rewardButtonList[next - 1]) + (RewardRoom / IMG_Reached.Place.Width);
        float after = PlaceOf(_rewardButtonList[next]) - ((next == last ? BossRoom : RewardRoom) / IMG_Reached.Place.Width);
        return float.Lerp(before, after, reached - next);
    }

    /// <summary>
    /// The button's middle as a share of the bar. The two have local coordinates of their own, so
    /// it goes by way of the screen. On a bar from -400 to 400, a local X of 200 gives 600 / 800 =
    /// 0.75.
    /// </summary>
    private float PlaceOf(ProgressRewardButton button)
    {
        var way = IMG_Reached.Place;
        return Math.Clamp((way.ToLocal(button.Rect.ToScreen(button.Rect.Rect.Center)).X - way.Rect.X) / way.Width, 0, 1);
    }

    private IEnumerator Co_Scroll(float end, float duration)
    {
        yield return CoroutineUtil.WaitForSeconds(ScrollDelay);
        // Read after the delay, so that a drag in the meantime isn't undone by a jump back.
        float start = SR_Contents.Position;
        for (float elapsed = 0; elapsed < duration; elapsed += Host.Clock.DeltaTime)
        {
            SR_Contents.Position = float.Lerp(start, end, ScrollCurve.Evaluate(elapsed / duration));
            yield return null;
        }

        // The loop stops before the curve is asked at 1, so the exact end is set here. With a
        // duration of 0 the loop is skipped and this does it all.
        SR_Contents.Position = end;
    }

    private IEnumerator Co_ReadyToReward(Transform parentTF, Action doneCallback)
    {
        Transform.SetParent(parentTF);
        foreach (var button in _rewardButtonList) button.ShowOnDark();
        yield return SimpleLerp.Co_LerpAnchoredPosition(
            RTF, RTF.AnchoredPosition, Vector2.Zero, AnimationCurveHelper.Preset.EaseIn, TravelTime);
        // Begins only on arrival, and doneCallback follows without waiting for this fade.
        FadeBackgroundElement(fadeIn: false, immediate: false);
        doneCallback();
    }

    private IEnumerator Co_Highlight(Action doneCallback)
    {
        Group.StartRoutine(Group.Co_FadeIn(AppearTime));
        // An earlier run leaves mask and lock switched off, so each run switches both on.
        CLS_Mask.GO_Self.SetActive(true);
        CLS_Mask.TF_Lock.SceneObject.SetActive(true);
        App.Coroutine(SimpleLerp.Co_LerpScale(Transform, Approaching, Vector3.One, FadeCurve, SettleTime));
        App.Coroutine(SimpleLerp.Co_LerpScale(
            CLS_Mask.TF_Lock, ThinLock, new Vector3(2), FadeCurve, LockTime, () => CLS_Mask.TF_Lock.SceneObject.SetActive(false)));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Promotion_Light_Effect);
        // The mask fades for 1.25 seconds, longer than the lock's 0.9 and the settling's 1, so
        // both are through before it goes and the shine begins.
        yield return SimpleLerp.Co_LerpAlpha(CLS_Mask.GO_Self.Get<CanvasGroup>()!, 1, 0, MaskTime, FadeCurve);
        CLS_Mask.GO_Self.SetActive(false);
        // The view may have been hidden during the fade. The callback has to come either way.
        if (SceneObject.ActiveInHierarchy) Shine.Do_Highlight(doneCallback);
        else doneCallback();
    }
}
