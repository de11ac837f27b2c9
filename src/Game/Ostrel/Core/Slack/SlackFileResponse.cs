namespace Ostrel.Core.Slack;

/// <summary>The chat's answer once a file is shown.</summary>
public sealed record SlackFileResponse(bool Ok, string? Error, SlackFile? File);
