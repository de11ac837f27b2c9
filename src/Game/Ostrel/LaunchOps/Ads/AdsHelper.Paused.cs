/*
 * Greets a returning player with an app-open ad and tells listeners when such an ad appears and
 * goes. Init reads the remote switch and, if it is on, creates a component kept across scenes,
 * which hears pause events and polls the ad manager in Update. Settings, locks and handlers sit in
 * one State of the current host, shared by the static methods and the component. Register handlers
 * after Init, since an enabled Init empties both lists.
 */
using Engine;
using Ostrel.Ads;
using Ostrel.Core;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Ads;

public static partial class AdsHelper
{
    /// <summary>The full screen that greets a player who comes back to the app.</summary>
    public static class Paused
    {
        /// <summary>
        /// Separate bits, so locks combine: 1 | 2 = 3 holds both, and releasing one leaves the
        /// other. A bit is no counter: one release undoes repeated locks of the same placement.
        /// </summary>
        [Flags]
        public enum ELockPlacement
        {
            None = 0,
            AdsInterstitial = 1,
            AdsRewardedVideo = 2,
        }

        public static bool IsEnabled => Current.IsEnabled;

        public static DateTime LastTimePaused => Current.LastTimePaused;

        /// <summary>Seconds away that count as leaving.</summary>
        public static float Interval => Current.Interval;

        private static State Current => Host.Current.Get<State>();

        public static void Init()
        {
            var state = Current;
            state.IsEnabled = RemoteConfig.PD_ON.RemoteConfigAsInt() == 1 && !User.NoAds;
            if (!state.IsEnabled)
            {
                Host.Current.Log.Info(User.NoAds
                    ? "[AdsHelper.Paused] Paused ads disabled due to NoAds."
                    : "[AdsHelper.Paused] Paused ads are disabled.");
                return;
            }

            // Without a configured interval the value already in the state stays, which is 5 at
            // first.
            if (DataBase.Get<RemoteConfig>(RemoteConfig.PD_INTERVAL) is not null) state.Interval = RemoteConfig.PD_INTERVAL.RemoteConfigAsFloat();
            (state.OnShow, state.OnHide) = (null, null);
            var holder = new SceneObject("PausedAd");
            holder.KeepAcrossScenes();
            holder.Add<PausedAdController>();
        }

        public static void RegisterOnShowAd(Action handler) => Current.OnShow += handler;

        public static void UnregisterOnShowAd(Action handler) => Current.OnShow -= handler;

        public static void RegisterOnHideAd(Action handler) => Current.OnHide += handler;

        public static void UnregisterOnHideAd(Action handler) => Current.OnHide -= handler;

        /// <summary>While another full screen is on its way, nobody has come back from anywhere.</summary>
        public static void SetLock(ELockPlacement placement, bool lockStatus) =>
            Current.Locks = lockStatus ? Current.Locks | placement : Current.Locks & ~placement;

        private sealed class State
        {
            public bool IsEnabled { get; set; }

            public DateTime LastTimePaused { get; set; } = Host.Current.Clock.LocalNow;

            public float Interval { get; set; } = 5;

            public ELockPlacement Locks { get; set; }

            public Action? OnShow { get; set; }

            public Action? OnHide { get; set; }
        }

        /// <summary>Watches the app go and come back.</summary>
        private sealed class PausedAdController : Component
        {
            private bool _isShowing;

            protected override void OnEnabled() => Host.PauseChanged += OnPauseChanged;

            protected override void OnDisabled() => Host.PauseChanged -= OnPauseChanged;

            protected override void Update()
            {
                bool isShowing = AppOpenAdManager.Instance.IsShowingAd;
                if (isShowing == _isShowing) return;
                // Stored before the handlers run, so one that throws is not called again for the
                // same change on the next frame.
                _isShowing = isShowing;
                (isShowing ? Current.OnShow : Current.OnHide)?.Invoke();
            }

            private void OnPauseChanged(bool isPaused)
            {
                // Asked again here because the player may have gained NoAds after Init. The return
                // comes before the time is stored, so LastTimePaused stands still from then on.
                if (User.NoAds)
                {
                    Host.Log.Info("[AdsHelper.Paused] Paused ads cancelled due to NoAds.");
                    return;
                }

                var state = Current;
                var now = Host.Clock.LocalNow;
                // With an interval of 5, a return after 4.9 seconds stops at the next check, and
                // one after 5.0 goes on to the locks. If the local clock went back meanwhile, the
                // span is negative and counts as too short.
                if (isPaused) state.LastTimePaused = now;
                else if ((now - state.LastTimePaused).TotalSeconds < state.Interval) return;
                else if (state.Locks == ELockPlacement.None) AppOpenAdManager.Instance.ShowAdIfAvailable();
                else Host.Log.Info($"[AdsHelper.Paused] Paused ad viewing is blocked by lock: {state.Locks}.");
            }
        }
    }
}
