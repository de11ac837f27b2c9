/*
 * Shows the alarm before a break. Show lets clock and sign grow, shakes the clock and starts a
 * pulse on the number, while the caller writes the number itself through SetLeftTimeText. Hide
 * stops the shaking, lets the clock hop and shrinks both away. The pulse runs on its own seconds
 * and doesn't follow a count that the caller holds.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>The clock that counts the last seconds before a break.</summary>
public sealed class AlarmView : AlarmView_Base
{
    private const float ShakeAngle = 5; // degrees
    private const float HopHeight = 40;
    private const float ShrinkTime = 0.3f; // seconds

    /// <summary>How clock and sign grow when they appear.</summary>
    public Curve AppearCurve { get; init; } = null!;

    public void Show(EAdBreakType adBreakType, float appearTime, float alarmCount)
    {
        if (adBreakType == EAdBreakType.HalfTime) TMP_Info.Locale = LocaleKey.HALFTIME_START;
        else if (adBreakType == EAdBreakType.BoostChance) TMP_Info.Locale = LocaleKey.BOOST_CHANCE_START;
        // The clock is full-grown after 0.45 of 0.5 seconds, just before the sign, and then shakes
        // until StopShaking.
        Appear(IMG_Clock, appearTime * 0.9f).OnDone(() => Shake(0.1f, null));
        Appear(RTF_BG, appearTime);
        // A count of 5 gives 6 pulses, one for each number from 5 down to 0.
        StartRoutine(Co_Pulse((int)alarmCount + 1));
    }

    /// <summary>
    /// Rounds to whole seconds: 4.6 shows as 5 and 0.4 as 0.
    /// </summary>
    public void SetLeftTimeText(float time) => TMP_LeftTime.Value = time.ToString("F0", CultureInfo.InvariantCulture);

    /// <summary>The clock rings once more and is gone.</summary>
    public void Hide(float duration)
    {
        StopShaking();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.HalfTime_Alarm_Open);
        StartRoutine(Co_Hide(duration));
    }

    private Tween Appear(Component element, float seconds)
    {
        // Shrink switches the element off at its end, so it has to be switched on again here.
        element.SceneObject.SetActive(true);
        element.Transform.LocalScale = Vector3.Zero;
        return element.ScaleTo(1, seconds).Ease(AppearCurve);
    }

    private void Shake(float cycle, int? loops)
    {
        IMG_Clock.Transform.LocalEuler = new Vector3(0, 0, ShakeAngle);
        IMG_Clock.TurnTo(new Vector3(0, 0, -ShakeAngle), cycle).Loop(ELoop.Yoyo, loops);
    }

    private void StopShaking()
    {
        // The tweens go first, or they would turn the clock away from zero again.
        IMG_Clock.StopTweens();
        IMG_Clock.Transform.LocalEuler = Vector3.Zero;
    }

    private IEnumerator Co_Pulse(int times)
    {
        for (; times > 0; times--)
        {
            TMP_LeftTime.StopTweens();
            TMP_LeftTime.Transform.LocalScale = Vector3.One;
            TMP_LeftTime.ScaleTo(1.5f, 0.08f).Loop(ELoop.Yoyo, 2);
            yield return CoroutineUtil.WaitForSeconds(1);
        }
    }

    /// <summary>
    /// A duration of 0.8 gives 0.4 seconds up and 0.4 back to the height read at the start. The
    /// shrinking comes on top of it.
    /// </summary>
    private IEnumerator Co_Hide(float duration)
    {
        float rest = IMG_Clock.Place.AnchoredPosition.Y;
        yield return IMG_Clock.Place.AnchorYTo(rest + HopHeight, duration / 2).Ease(EEase.OutExpo);
        Shake(0.05f, 10);
        yield return IMG_Clock.Place.AnchorYTo(rest, duration / 2).Ease(EEase.InExpo);
        Shrink(IMG_Clock);
        Shrink(RTF_BG);
    }

    private static void Shrink(Component element) =>
        element.ScaleTo(0, ShrinkTime).Ease(EEase.InExpo).OnDone(() => element.SceneObject.SetActive(false));
}
