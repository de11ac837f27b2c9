using System.Globalization;
using Engine;
using Engine.Storage;

namespace Services.Notifications;

/// <summary>
/// Nothing pops up on this computer. What would stands in a file, a line each in the order in which it would come: time, id, title
/// and text.
/// </summary>
/// <param name="folder">Where the file lies. None forgets everything. A game begins by taking back what was scheduled before, so nobody reads the file.</param>
/// <param name="slowWork">Does the writing.</param>
public sealed class ReminderList(DataFolder? folder = null, SlowWork? slowWork = null) : INotifications
{
    public const string FileName = "reminders.txt";

    private readonly Dictionary<int, Notification> _scheduled = [];
    private string[]? _unwritten;

    public bool IsAllowed => true;

    /// <summary>In the order in which they would come.</summary>
    public IEnumerable<Notification> Scheduled => _scheduled.Values.OrderBy(static one => one.Time).ThenBy(static one => one.Id);

    public void RequestPermission()
    {
    }

    public void CancelAll()
    {
        _scheduled.Clear();
        Write();
    }

    public void Cancel(int id)
    {
        if (_scheduled.Remove(id)) Write();
    }

    public void Schedule(Notification notification, NotificationChannel channel)
    {
        _scheduled[notification.Id] = notification;
        Write();
    }

    private static string LineOf(Notification one) =>
        string.Create(CultureInfo.InvariantCulture, $"{one.Time:yyyy-MM-dd HH:mm}  {one.Id,3}  {one.Title}  {one.Text}");

    private void Write()
    {
        if (folder is null || slowWork is null) return;
        // A start schedules dozens one after another: what still waits to be written gives way to the newer list.
        if (Interlocked.Exchange(ref _unwritten, [.. Scheduled.Select(LineOf)]) is null)
            slowWork.Do(() => Write(folder, Interlocked.Exchange(ref _unwritten, null)!));
    }

    private static void Write(DataFolder folder, string[] lines)
    {
        if (folder.IsClosed) return;
        try
        {
            Directory.CreateDirectory(folder.Path);
#pragma warning disable RS0030 // Made anew at every start: a torn one harms nobody.
            File.WriteAllLines(folder.PathOf(FileName), lines);
#pragma warning restore RS0030
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Nobody plays worse without the list.
        }
    }
}
