/*
 * Shows rank and time left on a lobby button, and plays the flight of icons that ends in a rising
 * "+score". Init stores the callbacks and fills a list of icons that every flight uses again.
 * ShowIconEffect sends them off one after another, each calls TweenIconBounce, and
 * Co_ShowOncePlayScore follows when they are through. Every way out of the effect, be it the end,
 * a new flight or the button being disabled, goes through Release, which resets the visuals and
 * tells whoever waits.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Lobby;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>Leads from the lobby to the race, with the player's place and the time left. What a match brought flies into it.</summary>
public sealed class RestaurantPopupButton : RestaurantPopupButton_Base
{
    private const string PATH_ICON_EFFECT = "SessionEvent/Restaurant/RestaurantIconEffect";
    private const int ICON_EFFECT_SPAWN_MAX = 30;
    private const double FeedbackInterval = 0.02; // seconds, like what follows
    private const float BounceTime = 0.04f;
    private const float ScoreTime = 1.2f;
    private const float Bounced = 1.5f;
    private const float ScoreRise = 50;

    private static readonly Vector2 Beginning = new(200, 0);
    private static readonly Vector2 Detour = new(100, 150);

    private readonly List<RestaurantIconEffect> _iconEffects = [];
    private Action? _onClick;
    private Func<TimeSpan>? _getRemainingLiveTime;
    private Func<int>? _getPlayerRank;
    private Action? _effectDone;
    private Routine? _leftTimeUpdateCo;
    private Routine? _oncePlayScoreCo;
    /// <summary>
    /// The resting place of the text, from which each rise starts, however far the last one got.
    /// </summary>
    private Vector2 _oncePlayScoreOriginPos;
    private double _lastFeedback;

    /// <summary>Set by the template like what follows.</summary>
    public SideButton Body { get; init; } = null!;

    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    public void Init(Action onClick, Func<TimeSpan> getRemainingLiveTime, Func<int> getPlayerRank)
    {
        (_onClick, _getRemainingLiveTime, _getPlayerRank) = (onClick, getRemainingLiveTime, getPlayerRank);
        RefreshRankText();
        StartRefreshLeftTime();
        // Stops at 30 icons, or earlier when one can't be opened. A second Init only adds what is
        // still missing.
        while (_iconEffects.Count < ICON_EFFECT_SPAWN_MAX
            && ObjectUtil.OpenView<RestaurantIconEffect>(PATH_ICON_EFFECT, Transform) is { } icon)
        {
            icon.Release();
            _iconEffects.Add(icon);
        }
    }

    public void RefreshRankText() => TMP_UserRank.Value = $"#{_getPlayerRank?.Invoke()}";

    /// <summary>Lets the points of a match fly into the button.</summary>
    /// <param name="spawnEffectCount">How many icons fly.</param>
    /// <param name="oncePlayScore">What rises from the button after them.</param>
    /// <param name="doneCallback">Called exactly once, at once when the button can't be seen or is hidden meanwhile.</param>
    public void ShowIconEffect(int spawnEffectCount, int oncePlayScore, Action? doneCallback)
    {
        // Ends a flight that is still under way and calls its callback. It must come before the
        // new callback is stored, or that one would be called at once.
        Release();
        if (!IsActiveAndEnabled)
        {
            Host.Log.Error("[RestaurantPopupButton] ShowIconEffect : gameObject.activeInHierarchy == false");
            doneCallback?.Invoke();
            return;
        }

        _effectDone = doneCallback;
        // Even a count of 0 or less sends one icon.
        int count = Math.Clamp(spawnEffectCount, 1, ICON_EFFECT_SPAWN_MAX);
        // The more there are, the faster they come.
        float haste = (count - 1f) / (ICON_EFFECT_SPAWN_MAX - 1);
        // One icon takes 0.5 seconds. Thirty take 0.3 each and start 0.03 apart, where the slowest
        // pace would be 0.08.
        double duration = 0.5 - (0.2 * haste), stagger = 0.08 - (0.05 * haste);
        for (int i = 0; i < Math.Min(count, _iconEffects.Count); i++)
            _iconEffects[i].Spawn((Beginning, Detour, Vector2.Zero), duration, stagger * i, TweenIconBounce);
        // The wait reaches one stagger past the last landing: for thirty icons 0.3 + 0.03 * 30 =
        // 1.2 seconds, while the last is due at 1.17.
        _oncePlayScoreCo = StartRoutine(Co_ShowOncePlayScore(duration + (stagger * count), oncePlayScore));
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _onClick?.Invoke();
    }

    protected override void OnCreated()
    {
        _oncePlayScoreOriginPos = TMP_OncePlayScore.Place.AnchoredPosition;
        AnimationTrigger.AddAction(1, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Restaurant_Lobby_Icon_Ani_Trigger_1));
        AnimationTrigger.AddAction(2, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Restaurant_Lobby_Icon_Ani_Trigger_2));
        AnimationTrigger.AddAction(3, static () => SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Restaurant_Lobby_Icon_Ani_Trigger_3));
    }

    protected override void OnEnabled() => StartRefreshLeftTime();

    protected override void OnDisabled() => Release();

    /// <summary>
    /// Called from Init and OnEnabled, as either may come first. The clock needs both an active
    /// button and the function that Init brings; until then null is passed.
    /// </summary>
    private void StartRefreshLeftTime() => this.SwapCoroutine(
        ref _leftTimeUpdateCo, IsActiveAndEnabled && _getRemainingLiveTime is { } left ? Co_RefreshLeftTime(left) : null);

    private void Release()
    {
        _oncePlayScoreCo?.Stop();
        foreach (var icon in _iconEffects) icon.Release();
        RTF_Icon.StopTweens();
        RTF_Icon.LocalScale = Vector3.One;
        TMP_OncePlayScore.StopTweens();
        TMP_OncePlayScore.SceneObject.SetActive(false);
        // Whoever waits for the points goes on without them.
        var done = _effectDone;
        // Cleared before the call, so that a callback which starts another flight, and with it
        // Release, isn't called twice. For the same reason the call comes last, when everything
        // has been reset.
        _effectDone = null;
        done?.Invoke();
    }

    private IEnumerator Co_RefreshLeftTime(Func<TimeSpan> left)
    {
        while (true)
        {
            TMP_LeftTime.Value = TimeUtil.GetRemainTimeText(left());
            yield return CoroutineUtil.WaitForSeconds(1);
        }
    }

    private void TweenIconBounce()
    {
        // An icon may land while the last bounce still runs. Without the reset the new one would
        // start from a half-grown scale and swing back to that.
        RTF_Icon.StopTweens();
        RTF_Icon.LocalScale = Vector3.One;
        RTF_Icon.ScaleTo(Bounced, BounceTime).Loop(ELoop.Yoyo, 2);
        // Landings less than 0.02 seconds apart share one feedback, though each restarts the
        // bounce.
        if (Host.Clock.Time < _lastFeedback + FeedbackInterval) return;
        _lastFeedback = Host.Clock.Time;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Restaurant_Lobby_Icon_Absorb);
    }

    private IEnumerator Co_ShowOncePlayScore(double waitTime, int score)
    {
        yield return CoroutineUtil.WaitForSeconds(waitTime);
        TMP_OncePlayScore.Place.AnchoredPosition = _oncePlayScoreOriginPos;
        TMP_OncePlayScore.Color = Color.White;
        TMP_OncePlayScore.Value = $"+{score}";
        TMP_OncePlayScore.SceneObject.SetActive(true);
        // Fades while the next tween lifts the text; both take 1.2 seconds, so waiting for the
        // rise covers both.
        TMP_OncePlayScore.FadeTo(0, ScoreTime).Ease(EEase.InExpo);
        yield return TMP_OncePlayScore.Place.AnchorYTo(_oncePlayScoreOriginPos.Y + ScoreRise, ScoreTime).Ease(EEase.OutExpo);
        // This routine is about to end by itself; with the field cleared, Release doesn't stop the
        // very routine that calls it.
        _oncePlayScoreCo = null;
        Release();
    }
}
