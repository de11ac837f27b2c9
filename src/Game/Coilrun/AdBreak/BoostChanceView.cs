/*
 * Plays the screen of the boost chance: Show builds a shuffled reel, hides what comes later and
 * starts Co_Open, which spins the reel, reveals the buttons and then lets them be pressed. Co_Spin
 * makes two runs of Co_Steps, and each step goes through CardReel, which calls Place while the
 * cards move and then puts the first of _cards last. The order of _cards is therefore the state of
 * the reel, and the card at index Landing is the one in the middle. Show has to come first, as the
 * button events and the banner offset read _context.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>A reel of weapons falls between fire and ice and stops at the one that was drawn. Then the player may leave.</summary>
public sealed class BoostChanceView : BoostChanceView_Base, IAdBreakView, IAutoPlayable
{
    private const string PATH_CARD = "AdBreak/BoostChance/ProjectileCard";
    private const float Lead = 0.18f; // seconds
    private const float PopTime = 0.2f;
    private const float LastStep = 0.3f;
    private const float ChaseTime = 0.02f;
    private const float CardGap = 14;
    private const int Landing = 1; // one card lies below
    private const int InView = 3; // and one that comes from above
    private const float UpOverBanner = 60;
    private const float ArrowAngle = 20; // degrees

    private readonly List<ProjectileCard> _cards = [];
    private BoostChanceContext? _context;
    /// <summary>
    /// A tween in Co_Steps writes it while the loop there reads it at the start of each step. The
    /// second run of Co_Spin begins with the value the first one left.
    /// </summary>
    private float _stepTime;

    /// <summary>How the steps grow longer at first.</summary>
    public Curve StartRouletteCurve { get; init; } = null!;

    /// <summary>How they change at the end, and how a card moves within one of those.</summary>
    public Curve StopRouletteCurve { get; init; } = null!;

    /// <summary>Seconds of each of the two.</summary>
    public float RouletteDuration { get; init; } = 1;

    /// <summary>Seconds of the first step.</summary>
    public float StartCycleDuration { get; init; } = 0.03f;

    /// <summary>Seconds of the slowest one.</summary>
    public float EndCycleDuration { get; init; } = 0.6f;

    public FrameLights Lights { get; init; } = null!;

    /// <summary>
    /// Made anew on each access, so nothing set on the wrapper itself lasts until the next one.
    /// </summary>
    private AdBreakButtons Buttons => new(BTN_NoADS, BTN_BoostUpgradeRV, BTN_Continue);

    Button IAutoPlayable.NextButton => BTN_Continue;

    public void Show(BoostChanceContext context)
    {
        // Set before PlaceButtons runs below, which looks into it for the banner.
        _context = context;
        CreateCards(context.Cards);
        // A video kind without a text gives null and leaves the label as it is.
        if (VideoText(context.Video) is { } key) TMP_Upgrade.Localize(key, context.AddedLevels);
        TMP_RewardDesc.Locale = context.Cards.Any(card => card.ID == context.WonID && card.IsFire)
            ? LocaleKey.PROJETILE_FIRE_DESC
            : LocaleKey.PROJETILE_ICE_DESC;
        // Both start at nothing because Co_Open springs them up.
        RTF_Title.LocalScale = RTF_Roulette.LocalScale = Vector3.Zero;
        foreach (var later in new Component[] { TMP_RewardDesc, BTN_BoostUpgradeRV, BTN_Continue, BTN_NoADS })
            later.SceneObject.SetActive(false);
        SetAllButtonInteractable(false);
        PlaceButtons(context.HasNoAdsOffer);
        StartRoutine(Co_Open(context));
    }

    /// <summary>
    /// Presses that come before Show find no context and are dropped.
    /// </summary>
    public override void OnButtonEvent(Button button)
    {
        if (_context is not null) Buttons.Press(button, _context);
    }

    public void SetAllButtonInteractable(bool active) => Buttons.SetInteractable(active);

    public void EnableContinueButton(bool enable) => BTN_Continue.SceneObject.SetActive(enable);

    /// <summary>
    /// When the offer goes, the button goes with it and the group drops back from 60 to 0, even
    /// over a banner, as the lowest button is no longer there.
    /// </summary>
    public void Refresh(bool hasNoAdsOffer)
    {
        BTN_NoADS.SceneObject.SetActive(hasNoAdsOffer);
        PlaceButtons(hasNoAdsOffer);
    }

    // The lowest one would lie under a banner.
    private void PlaceButtons(bool hasNoAdsOffer) =>
        RTF_Buttons.AnchoredPosition = new Vector2(0, hasNoAdsOffer && _context is { HasBanner: true } ? UpOverBanner : 0);

    private static string? VideoText(EBoostChanceVideo video) => video switch
    {
        EBoostChanceVideo.WeaponAndLevels => LocaleKey.BOOST_CHANCE_RV_B_L_UP,
        EBoostChanceVideo.Levels => LocaleKey.BOOST_CHANCE_RV_LEVELUP,
        EBoostChanceVideo.Weapon => LocaleKey.BOOST_CHANCE_RV_BOOSTUP,
        _ => null,
    };

    private void CreateCards(IReadOnlyList<BoostChanceCard> cards)
    {
        // A copy is shuffled, so the context's own list keeps its order. The stop is found by ID
        // and doesn't depend on the shuffle.
        var mixed = cards.ToList();
        mixed.FisherYatesShuffle();
        foreach (var card in mixed)
        {
            // If a card can't be opened, building ends here: the cards made so far stay on the
            // reel, and the first step of the spin places them.
            if (ObjectUtil.OpenView<ProjectileCard>(PATH_CARD, RTF_RoulettCardParent) is not { } view) return;
            view.Init(card);
            _cards.Add(view);
        }

        Place(0);
    }

    /// <summary>
    /// The distance from one card to the next: a card 100 high gives steps of 114.
    /// </summary>
    private static float StepOf(ProjectileCard card) => card.RTFSelf.Height + CardGap;

    private IEnumerator Co_Open(BoostChanceContext context)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_View_Open);
        RTF_Title.SpringUp(PopTime);
        RTF_Roulette.SpringUp(PopTime);
        Lights.Chase(ChaseTime);
        RockArrows(0.1f);
        yield return CoroutineUtil.WaitForSeconds(Lead);
        // With no card or a single one there is nothing at index Landing, so the spin is left out,
        // and with it the Celebrate and Dim at its end.
        if (_cards.Count > Landing) yield return Co_Spin(context.WonID);
        StopArrows();
        Lights.Blink();
        PTC_Won.Restart();
        yield return Co_Reveal(context);
        // Comes last, so no press can cut into the reveal.
        SetAllButtonInteractable(true);
    }

    // Slower and slower, and when it seems to stand, on to the drawn card.
    private IEnumerator Co_Spin(int wonID)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_Start_Roullette);
        // Steps grow from 0.03 towards 0.6 seconds by default, and the run ends once _stepTime
        // gets there. The curve has to reach 1 for that: one that stays below would keep the reel
        // turning.
        yield return Co_Steps(StartCycleDuration, EndCycleDuration, StartRouletteCurve, () => _stepTime >= EndCycleDuration, null);
        RockArrows(0.3f);
        // One that isn't there would keep it running, and the match waiting.
        bool isOnReel = _cards.Exists(card => card.DataID == wonID);
        // Goes on from the pace reached, about 0.6, towards 0.3 seconds. The test comes after a
        // step, so a drawn card that already lies in the middle goes round once more, and a reel
        // without it stops after one step. The same curve shapes the pace and the motion of the
        // cards.
        yield return Co_Steps(
            _stepTime, LastStep, StopRouletteCurve, () => !isOnReel || _cards[Landing].DataID == wonID, StopRouletteCurve);
        foreach (var card in _cards)
        {
            if (card == _cards[Landing]) card.Celebrate();
            else card.Dim();
        }
    }

    /// <summary>
    /// Repeats steps until isOver says so, with at least one. A tween moves _stepTime from one
    /// length to the other over RouletteDuration while the steps run.
    /// </summary>
    private IEnumerator Co_Steps(float from, float to, Curve change, Func<bool> isOver, Curve? motion)
    {
        _stepTime = from;
        // Clamping keeps the length between from and to even if the curve overshoots. In the first
        // run a curve value of 0.5 gives 0.03 + 0.57 * 0.5 = 0.315 seconds.
        var pace = Tween.Number(0, 1, RouletteDuration, t => _stepTime = from + ((to - from) * Math.Clamp(change.Evaluate(t), 0, 1)))
            .Ease(EEase.Linear).TiedTo(this);
        // The length is handed over by value, so a change of pace is felt from the next step on,
        // not within the running one.
        do yield return CardReel.Co_Step(_cards, _stepTime, motion, Place);
        while (!isOver());
        // Without this a tween that is still running would go on writing _stepTime into the next
        // run.
        pace.Stop();
    }

    /// <summary>
    /// Index 1 rests at height 0, index 0 one step below, index 3 two steps above. As share goes
    /// from 0 to 1 all sink by one step, which is where they stand again at share 0 after CardReel
    /// has moved the first to the end, so nothing jumps.
    /// </summary>
    private void Place(float share)
    {
        for (int i = 0; i < _cards.Count; i++)
        {
            _cards[i].RTFSelf.AnchoredPosition = new Vector2(0, (i - Landing - share) * StepOf(_cards[i]));
            _cards[i].SceneObject.SetActive(i <= InView);
        }
    }

    /// <summary>
    /// Takes 0.2 + 0.2 + 0.35 + 0.35 + 0.2 = 1.3 seconds, with or without the offer, since the
    /// waits don't depend on it.
    /// </summary>
    private IEnumerator Co_Reveal(BoostChanceContext context)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_View_Gradation_Open);
        yield return CoroutineUtil.WaitForSeconds(PopTime);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_View_Snake_Open);
        yield return CoroutineUtil.WaitForSeconds(PopTime);
        PopWithSound(TMP_RewardDesc);
        yield return CoroutineUtil.WaitForSeconds(0.35);
        PopWithSound(BTN_BoostUpgradeRV);
        BTN_Continue.SpringUp(PopTime);
        yield return CoroutineUtil.WaitForSeconds(0.35);
        if (context.HasNoAdsOffer) PopWithSound(BTN_NoADS);
        yield return CoroutineUtil.WaitForSeconds(PopTime);
    }

    private static void PopWithSound(Component element)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostChance_View_Button_Open);
        element.SpringUp(PopTime);
    }

    private void RockArrows(float cycle)
    {
        // Ends the earlier rocking first, or two tweens would pull at the same angle when Co_Spin
        // changes the pace.
        StopArrows();
        RTF_ArrowLeft.LocalEuler = RTF_ArrowRight.LocalEuler = new Vector3(0, 0, 5);
        RTF_ArrowLeft.TurnTo(new Vector3(0, 0, -ArrowAngle), cycle).Loop(ELoop.Yoyo);
        RTF_ArrowRight.TurnTo(new Vector3(0, 0, ArrowAngle), cycle).Loop(ELoop.Yoyo);
    }

    private void StopArrows()
    {
        foreach (var arrow in new[] { RTF_ArrowLeft, RTF_ArrowRight })
        {
            // The loops don't end by themselves, so they are stopped before the arrows are set
            // upright.
            arrow.StopTweens();
            arrow.LocalEuler = Vector3.Zero;
        }
    }
}
