using Engine;

namespace Ostrel.Core;

/// <summary>Asks the store to ask for a review.</summary>
public static class InappReview
{
    public static void Show()
    {
        App.Services.CustomEvents.Send("prompt_ratings", new Dictionary<string, string>());
        Host.Current.Log.Info("Review - Request");
        App.Services.Review.Ask(
            static isAsked => Host.Current.Log.Info(isAsked ? "Review - Complete" : "Review - not available"));
    }
}
