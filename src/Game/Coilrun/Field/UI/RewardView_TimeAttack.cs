/*
 * Fills the result screen from a RewardViewContext and hands the player's one answer back through
 * it. Init writes the amounts and hides both buttons, then goes to ShowPay, either at once or
 * after Co_ShowShadow has played. ShowPay pops the parts in one after another, starts the wheel
 * and schedules the button that declines. OnButtonEvent ends the round: it empties _context, stops
 * the wheel and calls one of the two callbacks. Amounts are only displayed here.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.NativeAds;
using Coilrun.Preview;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Piggybank.UI;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What the player earned. He takes it as it is, or lets a video multiply the coins by what the wheel shows.</summary>
public sealed class RewardView_TimeAttack : RewardView_TimeAttack_Base, IAutoPlayable
{
    /// <summary>
    /// Also part of the wait before baubles are multiplied without an offer: 0.7 + 0.5 = 1.2
    /// seconds.
    /// </summary>
    private const float PopTime = 0.5f; // seconds
    private const float BeforeWheel = 0.7f;
    private const float BeforeNoThanks = 2;
    /// <summary>
    /// Both how long added amounts rise and how much later the wheel and the buttons come after a
    /// VIP bonus: the wheel at 1 + 0.7 = 1.7 seconds, the refusal at 1 + 2 = 3.
    /// </summary>
    private const float VipTime = 1;
    private const float StampTime = 0.3f;

    // What takes the room of a poster that isn't there.
    private const float LargePay = 1.15f;
    private const float LowerPay = 70;

    // Three kinds of pay beside each other.
    private const float SmallPay = 0.82f;

    private const string PATH_SKIN_PREVIEW = "Preview/SkinPreview";
    private const float SKIN_PREVIEW_MAX_HEIGHT = 700;
    private const float BeforeFill = 0.5f; // seconds, as the next ones
    private const float FillTime = 1;
    private const float AfterFill = 0.5f;
    /// <summary>
    /// Takes the place of AfterFill when the skin is complete and an offer follows.
    /// </summary>
    private const float BeforeOffer = 1;
    private const float LeaveTime = 0.15f;

    /// <summary>
    /// Null before Init and after the first press; presses are ignored in both cases.
    /// </summary>
    private RewardViewContext? _context;
    /// <summary>
    /// The pending entrance of BTN_NoThanks. An early press on the video button has to stop it, or
    /// the refusal would still pop up afterwards.
    /// </summary>
    private Tween? _noThankOpen;

    public RewardNativeView NativeView { get; init; } = null!;

    public MultipleRVRoulette Roulette { get; init; } = null!;

    public PiggybankGauge PiggybankGauge { get; init; } = null!;

    public ChristmasMiniPassView MiniPass { get; init; } = null!;

    public Curve BounceCurve { get; init; } = null!;

    public Curve ShadowFillCurve { get; init; } = null!;

    /// <summary>Of the background in winter, when it snows before it.</summary>
    public Color EventBGColor { get; init; }

    /// <summary>Where feet and head of the snake lie in its picture, as shares of the height.</summary>
    public Vector2 ShadowSkinNormalRange { get; init; }

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    /// <summary>
    /// Needs a fresh view: ShowBaubles and Spread change RTF_Pay relative to its present scale and
    /// position, so a second call would add to the first.
    /// </summary>
    public void Init(RewardViewContext context)
    {
        _context = context;
        var outcome = context.Outcome;
        bool isWon = outcome.Reason == EGameOverReason.Success;
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, context.Stage);
        TMP_Title.Locale = isWon ? LocaleKey.STAGE_CLEAR : LocaleKey.GAME_OVER;
        // The VIP share is held back until ShowVipBonus. With 120 coins, 20 of them VIP, this
        // reads 100 first and 120 after the stamp.
        CLS_Coin.TMP_Coin.Value = WriteCoin(outcome.Coin - outcome.VipCoin);
        CLS_Gem.GO_Self.SetActive(outcome.Gem > 0);
        CLS_Gem.TMP_Gem.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(outcome.Gem, useNumberSymbol: false);
        CLS_Item.GO_Self.SetActive(outcome.Baubles > 0);
        CLS_Item.TMP_Item.Value = $"+{outcome.Baubles}";
        // Null and zero differ: null means no winter look at all, while zero hides the amount but
        // keeps pattern and background.
        GO_Pattern.SetActive(outcome.Baubles is not null);
        if (outcome.Baubles is not null) IMG_BG.Fill = EventBGColor;
        IMG_Snake.Picture = context.Skin?.Risen;
        BTN_NoThanks.SceneObject.SetActive(false);
        BTN_RVReward.SceneObject.SetActive(false);
        if (context.Shadow is { } shadow) StartRoutine(Co_ShowShadow(shadow, () => ShowPay(context)));
        else ShowPay(context);
    }

    /// <summary>Lets the piggy bank's share fly into it.</summary>
    /// <param name="share">It has got them already.</param>
    /// <param name="done">Called once, also when the view goes before its end.</param>
    public void ShowCoinEffect(long share, Action done) => PiggybankGauge.ShowCoinEffect(share, done);

    public override void OnButtonEvent(Button button)
    {
        if (_context is not { } context) return;
        // Only the first answer counts.
        _context = null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _noThankOpen?.Stop();
        Roulette.StopRoulette();
        var places = new PayPlaces(
            CLS_Coin.IMG_Icon.Transform.Position, CLS_Gem.IMG_Icon.Transform.Position, CLS_Item.IMG_Icon.Transform.Position);
        MiniPass.SceneObject.SetActive(false);
        // The guide of the race would stay open when the lobby comes.
        foreach (var guide in TF_RestaurantPanel.SceneObject.GetAllInChildren<Button>()) guide.IsInteractable = false;
        // It hangs where the counters come.
        if (context.ShowMultiplierPanel is not null) NativeView.FadeOut();
        BTN_NoThanks.FadeOut();
        if (button == BTN_NoThanks)
        {
            // This button isn't faded out here, so it has to be made deaf to a later press.
            BTN_RVReward.IsInteractable = false;
            context.OnClickNothanks(places);
        }
        else
        {
            // Whatever button isn't BTN_NoThanks counts as the wish for a video. The multiplier is
            // read after StopRoulette, when the wheel no longer turns.
            var video = BTN_RVReward.Place;
            context.OnClickRV(places, new Vector3(video.ToScreen(video.Rect.Center), 0), Roulette.RVMultiplyValue);
        }
    }

    /// <summary>
    /// Waits 0.5 seconds, fills for 1 and waits again. Without OnComplete it then hides itself;
    /// otherwise the offer decides when Hide runs, and the pay waits for that.
    /// </summary>
    private IEnumerator Co_ShowShadow(ShadowReveal shadow, Action done)
    {
        var panel = CLS_Shadow;
        panel.GO_Self.SetActive(true);
        Pop(panel.TMP_NewSkin.Transform, 0);
        Pop(panel.IMG_PercentBG.Transform, 0);
        Pop(panel.IMG_Plate.Transform, 0);
        // Only the height starts at zero, so the skin rises from a flat line at full width.
        panel.RTF_Skin.LocalScale = new Vector3(1, 0, 1);
        panel.RTF_Skin.ScaleTo(1, PopTime).Ease(EEase.OutBack);
        var preview = ObjectUtil.OpenView<SkinPreview>(PATH_SKIN_PREVIEW, Transform);
        panel.RIMG_SkinPreview.Texture = panel.RIMG_SkinPreviewShadow.Texture = preview?.RT;
        preview?.RefreshSkin(shadow.Skin);
        Fill(shadow.Before);
        yield return CoroutineUtil.WaitForSeconds(BeforeFill);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.IngameReward_Result_Shadow_Reward_Progress);
        yield return Tween.Number(shadow.Before, shadow.After, FillTime, Fill).Ease(ShadowFillCurve).TiedTo(this);
        yield return CoroutineUtil.WaitForSeconds(shadow.OnComplete is null ? AfterFill : BeforeOffer);
        if (shadow.OnComplete is null) Hide();
        else shadow.OnComplete(Hide);

        void Fill(float share)
        {
            // The share is mapped into the part of the picture that the snake fills. With a range
            // of 0.1 to 0.9, a share of 0.5 gives 0.5 * 700 = 350.
            var range = ShadowSkinNormalRange;
            panel.RTF_SkinMask.Height = float.Lerp(range.X, range.Y, share) * SKIN_PREVIEW_MAX_HEIGHT;
            // Rounded down, so that 0.996 reads 99% and not yet 100%.
            panel.TMP_Percent.Value = string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(share * 100)}%");
        }

        void Hide()
        {
            // The offer may call back after the view has gone; then no pay is shown either.
            if (this.IsGone()) return;
            // The pay starts while the panel still fades. The preview is released only after the
            // fade, because its texture is in sight until then.
            done();
            CVG_Shadow.FadeTo(0, LeaveTime).OnDone(() =>
            {
                preview?.Release();
                panel.GO_Self.SetActive(false);
            });
        }
    }

    /// <summary>
    /// The order matters: Spread sets the scales that ShowBaubles multiplies and that Pop takes as
    /// its goal, so it has to run before both.
    /// </summary>
    private void ShowPay(RewardViewContext context)
    {
        var outcome = context.Outcome;
        if (outcome.Reason == EGameOverReason.Success) PTC_BG.Restart();
        bool isRacing = context.ShowMultiplierPanel is not null;
        context.ShowMultiplierPanel?.Invoke(TF_RestaurantPanel);
        if (context.HasPoster) NativeView.Show(isRacing);
        else if (!isRacing) Spread();
        // The name of the next skin stood in its place.
        Pop(TMP_Title.Transform, LeaveTime);
        Pop(CLS_Coin.RTF_Self, 0.25);
        Pop(CLS_Gem.RTF_Self, 0.45);
        double begin = 0;
        if (outcome.Baubles is > 0 and var baubles) ShowBaubles(context, baubles);
        if (outcome.VipCoin > 0)
        {
            ShowVipBonus(outcome);
            begin = VipTime;
        }

        Pop(RTF_Wheel, begin + BeforeWheel);
        BTN_RVReward.SceneObject.SetActive(true);
        Pop(BTN_RVReward.Transform, begin + BeforeWheel);
        _noThankOpen = Tween.After(begin + BeforeNoThanks, () =>
        {
            BTN_NoThanks.SceneObject.SetActive(true);
            Pop(BTN_NoThanks.Transform, 0);
        }).TiedTo(this);
        if (context.PBData is { } bank) PiggybankGauge.Show(bank);
        Roulette.StartRoulette(outcome.Coin, context.RVArrowCurveType, BounceCurve);
    }

    /// <summary>
    /// Takes the scale it finds as the goal and sets zero at once, which hides the element during
    /// the delay. Call it when the element has its final size; during a running pop it would take a
    /// half-grown size as the goal.
    /// </summary>
    private static void Pop(Transform element, double delay)
    {
        var scale = element.LocalScale;
        element.LocalScale = Vector3.Zero;
        element.ScaleTo(scale, PopTime).Ease(EEase.OutBack).Delay(delay);
    }

    private static string WriteCoin(long amount) => "+" + CurrencyHUDManager.GetCurrencyUnit(amount);

    // The tag is stamped on, and the coins that it brings rise out of the amount while that grows.
    private void ShowVipBonus(MatchOutcome outcome)
    {
        var (tag, more, all) = (CLS_Coin.GO_VipTag, CLS_Coin.TMP_VipCoin, CLS_Coin.TMP_Coin);
        more.Value = WriteCoin(outcome.VipCoin);
        Tween.After(BeforeWheel, () =>
        {
            tag.Transform.FadeIn();
            // Starts at double size and shrinks onto its place. The full amount appears only when
            // it lands, 0.7 + 0.3 = 1 second after the start.
            tag.Transform.LocalScale = new Vector3(2);
            tag.Transform.ScaleTo(1, StampTime).Ease(EEase.InExpo).OnDone(() =>
            {
                all.Value = WriteCoin(outcome.Coin);
                ShowMore(all, more);
            });
        }).TiedTo(this);
    }

    private static void ShowMore(Text all, Text more)
    {
        // Two loops of 0.15 seconds: up to 1.2 and back again.
        all.Transform.ScaleTo(1.2f, StampTime / 2).Ease(EEase.OutSine).Loop(ELoop.Yoyo, 2);
        more.SceneObject.SetActive(true);
        more.MoveLocalYTo(more.Transform.LocalPosition.Y + 40, VipTime).OnDone(() => more.SceneObject.SetActive(false));
    }

    private void ShowBaubles(RewardViewContext context, int baubles)
    {
        // Multiplied, not set, so that an earlier Spread still counts: 1.15 * 0.82 = 0.943.
        RTF_Pay.LocalScale *= SmallPay;
        Pop(CLS_Item.RTF_Self, 0.65);
        // With an offer the baubles are multiplied only once the pass is bought; without one it
        // happens by itself.
        if (context.ShowPassView is { } showPass) MiniPass.Init(context.EventPassMult, context.EventPassPrice, () => showPass(ShowPassEffect));
        else Tween.After(BeforeWheel + PopTime, ShowPassEffect).TiedTo(this);

        void ShowPassEffect()
        {
            // A purchase can end after the view has gone.
            if (this.IsGone()) return;
            MiniPass.SceneObject.SetActive(false);
            // With 5 baubles and a multiplier of 3 the total becomes 15, and the rising label
            // shows the 10 that were added.
            CLS_Item.TMP_Item.Value = $"+{baubles * context.EventPassMult}";
            CLS_Item.TMP_More.Value = $"+{baubles * (context.EventPassMult - 1)}";
            ShowMore(CLS_Item.TMP_Item, CLS_Item.TMP_More);
        }
    }

    /// <summary>
    /// For a screen with neither poster nor race. The wheel's scale set here is what Pop later
    /// grows it to.
    /// </summary>
    private void Spread()
    {
        RTF_Pay.AnchoredPosition -= new Vector2(0, LowerPay);
        RTF_Pay.LocalScale = new Vector3(LargePay);
        RTF_Wheel.LocalScale = Vector3.One;
    }
}
