namespace Ostrel.Ads;

/// <summary>The full screen that greets whoever comes back to the app.</summary>
public interface IAppOpenAdapter
{
    bool IsAdAvailable { get; }

    bool IsShowingAd { get; }

    void LoadAd();

    void ShowAdIfAvailable();
}
