namespace Ostrel.Ads.Intervals;

/// <summary>Comes before an interstitial, and may offer something for watching it.</summary>
public interface IPopupView
{
    void Init();

    /// <param name="rewardAmount">0 offers nothing.</param>
    /// <param name="onHideCallback">Called once, when it has gone.</param>
    void Show(int rewardAmount, Action onHideCallback);
}
