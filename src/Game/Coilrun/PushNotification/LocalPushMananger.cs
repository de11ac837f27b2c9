using System.Runtime.CompilerServices;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Util;
using Services.Notifications;

namespace Coilrun.PushNotification;

/// <summary>Reminds players who stay away, and those whose event is about to end.</summary>
public sealed class LocalPushMananger : SingletonBase<LocalPushMananger>
{
    private const string KEY_TEST = "TEST_RETENTION_PUSH";

    private static readonly NotificationChannel Channel = new("game_channel0", "Default Channel", 3, "Generic notifications");

    /// <summary>The reminders of events. Their numbers are their ids; those for players who stay away count from 0.</summary>
    public enum EEventPushType
    {
        StartId = 100,
        RestaurantEnd10Min = 101,
        RestaurantEnd01Min = 102,
    }

    private static INotifications Notifications => App.Services.Notifications;

    public void CancelAll()
    {
        if (IsReady()) Notifications.CancelAll();
    }

    public void CancelEventMessage(EEventPushType pushType)
    {
        if (IsReady()) Notifications.Cancel((int)pushType);
    }

    /// <summary>From now on, for the two weeks to come. Each time another message comes first.</summary>
    public void SendRetentionMessages()
    {
        if (!IsReady()) return;
        var messages = PushMessageTable.GetRetentionMessages();
        messages.Shuffle();
        int id = 0;
        foreach (var (time, message) in PushMessageTable.GetRetentionTimes(Host.Current.Clock.LocalNow).Zip(messages)) Send(id++, message, time);
        if (BuildSetting.IS_DEV) Host.Current.Preferences.Set(KEY_TEST, 1);
    }

    /// <summary>Reminds of an event, in place of an earlier reminder of the same type.</summary>
    /// <param name="pushType">What it says.</param>
    /// <param name="time">By the device's clock.</param>
    public void SendEventMessage(EEventPushType pushType, DateTime time)
    {
        CancelEventMessage(pushType);
        if (IsReady() && PushMessageTable.GetEventMessage(pushType) is { } message) Send((int)pushType, message, time);
    }

    private static void Send(int id, LocalPushMessage message, DateTime time)
    {
        // Developers needn't wait for days to see the first ones.
        if (BuildSetting.IS_DEV && Host.Current.Preferences.GetInt(KEY_TEST) == 0) time = Host.Current.Clock.LocalNow.AddMinutes(1);
        Notifications.Schedule(new Notification(id, time, message.DrawTitle(), message.DrawMessage()), Channel);
    }

    private static bool IsReady([CallerMemberName] string function = "")
    {
        if (MobileNotificationRegister.IsInitialized) return true;
        Host.Current.Log.Info($"[LocalPushManager.{function}] Stop. isInitialized is false");
        return false;
    }
}
