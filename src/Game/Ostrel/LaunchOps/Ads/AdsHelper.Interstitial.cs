using System.Collections;
using Engine;
using Ostrel.Ads;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.LaunchOps.Ads;

public static partial class AdsHelper
{
    /// <summary>Full screens that nobody asked for.</summary>
    public static class Interstitial
    {
        private const string KEY_SKIP = "ah_is_sk";
        private const float TimeOut = 30; // seconds
        private const int MostProbable = 100;

        private static readonly LogClassPrinter Printer = new("AdsHelper.Interstitial", "#ffcc00");

        /// <summary>One is loaded, and the last full screen is long enough ago.</summary>
        public static bool IsAdReady
        {
            get
            {
                bool isReady = AdManager.IsInterstitialReady(), isIntervalOver = AdManager.IsIntervalOver;
                bool isFirst = AdManager.IsFirstInterstitial;
                Printer.Log("IsAdReady", $"isReady: {isReady},  isIntervalOver: {isIntervalOver},  isFirstIS: {isFirst}");
                return isReady && (isIntervalOver || isFirst);
            }
        }

        /// <summary>One that is asked for now would come. Looking uses nothing up.</summary>
        public static bool WouldShow => !HasNoAds && !IsOnSkippedCheat && AdManager.WouldShowInterstitial;

        /// <summary>Seconds between two of them.</summary>
        public static float Interval
        {
            get
            {
                if (Current.Interval <= 0) Current.Interval = RemoteConfig.IS_INTERVAL.RemoteConfigAsFloat();
                return Current.Interval;
            }
        }

        public static bool HasNoAds { get => User.NoAds; set => User.NoAds = value; }

        public static bool IsOnSkippedCheat { get => IsSkipped(KEY_SKIP); set => SetSkipped(KEY_SKIP, value); }

        private static State Current => Host.Current.Get<State>();

        /// <summary>The callback comes each time one was on the screen.</summary>
        public static void AddListner(Action listener) => Current.Watched += listener;

        public static void RemoveListner(Action listener) => Current.Watched -= listener;

        public static void Show(EInterstitialPlacement placement, Action? done) => ShowInterstitial(placement.ToString(), done);

        /// <param name="placement">Who asks.</param>
        /// <param name="probKey">The remote value that says in how many of a hundred cases one comes.</param>
        public static void ShowWithProb(EInterstitialPlacement placement, string probKey, Action? done)
        {
            if (probKey.RemoteConfigAsInt() >= Host.Current.Chance.Range(1, MostProbable)) Show(placement, done);
            else Skip("prob < rand", done);
        }

        public static void ShowInterstitial(string placement, Action? done)
        {
            if (HasNoAds) Skip($"Has No ads. placement: {placement}", done);
            else if (IsOnSkippedCheat) Skip($"Is on skipped cheat. placement: {placement}", done);
            else if (AdManager.IsBusy) Skip($"Another one is on its way. placement: {placement}", done);
            else Request(placement, done);
        }

        private static void Skip(string reason, Action? done)
        {
            Printer.Log("ShowInterstitial", reason);
            done?.Invoke();
        }

        private static void Request(string placement, Action? done)
        {
            bool isOver = false;
            Paused.SetLock(Paused.ELockPlacement.AdsInterstitial, true);
            Routine? timeOut = null;
            timeOut = App.Coroutine(Co_TimeOut(() => End(false)));
            AdManager.ShowInterstitialByCondition(End, placement);

            void End(bool isShown)
            {
                if (isOver) return;
                isOver = true;
                timeOut?.Stop();
                Paused.SetLock(Paused.ELockPlacement.AdsInterstitial, false);
                if (isShown) Current.TellWatched();
                done?.Invoke();
            }
        }

        // The last net under whoever waits.
        private static IEnumerator Co_TimeOut(Action end)
        {
            yield return Wait.Seconds(TimeOut);
            end();
        }

        private sealed class State
        {
            public event Action? Watched;

            public float Interval { get; set; }

            public void TellWatched() => Watched?.Invoke();
        }
    }
}
