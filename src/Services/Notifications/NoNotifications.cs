namespace Services.Notifications;

/// <summary>A closed game on this computer keeps quiet.</summary>
public sealed class NoNotifications : INotifications
{
    public bool IsAllowed => false;

    public void RequestPermission()
    {
    }

    public void CancelAll()
    {
    }

    public void Schedule(DateTime time, string title, string text)
    {
    }
}
