using System.Collections;
using System.Globalization;
using System.Numerics;
using Coilrun.Luckyspin.UI;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Field;

/// <summary>An alarm clock whose hand swings over more and less extra time. What it points at is what a video brings.</summary>
public sealed class TimeExtensionView : TimeExtensionView_Base, IAutoPlayable
{
    private const float ARROW_SPEED = 50; // degrees a second
    private const int LIMIT_TIME = 7; // seconds
    private const float BounceSize = 1.3f;
    private const float BounceTime = 0.2f;
    private const float GazeReach = 14; // units

    // Seconds of the slots, from left to right.
    private static readonly int[] TimeArr = [15, 20, 30, 20, 15];

    private int _curIndex;
    private int _rotIndex;
    private bool _moveRight = true;
    private Action<float>? _onExtend;
    private Action? _onNoThanks;

    /// <summary>Where the hand stops, in degrees: slot i lies between angle i and the next one. Set by the template like the settings below.</summary>
    public IReadOnlyList<float> ArrowRotValues { get; init; } = null!;

    public Curve BounceCurve { get; init; } = null!;

    public SimpleViewAnimator ViewAnimator { get; init; } = null!;

    public SnakeCountdown Countdown { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_NoThanks;

    /// <param name="playerLevel">What the player has reached.</param>
    /// <param name="bossLevel">What he should have.</param>
    /// <param name="onExtend">Told the seconds that he chose.</param>
    /// <param name="onNoThanks">Also called when he lets the offer run out.</param>
    public void Init(int playerLevel, int bossLevel, Action<float> onExtend, Action onNoThanks)
    {
        (_onExtend, _onNoThanks) = (onExtend, onNoThanks);
        TMP_PlayerLevel.Value = playerLevel.ToString(CultureInfo.InvariantCulture);
        TMP_BossLevel.Value = bossLevel.ToString(CultureInfo.InvariantCulture);
        SLD_Level.Value = (float)playerLevel / Math.Max(1, bossLevel);
        for (int i = 0; i < TimeArr.Length; i++)
        {
            LIST_CLS_Time[i].TMP_AddTime.Value = TextOf(i);
            LIST_CLS_Time[i].IMG_BG.SceneObject.SetActive(false);
        }

        TMP_Chosen.Value = TextOf(_curIndex);
        ViewAnimator.Show(isImmediate: false);
        Countdown.Begin(LIMIT_TIME, () => Answer(_onNoThanks));
        StartRoutine(Co_Swing());
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        float seconds = TimeArr[_curIndex];
        var onExtend = _onExtend;
        Answer(button == BTN_TimeExtensionRV ? () => onExtend?.Invoke(seconds) : _onNoThanks);
    }

    private static string TextOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"+{TimeArr[slot]}s");

    // Only the first answer counts.
    private void Answer(Action? answer)
    {
        (_onExtend, _onNoThanks) = (null, null);
        StopRoutines();
        Countdown.Stop();
        BTN_TimeExtensionRV.IsInteractable = BTN_NoThanks.IsInteractable = false;
        answer?.Invoke();
    }

    private IEnumerator Co_Swing()
    {
        while (true)
        {
            float start = ArrowRotValues[_rotIndex];
            _rotIndex += _moveRight ? 1 : -1;
            float target = ArrowRotValues[_rotIndex], time = MathF.Abs(target - start) / ARROW_SPEED;
            for (float elapsed = 0; elapsed < time; elapsed += Host.Clock.DeltaTime)
            {
                Point(float.Lerp(start, target, elapsed / time));
                yield return null;
            }

            Point(target);
            if (_rotIndex > 0 && _rotIndex < ArrowRotValues.Count - 1) EnterNextSlot();
            else _moveRight = !_moveRight;
        }
    }

    // The eyes follow the hand.
    private void Point(float angle)
    {
        IMG_TimeSelectArrow.Transform.LocalEuler = new Vector3(0, 0, angle);
        var (sin, cos) = MathF.SinCos(angle * Space.Degree);
        RTF_Pupils.AnchoredPosition = new Vector2(-sin, cos) * GazeReach;
    }

    private void EnterNextSlot()
    {
        LIST_CLS_Time[_curIndex].IMG_BG.SceneObject.SetActive(false);
        _curIndex += _moveRight ? 1 : -1;
        var slot = LIST_CLS_Time[_curIndex];
        slot.IMG_BG.SceneObject.SetActive(true);
        slot.RTF_Self.SetAsLastSibling();
        StartRoutine(SimpleLerp.Co_BounceScale(slot.TMP_AddTime.Transform, new Vector3(BounceSize), BounceCurve, BounceTime));
        TMP_Chosen.Value = TextOf(_curIndex);
    }
}
