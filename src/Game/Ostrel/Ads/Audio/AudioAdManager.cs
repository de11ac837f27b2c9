using Ostrel.Util;

namespace Ostrel.Ads;

/// <summary>Ads that are only heard. There is no network for them, so whoever asks is told no at once.</summary>
public sealed class AudioAdManager : SingletonBase<AudioAdManager>
{
    private IAudioAdapter? _adapter;

    public bool IsAdAvailable => _adapter?.IsAdAvailable ?? false;

    public bool IsShowingAd => _adapter?.IsShowingAd ?? false;

    public void InitAdapter(IAudioAdapter? adapter = null) => _adapter = adapter;

    public void LoadAd() => _adapter?.LoadAd();

    public void ShowAdIfAvailable(Action<bool> callback)
    {
        if (_adapter is null) callback(false);
        else _adapter.ShowAdIfAvailable(callback);
    }
}
