namespace Ostrel.Util.Cheat;

/// <param name="GroupName">As it is listed.</param>
/// <param name="Description">Seen on request, if there is one.</param>
public sealed record CheatGroupInfo(string GroupName, string Description = "");
