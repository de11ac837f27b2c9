/*
 * Counts down from AD_READY_TIME: Init shows the full time, then a routine subtracts each frame's
 * time, redraws number and bar, and at the end calls back before destroying the view.
 */
using System.Collections;
using Engine;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>The seconds before an ad covers the game.</summary>
public sealed class AdBreakCountView : AdBreakCountView_Base
{
    private const float AD_READY_TIME = 5; // seconds

    public void Init(Action? callback)
    {
        Show(AD_READY_TIME);
        StartRoutine(Co_CountDown(callback));
    }

    private IEnumerator Co_CountDown(Action? callback)
    {
        for (float remaining = AD_READY_TIME; remaining > 0;)
        {
            yield return null;
            remaining -= Host.Clock.DeltaTime;
            Show(remaining);
        }

        callback?.Invoke();
        ObjectUtil.SafeDestroy(this);
    }

    private void Show(float remaining)
    {
        // Rounds up, so 4.2 shows 5 and 0 appears only at the end.
        TMP_Second.Value = $"{(int)MathF.Ceiling(MathF.Max(0, remaining))}";
        IMG_Progress.Amount = Math.Clamp(remaining / AD_READY_TIME, 0, 1);
    }
}
