/*
 * Shows the coins of a finished match and lets the player take them as they are or multiplied by
 * the value at which a sweeping arrow stops. Init fills in the texts, hides what comes later and
 * starts Co_Open, which reveals the parts in turn and sets Co_Sweep going on the way. Co_Sweep
 * moves the arrow and keeps the dial in step with it; OnButtonEvent stops it and reads the dial.
 * Init has to come first, as it makes the dial.
 */
using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Earned coins, and a wheel whose arrow sweeps again and again over what could be made of them.</summary>
public sealed class GameOverView : GameOverView_Base
{
    private const string ANI_SHOW = "Show";
    private const float GrowTime = 0.15f; // seconds
    private const float FloatTime = 1.5f;
    private const float FloatHeight = 30;

    private MultiplierDial _dial = null!; // there from Init on
    /// <summary>
    /// While this is set, OnButtonEvent ignores presses. Co_Open clears it once the video button
    /// has grown, but runs on after that.
    /// </summary>
    private Routine? _coSequence;
    private Routine? _coRoullete;
    private Action<Vector3, int>? _onRV;
    private Action<Vector3, int>? _onNothanks;
    private int _coin;

    /// <summary>How panels grow. Set by the template like the settings below.</summary>
    public Curve SizeLerpCurve { get; init; } = null!;

    public Curve BounceCurve { get; init; } = null!;

    public Curve PositionCurve { get; init; } = null!;

    /// <summary>How far the arrow is in its sweep.</summary>
    public Curve RouletteCurve { get; init; } = null!;

    /// <summary>The arrow's angles at the borders of the segments, falling.</summary>
    public IReadOnlyList<float> RouletteRotationArr { get; init; } = null!;

    /// <summary>
    /// One for each segment, so one fewer than the angles above: four borders go with three values.
    /// </summary>
    public IReadOnlyList<int> RouletteValueArr { get; init; } = null!;

    public float RouletteSweepTime { get; init; } = 1;

    public CanvasGroup Group { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    /// <param name="coin">What was earned.</param>
    /// <param name="onRV">Told where its button stands, and the coins with the multiplier.</param>
    /// <param name="onNothanks">Told where its button stands, and the coins as they are.</param>
    public void Init(int coin, Action<Vector3, int> onRV, Action<Vector3, int> onNothanks)
    {
        (_coin, _onRV, _onNothanks) = (coin, onRV, onNothanks);
        _dial = new MultiplierDial(
            RouletteRotationArr, RouletteValueArr, CLS_Roulette.LIST_GO_Block, CLS_Roulette.LIST_TMP_Value, BounceCurve);
        // The reward starts without width and the wheel without any size, so that Co_Grow can open
        // them later.
        CLS_Reward.RTF_Self.LocalScale = new Vector3(0, 1, 1);
        CLS_Roulette.RTF_Self.LocalScale = BTN_RVReward.Transform.LocalScale = Vector3.Zero;
        BTN_RVReward.SceneObject.SetActive(false);
        BTN_NoThanks.SceneObject.SetActive(false);
        CLS_Reward.TMP_Coin.Value = "+" + CurrencyHUDManager.GetCurrencyUnit(coin);
        TMP_RVCoin.Value = "";
        PTC_BG.Stop();
        _coSequence = StartRoutine(Co_Open());
    }

    public override void OnButtonEvent(Button button)
    {
        if (_coSequence is not null) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // The arrow has to stand still before the dial is read. With 120 coins and the arrow on a
        // 3, the video button passes on 360 and the other one 120.
        _coRoullete?.Stop();
        BTN_RVReward.IsInteractable = BTN_NoThanks.IsInteractable = false;
        if (button == BTN_RVReward) _onRV?.Invoke(button.Transform.Position, _dial.Value * _coin);
        else _onNothanks?.Invoke(button.Transform.Position, _coin);
    }

    private IEnumerator Co_Open()
    {
        Animator.Play(ANI_SHOW);
        yield return null;
        while (Animator.NormalizedTime < 1) yield return null;
        Group.IsInteractable = Group.BlocksPointer = true;
        PTC_BG.Restart();
        yield return CoroutineUtil.WaitForSeconds(0.3);
        yield return Co_Grow(CLS_Reward.RTF_Self);
        yield return CoroutineUtil.WaitForSeconds(0.2);
        yield return Co_Grow(CLS_Roulette.RTF_Self);
        yield return CoroutineUtil.WaitForSeconds(0.1);
        _coRoullete = StartRoutine(Co_Sweep());
        BTN_RVReward.SceneObject.SetActive(true);
        yield return Co_Grow(BTN_RVReward.Transform);
        // Presses count from here on, while the button that declines comes two seconds later.
        _coSequence = null;
        yield return CoroutineUtil.WaitForSeconds(2);
        BTN_NoThanks.SpringUp();
        var place = IMG_Icon.Place.AnchoredPosition;
        yield return SimpleLerp.Co_LerpAnchoredPosition_Loop(
            IMG_Icon.Place, place, place + new Vector2(0, FloatHeight), PositionCurve, FloatTime);
    }

    private IEnumerator Co_Grow(Transform element) => SimpleLerp.Co_LerpScale(element, SizeLerpCurve, GrowTime);

    private IEnumerator Co_Sweep()
    {
        while (true)
        {
            for (float elapsed = 0; elapsed < RouletteSweepTime; elapsed += Host.Clock.DeltaTime)
            {
                // The curve turns time into distance: if it gives 0.25 halfway through a sweep,
                // the arrow is a quarter of the way from First to Last. The clamp keeps a curve
                // that overshoots from carrying it past the outer borders.
                float angle = float.Lerp(
                    _dial.First, _dial.Last, Math.Clamp(RouletteCurve.Evaluate(elapsed / RouletteSweepTime), 0, 1));
                CLS_Roulette.TF_Arrow.LocalEuler = new Vector3(0, 0, angle);
                // Point is true only when the segment changes, so the text isn't written anew in
                // each frame.
                if (_dial.Point(angle)) TMP_RVCoin.Value = CurrencyHUDManager.GetCurrencyUnit(_dial.Value * _coin);
                yield return null;
            }
        }
    }
}
