/*
 * Plays how the coins of a match fill the piggy bank. Show comes first, as it keeps the model and
 * the percent to count from; ShowCoinEffect then runs Co_Fill, which bursts the coins out, sends
 * them in one after the other, counts the percent up and lets the gained sum rise and fade. Each
 * coin that lands calls OnArrived, which bounces the icon. The end of the routine, a start that
 * fails and the disabling of the object all lead to TellDone, so the caller isn't left waiting.
 */
using System.Collections;
using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>The piggy bank at the end of a match. Its share of the coins flies into it.</summary>
public sealed class PiggybankGauge : PiggybankGauge_Base
{
    private const string PATH_COIN = "SessionEvent/Piggybank/PiggybankCoinEffect";
    private const int MaxCoins = 25;
    private const float SlideTime = 0.5f; // seconds
    private const float BounceTime = 0.05f;
    private const float BetweenSounds = 0.02f;
    private const float ScoreTime = 1;
    private const float ScoreRise = 50;
    private const float BurstRadius = 50;

    private static readonly Vector2 Above = new(0, 180);
    private static readonly Vector2 Slot = new(0, 50);

    private readonly List<PiggybankCoinEffect> _coins = [];
    private PiggybankModel? _model;
    private Action? _done;
    /// <summary>
    /// The percent that Refresh read last. Co_Fill counts up from it, so a gain shows only if the
    /// model's percent has risen since.
    /// </summary>
    private int _beforePercent;
    private double _lastSound;

    public Countdown Countdown { get; init; } = null!;

    /// <summary>How many coins fly, of the few that stand for all.</summary>
    /// <param name="gained">By how many percent the bank is fuller.</param>
    public static int CountCoins(int gained) => Math.Clamp((int)MathF.Floor((gained + 30) * 0.01f * MaxCoins), 1, MaxCoins);

    /// <summary>Slides in from the left.</summary>
    public void Show(PiggybankModel model)
    {
        _model = model;
        SceneObject.SetActive(true);
        Refresh(model);
        var place = (RectTransform)Transform;
        float home = place.AnchoredPosition.X;
        place.AnchoredPosition -= new Vector2(place.Width * 2, 0);
        place.AnchorXTo(home, SlideTime).Ease(EEase.OutExpo);
    }

    /// <summary>Lets coins fly into the bank, which holds them already.</summary>
    /// <param name="share">How many the match brought it.</param>
    /// <param name="done">Called once: at the end, or when the screen is gone.</param>
    public void ShowCoinEffect(long share, Action done)
    {
        _done = done;
        if (_model is null || StartRoutine(Co_Fill(_model, share)) is null) TellDone();
    }

    protected override void OnDisabled() => TellDone();

    private void TellDone()
    {
        // Cleared before the call: a callback that disables this object comes back here through
        // OnDisabled and must find nothing left to call.
        var done = _done;
        _done = null;
        done?.Invoke();
    }

    private void Refresh(PiggybankModel model)
    {
        bool isFull = model.ProgressState == PiggybankModel.EStateType.PurchaseTime;
        _beforePercent = model.GetCurrAccumulatePercent();
        TMP_LeftTime.SceneObject.SetActive(isFull);
        if (isFull)
        {
            TMP_Progress.Locale = LocaleKey.PIGGY_BANK_FULL;
            TMP_Progress.Color = Host.Content.Theme.FindColor("you") ?? Color.White;
            TMP_Progress.ScaleTo(1.3f, 0.4f).Loop(ELoop.Yoyo);
            Countdown.Begin(model.GetLeftPurchaseTime);
        }
        else
        {
            ShowPercent(_beforePercent);
        }
    }

    private void ShowPercent(long percent) => TMP_Progress.Value = $"{percent}%";

    private IEnumerator Co_Fill(PiggybankModel model, long share)
    {
        // The number of coins sets the pace. A gain of 0 still gives 7 coins (30 * 0.25 = 7.5,
        // rounded down); crowd is then 6 / 24 = 0.25, a flight 0.35 seconds and the interval
        // 0.0675.
        int percent = model.GetCurrAccumulatePercent(), count = CountCoins(percent - _beforePercent);
        yield return CoroutineUtil.WaitForSeconds(Burst(count));
        float crowd = (count - 1) / (MaxCoins - 1f);
        float flight = float.Lerp(0.4f, 0.2f, crowd), interval = float.Lerp(0.08f, 0.03f, crowd);
        // Burst stops early when a coin can't be opened, so there may be fewer coins than count.
        for (int i = 0; i < Math.Min(count, _coins.Count); i++) _coins[i].StartMove(Slot, flight, i * interval);
        // The last coin leaves after (count - 1) intervals, so the counting ends one interval
        // after it lands: with 7 coins at 0.8225 seconds against 0.755.
        yield return Tween.Count(_beforePercent, percent, flight + (interval * count), ShowPercent).TiedTo(this);
        Refresh(model);
        TMP_OncePlayScore.SceneObject.SetActive(true);
        TMP_OncePlayScore.Value = "+" + CurrencyHUDManager.GetFormattedCurrency(share);
        TMP_OncePlayScore.FadeTo(0, ScoreTime).Ease(EEase.InExpo);
        yield return TMP_OncePlayScore.MoveLocalYTo(TMP_OncePlayScore.Transform.LocalPosition.Y + ScoreRise, ScoreTime).Ease(EEase.OutExpo);
        TellDone();
    }

    /// <returns>The seconds that it takes.</returns>
    private float Burst(int count)
    {
        float longest = 0;
        for (int i = 0; i < count; i++)
        {
            if (ObjectUtil.OpenView<PiggybankCoinEffect>(PATH_COIN, TF_Coins) is not { } coin) break;
            _coins.Add(coin);
            coin.Init(OnArrived);
            // The root spreads the coins evenly over the disc; without it they would crowd in the
            // middle. A draw of 0.25 gives 25, half the radius, which encloses a quarter of the
            // area.
            float angle = Host.Chance.Range(0, MathF.Tau), distance = BurstRadius * MathF.Sqrt(Host.Chance.Value);
            float time = Host.Chance.Range(0.3f, 0.7f);
            coin.Spawn(Above, Above + (distance * new Vector2(MathF.Cos(angle), MathF.Sin(angle))), time);
            longest = MathF.Max(longest, time);
        }

        return longest;
    }

    private void OnArrived()
    {
        // Coins can land faster than a bounce ends. Without the stop and the reset the next one
        // would start from a half-grown icon.
        RTF_Icon.StopTweens();
        RTF_Icon.LocalScale = Vector3.One;
        RTF_Icon.ScaleTo(1.2f, BounceTime).Loop(ELoop.Yoyo, 2);
        // Coins that land close together share one feedback, though each bounces the icon.
        if (Host.Clock.Time - _lastSound < BetweenSounds) return;
        _lastSound = Host.Clock.Time;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Restaurant_Lobby_Icon_Absorb);
    }
}
