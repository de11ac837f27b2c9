/*
 * Hands app-open calls to one adapter on the App.Services.Ads network, and holds back showing, but
 * not loading, while TestLabManager is initialized.
 */
using Ostrel.Core;
using Ostrel.Util;
using Ostrel.Util.TestLab;

namespace Ostrel.Ads;

public sealed class AppOpenAdManager : SingletonBase<AppOpenAdManager>
{
    private readonly IAppOpenAdapter _adapter = new AppOpenAdapter(App.Services.Ads);

    public bool IsAdAvailable => _adapter.IsAdAvailable;

    public bool IsShowingAd => _adapter.IsShowingAd;

    public void LoadAd() => _adapter.LoadAd();

    public void ShowAdIfAvailable()
    {
        if (!TestLabManager.Instance.IsInitialized) _adapter.ShowAdIfAvailable();
    }
}
