using Engine;

namespace Ostrel.Core;

/// <summary>Asks the store to ask for a review.</summary>
public static class InappReview
{
    public static void Show()
    {
        App.Services.Analytics.Send("prompt_ratings");
        Host.Current.Log.Info("Review - Request");
        App.Services.Review.Ask(
            static isAsked => Host.Current.Log.Info(isAsked ? "Review - Complete" : "Review - not available"));
    }
}
