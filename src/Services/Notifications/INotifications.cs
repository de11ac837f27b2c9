namespace Services.Notifications;

/// <summary>Messages that the device shows while the game is closed.</summary>
public interface INotifications
{
    bool IsAllowed { get; }

    void RequestPermission();

    /// <summary>Takes back those that show and those still to come.</summary>
    void CancelAll();

    /// <inheritdoc cref="CancelAll"/>
    void Cancel(int id);

    /// <summary>Makes the channel if there is none yet.</summary>
    void Schedule(Notification notification, NotificationChannel channel);
}
