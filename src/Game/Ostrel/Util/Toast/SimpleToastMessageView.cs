/*
 * Plays a notice as one routine: the line slides up while fading in, rests, then slides on while
 * fading out. Show sets order and text at once and swaps the routine kept in _coShow. The callback
 * is that routine's last step, so it comes only after a full play.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.Util.STM;

/// <summary>The one line in which all notices are shown; a new one takes the place of the last.</summary>
public sealed class SimpleToastMessageView : SimpleToastMessageView_Base
{
    private const float MoveTime = 0.25f; // seconds
    private const float HoldTime = 2;

    private static readonly Vector2 Resting = new(0, 50);
    private static readonly Vector2 Gone = new(0, 120);

    private Routine? _coShow;

    public Curve Curve { get; init; } = Curve.From(EEase.OutCubic);

    public void Show(string message, Action? doneCallback, int sortingOrder)
    {
        ((RectTransform)Transform).Order = sortingOrder;
        TMP_Message.Value = message;
        this.SwapCoroutine(ref _coShow, Co_Show(doneCallback));
    }

    private IEnumerator Co_Show(Action? doneCallback)
    {
        yield return Co_Move(Vector2.Zero, Resting, 0, 1);
        yield return CoroutineUtil.WaitForSeconds(HoldTime);
        yield return Co_Move(Resting, Gone, 1, 0);
        doneCallback?.Invoke();
    }

    private IEnumerator Co_Move(Vector2 from, Vector2 to, float fromAlpha, float toAlpha)
    {
        for (float elapsed = 0; elapsed < MoveTime; elapsed += Host.Clock.DeltaTime)
        {
            float share = elapsed / MoveTime;
            RTF_Line.AnchoredPosition = Vector2.Lerp(from, to, Math.Clamp(Curve.Evaluate(share), 0, 1));
            CVG_Line.Alpha = float.Lerp(fromAlpha, toAlpha, share);
            yield return null;
        }

        // The loop ends without drawing a share of 1, so the exact end is set here.
        RTF_Line.AnchoredPosition = to;
        CVG_Line.Alpha = toAlpha;
    }
}
