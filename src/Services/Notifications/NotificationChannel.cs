namespace Services.Notifications;

/// <summary>Messages of one kind, which players can silence together.</summary>
/// <param name="Id">Never shown.</param>
/// <param name="Name">Shown in the device's settings, like the description.</param>
/// <param name="Importance">From 0, which is never seen, to 5; 3 makes a sound.</param>
/// <param name="Description">What comes through it.</param>
public sealed record NotificationChannel(string Id, string Name, int Importance, string Description);
