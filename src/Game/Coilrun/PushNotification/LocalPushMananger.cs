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

    /// <summary>All reminders, those for players who stay away by their time. The numbers are their ids.</summary>
    public enum ENotificationType
    {
        Initial_3Hours = 0,
        Initial_12Hours = 1,
        Day1_Noon = 2,
        Day2_Noon = 3,
        Day3_Noon = 4,
        Day4_Noon = 5,
        Day5_Noon = 6,
        Day6_Noon = 7,
        Day7_Noon = 8,
        Day2_Night = 9,
        Day4_Night = 10,
        Day6_Night = 11,
        Day8_Night = 12,
        Day10_Night = 13,
        Day12_Night = 14,
        Day14_Night = 15,
        Day8_Noon = 16,
        Day9_Noon = 17,
        Day10_Noon = 18,
        Day11_Noon = 19,

        EventPushStart = 100,
        EventPushEnd_10Min = 101,
        EventPushEnd_01Min = 102,
    }

    /// <summary>What reminders of events are about.</summary>
    public enum EEventPushType
    {
        StartId = ENotificationType.EventPushStart,
        RestaurantEnd10Min = ENotificationType.EventPushEnd_10Min,
        RestaurantEnd01Min = ENotificationType.EventPushEnd_01Min,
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
        var messages = PushMessageTable.Retension.GetMessages();
        messages.Shuffle();
        foreach (var ((type, time), message) in PushMessageTable.Retension.GetTimes(Host.Current.Clock.LocalNow).Zip(messages))
            Send((int)type, message, time);
        if (BuildSetting.IS_DEV) Host.Current.Preferences.Set(KEY_TEST, 1);
    }

    /// <summary>Reminds of an event, in place of an earlier reminder of the same type.</summary>
    /// <param name="pushType">What it says.</param>
    /// <param name="time">By the device's clock.</param>
    public void SendEventMessage(EEventPushType pushType, DateTime time)
    {
        CancelEventMessage(pushType);
        if (!IsReady()) return;
        if (PushMessageTable.Event.GetMessage(pushType) is { } message) Send((int)pushType, message, time);
        else Log("Stop. message is null");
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
        Log("Stop. isInitialized is false", function);
        return false;
    }

    private static void Log(string text, [CallerMemberName] string function = "") =>
        Host.Current.Log.Info($"[LocalPushManager.{function}] {text}");
}
