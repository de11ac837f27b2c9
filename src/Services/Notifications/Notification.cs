namespace Services.Notifications;

/// <summary>A message that the device shows at a time, whether the game is open or not.</summary>
/// <param name="Id">Of several with the same id only the last one counts.</param>
/// <param name="Time">By the device's own clock.</param>
/// <param name="Title">Stands above the text.</param>
/// <param name="Text">What it says.</param>
public sealed record Notification(int Id, DateTime Time, string Title, string Text);
