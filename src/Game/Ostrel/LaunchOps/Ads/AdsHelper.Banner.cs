using Engine;
using Ostrel.Ads;

namespace Ostrel.LaunchOps.Ads;

public static partial class AdsHelper
{
    /// <summary>The strip at the edge of the screen.</summary>
    public static class Banner
    {
        public static bool IsVisibled => AdManager.IsVisibleBanner;

        public static bool IsLoaded => Current.IsLoaded;

        public static EBannerPosition BannerPositionEnum => Current.Position;

        private static State Current => Host.Current.Get<State>();

        /// <summary>Only the first call decides on the edge.</summary>
        public static void Load(EBannerPosition position)
        {
            if (IsLoaded) return;
            (Current.IsLoaded, Current.Position) = (true, position);
            AdManager.LoadBanner(
                position == EBannerPosition.Top ? AdManager.BannerPosiiton.TOP : AdManager.BannerPosiiton.BOTTOM, null);
        }

        public static void Show()
        {
            if (IsLoaded) AdManager.ShowBanner();
            else Host.Current.Log.Error("[AdsHelper_Banner.Show] 초기화 되지 않았습니다. 초기화를 먼저 진행하세요.");
        }

        public static void Hide() => AdManager.HideBanner();

        private sealed class State
        {
            public bool IsLoaded { get; set; }

            public EBannerPosition Position { get; set; } = EBannerPosition.Bottom;
        }
    }
}
