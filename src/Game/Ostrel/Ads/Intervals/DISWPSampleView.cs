/*
 * Fits its buttons and caption to the reward, shows itself and hooks the caller's callback to the
 * frame's closing, which a press brings about whichever button it hits.
 */
using System.Globalization;
using Engine.UI;
using Ostrel.UI;

namespace Ostrel.Ads.Intervals;

/// <summary>The plainest popup that can come before an interstitial.</summary>
public sealed class DISWPSampleView : DISWPSampleView_Base, IPopupView
{
    public ScreenFrame Frame { get; init; } = null!;

    public void Init() => SceneObject.SetActive(false);

    public void Show(int rewardAmount, Action onHideCallback)
    {
        // One of the two buttons is on: an amount of 5 turns on BTN_GetReward, 0 turns on BTN_OK.
        BTN_GetReward.SceneObject.SetActive(rewardAmount > 0);
        BTN_OK.SceneObject.SetActive(rewardAmount <= 0);
        TMP_GetRewardCaption.Value = string.Create(CultureInfo.InvariantCulture, $"GET {rewardAmount}");
        SceneObject.SetActive(true);
        Frame.Closed += onHideCallback;
    }

    public override void OnButtonEvent(Button button) => Frame.Close();
}
