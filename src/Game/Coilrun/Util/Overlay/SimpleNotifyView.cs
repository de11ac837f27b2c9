/*
 * Fills in a notice and plays it once. Show sets the icon and text, then starts a routine that
 * moves the group up while it appears, holds it, and moves it further up while it fades. The
 * routine then calls back and destroys the view, so an instance serves for a single notice.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Engine.Overlay;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>A notice that rises, stays for a moment and leaves upwards.</summary>
public sealed class SimpleNotifyView : SimpleNotifyView_Base
{
    private const float MoveTime = 0.25f; // seconds
    private const float HoldTime = 1;

    private static readonly Vector2 Resting = new(0, 50);
    private static readonly Vector2 Gone = new(0, 120);

    public Curve Curve { get; init; } = AnimationCurveHelper.Preset.EaseOut;

    public void Show(Picture? icon, string message, Action? doneCallback)
    {
        IMG_Icon.Picture = icon;
        // Without a picture the icon's object is switched off, so no empty image is left beside
        // the text.
        IMG_Icon.SceneObject.SetActive(icon is not null);
        TMP_Message.Value = message;
        StartRoutine(Co_Show(doneCallback));
    }

    private IEnumerator Co_Show(Action? doneCallback)
    {
        yield return Co_Move(Vector2.Zero, Resting, 0, 1);
        yield return CoroutineUtil.WaitForSeconds(HoldTime);
        yield return Co_Move(Resting, Gone, 1, 0);
        doneCallback?.Invoke();
        ObjectUtil.SafeDestroy(this);
    }

    private IEnumerator Co_Move(Vector2 from, Vector2 to, float fromAlpha, float toAlpha)
    {
        for (float elapsed = 0; elapsed < MoveTime; elapsed += Host.Clock.DeltaTime)
        {
            float t = elapsed / MoveTime;
            // The position follows the curve, held between the two ends, while the alpha runs
            // evenly: at 0.125 seconds t is 0.5 and the alpha is halfway.
            RTF_Group.AnchoredPosition = Vector2.Lerp(from, to, Math.Clamp(Curve.Evaluate(t), 0, 1));
            CVG_Group.Alpha = float.Lerp(fromAlpha, toAlpha, t);
            yield return null;
        }

        // The loop leaves before t is written as 1, so the end values are set here.
        RTF_Group.AnchoredPosition = to;
        CVG_Group.Alpha = toAlpha;
    }
}
