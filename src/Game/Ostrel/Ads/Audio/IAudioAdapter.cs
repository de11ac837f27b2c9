namespace Ostrel.Ads;

/// <summary>An ad that is only heard.</summary>
public interface IAudioAdapter
{
    bool IsAdAvailable { get; }

    bool IsShowingAd { get; }

    void LoadAd();

    void ShowAdIfAvailable(Action<bool> callback);
}
