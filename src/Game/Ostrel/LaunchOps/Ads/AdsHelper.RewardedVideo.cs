using Engine;
using Ostrel.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Util;

namespace Ostrel.LaunchOps.Ads;

public static partial class AdsHelper
{
    /// <summary>Full screens that bring something. A player without ads watches them too, if he likes.</summary>
    public static class RewardedVideo
    {
        private const string KEY_SKIP = "ah_rv_sk";
        private const float LoadBudget = 5; // seconds

        private static readonly LogClassPrinter Printer = new("AdsHelper.RewardedVideo", "#ffcc00");

        public static bool IsShowing => Current.IsShowing;

        /// <summary>Another full screen is on its way or on the screen: a request would be refused.</summary>
        public static bool IsBusy => IsShowing || AdManager.IsBusy;

        public static bool IsOnSkippedCheat { get => IsSkipped(KEY_SKIP); set => SetSkipped(KEY_SKIP, value); }

        private static State Current => Host.Current.Get<State>();

        /// <summary>The callback comes after each one that paid its reward.</summary>
        public static void AddListner(Action listener) => Current.Watched += listener;

        public static void RemoveListner(Action listener) => Current.Watched -= listener;

        /// <param name="placement">What it is watched for.</param>
        /// <param name="done">Told whether to pay for it.</param>
        public static void Show(ERewardedPlacement placement, Action<bool> done)
        {
            if (placement == ERewardedPlacement.Unknown) Printer.Error("Show", "placement is unknown.");
            Request(placement.ToString(), done);
        }

        /// <param name="extInfo">Told to the reports behind the placement.</param>
        public static void ShowWithExt(ERewardedPlacement placement, string extInfo, Action<bool> done) =>
            Request(placement + extInfo, done);

        private static void Request(string placement, Action<bool> done)
        {
            if (IsBusy)
            {
                Printer.Log("Show", $"Another one is on its way. placement: {placement}");
                done(false);
                return;
            }

            if (IsOnSkippedCheat)
            {
                Printer.Log("Show", $"Is on skipped cheat. placement: {placement}");
                Current.TellWatched();
                done(true);
                return;
            }

            Current.IsShowing = true;
            Paused.SetLock(Paused.ELockPlacement.AdsRewardedVideo, true);
            AdManager.ShowRewardedVideo(code =>
            {
                // Free before the answer, which may ask for the next one.
                Current.IsShowing = false;
                Paused.SetLock(Paused.ELockPlacement.AdsRewardedVideo, false);
                bool isEarned = code == AdManager.Code.REWARED;
                if (isEarned)
                {
                    Current.TellWatched();
                    AnalyticsHelper.RV.SendEvent_Watched(placement);
                }

                done(isEarned);
            }, placement, waitUntilLoaded: true, LoadBudget);
        }

        private sealed class State
        {
            public event Action? Watched;

            public bool IsShowing { get; set; }

            public void TellWatched() => Watched?.Invoke();
        }
    }
}
