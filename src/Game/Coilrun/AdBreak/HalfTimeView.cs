/*
 * Plays the screen of half-time: Show builds the strip and hides the rest, then Co_Open brings in
 * the clock and the frame, spins, reports the stop and pops up the buttons. Co_Spin runs Co_Steps
 * twice, first fast and then slowing down. CardReel moves the cards through Place and reorders
 * _itemViews after each step, so the card at ITEM_VIEW_CENTER_INDEX is the one in the frame.
 * _stepTime links the slowing tween with the steps.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>A strip of prizes runs through a frame and stops at the one that was drawn. Then the player may leave.</summary>
public sealed class HalfTimeView : HalfTimeView_Base, IAdBreakView, IAutoPlayable
{
    private const string HALFTIME_ROULETTE_ITEM_PATH = "AdBreak/HalfTime/HalfTimeItemView";
    private const float ITEM_SPAWN_DIS_X = 155;
    /// <summary>
    /// Shifts the slots so that the middle one lies at 0: slots 0 to 4 stand at -310, -155, 0, 155
    /// and 310.
    /// </summary>
    private const int ITEM_ACTIVE_START_INDEX = -2;
    private const int ITEM_ACTIVE_SIZE = 5;
    private const int ITEM_VIEW_CENTER_INDEX = 2;

    private const int LeastCards = ITEM_ACTIVE_SIZE + 2; // one comes in and one waits
    private const int LeastSteps = 10;
    private const float FastStep = 0.05f; // seconds
    private const float SlowStep = 0.4f;
    private const float SlowDownTime = 1.3f;
    private const float ChaseTime = 0.03f;
    private const float AppearTime = 0.5f;
    private const float HopHeight = 200;
    private const float ShakeAngle = 5; // degrees
    private const float PopTime = 0.2f;
    private const float UpWithoutOffer = 50;
    private const float UpOverBanner = 60;

    private readonly List<HalfTimeItemView> _itemViews = [];
    private HalfTimeContext? _context;
    private float _stepTime = FastStep;
    /// <summary>
    /// Remembers that the level button was raised, as Refresh can run many times.
    /// </summary>
    private bool _isMovedUp;

    /// <summary>How the steps grow longer while the strip slows down.</summary>
    public Curve StopRouletteCurve { get; init; } = null!;

    /// <summary>How a card moves within one of these steps.</summary>
    public Curve StopRoulettePosCurve { get; init; } = null!;

    public CanvasGroup RouletteGroup { get; init; } = null!;

    public CanvasGroup FrameGroup { get; init; } = null!;

    public FrameLights Lights { get; init; } = null!;

    private AdBreakButtons Buttons => new(BTN_NoADS, BTN_LevelUP, BTN_Continue);

    Button IAutoPlayable.NextButton => BTN_Continue;

    public void Show(HalfTimeContext context)
    {
        // Set before ActiveButtons, whose Refresh reads the offer and the banner from it.
        _context = context;
        TMP_LevelUP.Localize(LocaleKey.HALFTIME_RV_BTN, context.AddedLevels);
        CreateCards(context.Cards);
        GO_ReciveBG.SetActive(false);
        ActiveButtons(false);
        SetAllButtonInteractable(false);
        RouletteGroup.Alpha = FrameGroup.Alpha = 0;
        RTF_TitleClock.LocalScale = Vector3.Zero;
        IMG_BG.Color = IMG_BG.Color with { A = 0 };
        StartRoutine(Co_Open(context));
    }

    public override void OnButtonEvent(Button button)
    {
        if (_context is not null) Buttons.Press(button, _context);
    }

    public void SetAllButtonInteractable(bool active) => Buttons.SetInteractable(active);

    public void EnableContinueButton(bool enable) => BTN_Continue.SceneObject.SetActive(enable);

    /// <summary>
    /// Only ever hides the offer's button. Showing it is left to ActiveButtons, which calls this
    /// afterwards.
    /// </summary>
    public void Refresh(bool hasNoAdsOffer)
    {
        // The lowest button would lie under a banner.
        RTF_Buttons.AnchoredPosition = new Vector2(0, hasNoAdsOffer && _context is { HasBanner: true } ? UpOverBanner : 0);
        if (hasNoAdsOffer) return;
        BTN_NoADS.SceneObject.SetActive(false);
        // The shift is added to the present place, so a second one would lift the button by 100
        // instead of 50.
        if (_isMovedUp) return;
        _isMovedUp = true;
        BTN_LevelUP.Place.AnchoredPosition += new Vector2(0, UpWithoutOffer);
    }

    private void CreateCards(IReadOnlyList<HalfTimeCard> cards)
    {
        // Too few go round more than once.
        for (int i = 0; i < cards.Count || (cards.Count > 0 && i < LeastCards); i++)
        {
            if (ObjectUtil.OpenView<HalfTimeItemView>(HALFTIME_ROULETTE_ITEM_PATH, GO_Content.Transform) is not { } view) return;
            // Starts over when the prizes run out: three of them fill seven views as 0, 1, 2, 0,
            // 1, 2, 0. Copies share an ID, so any of them can be the one to stop at.
            view.Show(cards[i % cards.Count]);
            _itemViews.Add(view);
        }

        Place(0);
    }

    private IEnumerator Co_Open(HalfTimeContext context)
    {
        yield return IMG_BG.FadeTo(0.9f, 0.2);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HalfTime_Alarm_Open);
        // Not waited for: the strip is already running, still unseen, while the clock grows. Once
        // it has grown, the frame and the strip hop and fade in.
        RTF_TitleClock.ScaleTo(1, 0.3).Ease(EEase.OutBack).OnDone(() =>
        {
            StartClockShake(0.1f);
            Hop(RTF_RouletteBG);
            Hop(RTF_CenterFrame);
            Tween.Number(0, 1, AppearTime, alpha => RouletteGroup.Alpha = FrameGroup.Alpha = alpha).TiedTo(this);
        });
        if (_itemViews.Count > 0) yield return Co_Spin(context.WonID);
        StopClockShake();
        Lights.Blink();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HalfTime_Roulette_Start);
        GO_ReciveBG.SetActive(true);
        PTC_Won.Restart();
        if (_itemViews.Count > 0) _itemViews[ITEM_VIEW_CENTER_INDEX].Celebrate();
        // Pays a currency prize through the callback, before the buttons appear and the player can
        // leave.
        context.OnStopRoulette(RTF_SpreadPoint.Position);
        ActiveButtons(true);
    }

    private static void Hop(RectTransform place)
    {
        // The resting height is read at the start, so a hop begun during another would come to
        // rest too high.
        float rest = place.AnchoredPosition.Y;
        new Sequence()
            .Append(place.AnchorYTo(rest + HopHeight, AppearTime / 2).Ease(EEase.OutExpo))
            .Append(place.AnchorYTo(rest, AppearTime / 2).Ease(EEase.OutExpo));
    }

    private void StartClockShake(float cycleDuration)
    {
        RTF_TitleClock.LocalEuler = new Vector3(0, 0, ShakeAngle);
        RTF_TitleClock.TurnTo(new Vector3(0, 0, -ShakeAngle), cycleDuration).Loop(ELoop.Yoyo);
    }

    private void StopClockShake()
    {
        RTF_TitleClock.StopTweens();
        RTF_TitleClock.LocalEuler = Vector3.Zero;
        // StopTweens may also cut off the growing of the clock, so its full size is set by hand.
        RTF_TitleClock.LocalScale = Vector3.One;
    }

    // Fast until the drawn card has come by, then slower and slower until it comes again.
    private IEnumerator Co_Spin(int wonID)
    {
        Lights.Chase(ChaseTime);
        // Even steps of 0.05 seconds, at least ten, until the drawn card is in the frame. The
        // second run therefore starts from a known place.
        yield return Co_Steps(wonID, null);
        // Runs beside the steps for 1.3 seconds. Each step takes the length it finds at its start,
        // and later ones keep the last value.
        Tween.Number(0, 1, SlowDownTime, t => _stepTime = SlowTime(StopRouletteCurve.Evaluate(t))).Ease(EEase.Linear).TiedTo(this);
        yield return Co_Steps(wonID, StopRoulettePosCurve);
    }

    /// <summary>
    /// Stays between 0.05 and 0.4 seconds even if the curve overshoots: 0.5 gives 0.05 + 0.35 * 0.5
    /// = 0.225.
    /// </summary>
    private static float SlowTime(float share) => FastStep + ((SlowStep - FastStep) * Math.Clamp(share, 0, 1));

    /// <summary>
    /// Stops at the first step from the tenth on that leaves the drawn card in the frame. With
    /// seven different cards and the drawn one in the frame at the start, it is back after 7 and 14
    /// steps, so the run takes 14. If it isn't on the strip, ten steps are enough.
    /// </summary>
    private IEnumerator Co_Steps(int wonID, Curve? curve)
    {
        // One that isn't there would keep it running, and the match waiting.
        bool isOnStrip = _itemViews.Exists(view => view.DataID == wonID);
        for (int steps = 1; ; steps++)
        {
            yield return CardReel.Co_Step(_itemViews, _stepTime, curve, Place);
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HalfTime_Roulette_Bounce);
            bool isFound = !isOnStrip || _itemViews[ITEM_VIEW_CENTER_INDEX].DataID == wonID;
            if (steps >= LeastSteps && isFound) yield break;
        }
    }

    private void Place(float share)
    {
        for (int i = 0; i < _itemViews.Count; i++)
        {
            // Halfway through a step index 0 is at slot -0.5, leaving on the left, and index 5 at
            // 4.5, coming in on the right. Those further back wait hidden at slot 5.
            float slot = i <= ITEM_ACTIVE_SIZE ? i - share : ITEM_ACTIVE_SIZE;
            _itemViews[i].RTF.AnchoredPosition = new Vector2((slot + ITEM_ACTIVE_START_INDEX) * ITEM_SPAWN_DIS_X, 0);
            _itemViews[i].SceneObject.SetActive(slot < ITEM_ACTIVE_SIZE);
        }
    }

    private void ActiveButtons(bool active)
    {
        BTN_NoADS.SceneObject.SetActive(active);
        BTN_LevelUP.SceneObject.SetActive(active);
        BTN_Continue.SceneObject.SetActive(active);
        // Comes after the buttons are switched on, so that the offer's button goes off again where
        // there is no offer.
        Refresh(_context is { HasNoAdsOffer: true });
        if (!active) return;
        BTN_NoADS.Transform.LocalScale = BTN_LevelUP.Transform.LocalScale = BTN_Continue.Transform.LocalScale = Vector3.Zero;
        // The buttons can be pressed after 0.15 + 0.2 + 0.2 + 0.15 + 0.2 = 0.9 seconds, when the
        // last one has popped up.
        new Sequence()
            .Interval(0.15)
            .Append(Pop(BTN_NoADS))
            .Append(Pop(BTN_LevelUP))
            .Interval(0.15)
            .Append(Pop(BTN_Continue))
            .Call(() => SetAllButtonInteractable(true))
            .TiedTo(this);
    }

    private static Tween Pop(Button button) => button.ScaleTo(1, PopTime).Ease(EEase.OutBack);
}
