using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>A boost that can be had for a video, as long as the ring around it lasts.</summary>
public sealed class BoostButton : BoostButton_Base
{
    private const float SlideTime = 0.6f; // seconds
    private const float TurnTime = 1;

    private Routine? _coShow;
    private Tween? _turn;
    private Action<EBoostType, Action<bool>>? _onClick;
    private bool _isAsked;

    public EBoostType Type { get; init; }

    /// <summary>How it slides in.</summary>
    public Curve BoostBTNCurve { get; init; } = Curve.From(EEase.OutBack);

    /// <param name="lifeTime">The seconds for which it stays.</param>
    /// <param name="levels">What it gives, if that is levels.</param>
    /// <param name="isPaused">Its time stands still while it says so.</param>
    /// <param name="onClick">Shows the video, and answers whether it was earned.</param>
    public void Show(float lifeTime, int? levels, Func<bool> isPaused, Action<EBoostType, Action<bool>> onClick)
    {
        _onClick = onClick;
        TMP_LevelReward.Value = string.Create(CultureInfo.InvariantCulture, $"+{levels}");
        TMP_LevelReward.SceneObject.SetActive(levels is not null);
        SceneObject.SetActive(true);
        SetAsked(false);
        _coShow?.Stop();
        _coShow = StartRoutine(Co_Show(lifeTime, isPaused));
    }

    public override void OnButtonEvent(Button button)
    {
        if (_isAsked || _onClick is null) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        SetAsked(true);
        _onClick(Type, isEarned =>
        {
            if (this.IsGone()) return;
            SetAsked(false);
            if (isEarned) SceneObject.SetActive(false);
        });
    }

    private void SetAsked(bool isAsked)
    {
        _isAsked = isAsked;
        GO_Video.SetActive(!isAsked);
        GO_Loading.SetActive(isAsked);
        _turn?.Stop();
        _turn = isAsked ? GO_Loading.Transform.SpinTo(new Vector3(0, 0, -360), TurnTime).Loop(ELoop.Incremental) : null;
    }

    private IEnumerator Co_Show(float lifeTime, Func<bool> isPaused)
    {
        IMG_LifeTime.Amount = 1;
        BTN_Boost.IsInteractable = true;
        yield return Co_Slide(1, 0, BoostBTNCurve);
        for (float elapsed = 0; elapsed < lifeTime;)
        {
            yield return null;
            // Nor does it leave while its video loads.
            if (isPaused() || _isAsked) continue;
            elapsed += Host.Clock.DeltaTime;
            IMG_LifeTime.Amount = 1 - Math.Clamp(elapsed / lifeTime, 0, 1);
        }

        yield return Co_Slide(0, 1, Curve.From(EEase.Linear));
        SceneObject.SetActive(false);
    }

    // Out is as far to the right as the screen's edge is away.
    private IEnumerator Co_Slide(float from, float to, Curve curve)
    {
        for (float elapsed = 0; elapsed < SlideTime; elapsed += Host.Clock.DeltaTime)
        {
            Put(elapsed / SlideTime);
            yield return null;
        }

        Put(1);

        void Put(float t) =>
            RTF_Body.AnchoredPosition = new Vector2((from + ((to - from) * curve.Evaluate(t))) * 1.4f * RTF_Body.Width, 0);
    }
}
