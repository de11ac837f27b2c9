namespace Services.Notifications;

/// <summary>Messages that the device shows while the game is closed.</summary>
public interface INotifications
{
    bool IsAllowed { get; }

    void RequestPermission();

    void CancelAll();

    void Schedule(DateTime time, string title, string text);
}
