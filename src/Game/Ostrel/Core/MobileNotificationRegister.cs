using Engine;

namespace Ostrel.Core;

/// <summary>Clears what earlier runs left to be shown, and asks once in a lifetime whether the game may show anything.</summary>
public static class MobileNotificationRegister
{
    private const string KEY_REQUESTED = "request_noti";

    /// <summary>Whether that is done, so that new ones can be scheduled.</summary>
    public static bool IsInitialized => Host.Current.Get<State>().IsInitialized;

    public static void Initilize()
    {
        var notifications = App.Services.Notifications;
        bool wasAsked = Host.Current.Preferences.GetInt(KEY_REQUESTED) != 0;
        string step = notifications.IsAllowed ? "Has Permission True" : wasAsked ? "Already Requested" : "Request";
        Host.Current.Log.Info($"[Ostrel.MobileNotiRegister.Initilize] {step}");
        if (notifications.IsAllowed || wasAsked) return;
        Host.Current.Preferences.Set(KEY_REQUESTED, 1);
        notifications.RequestPermission();
    }

    public static void RegistMobileNotification()
    {
        App.Services.Notifications.CancelAll();
        Host.Current.Get<State>().IsInitialized = true;
    }

    private sealed class State
    {
        public bool IsInitialized { get; set; }
    }
}
