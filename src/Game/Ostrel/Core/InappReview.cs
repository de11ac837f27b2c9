/*
 * Records the request in analytics and the log before the review service is asked; its answer is
 * only logged, so callers learn nothing.
 */
using Engine;
using Ostrel.Core.AnalyticsV3;

namespace Ostrel.Core;

/// <summary>Asks the store to ask for a review.</summary>
public static class InappReview
{
    public static void Show()
    {
        AnalyticsManager.Instance.VerboseEvent?.Send("prompt_ratings", null, null, null);
        Host.Current.Log.Info("Review - Request");
        App.Services.Review.Ask(
            static isAsked => Host.Current.Log.Info(isAsked ? "Review - Complete" : "Review - not available"));
    }
}
