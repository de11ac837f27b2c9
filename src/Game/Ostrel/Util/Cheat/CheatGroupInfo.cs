namespace Ostrel.Util.Cheat;

public sealed record CheatGroupInfo(string GroupName, string Description = "");
