namespace Ostrel.Core.Slack;

/// <summary>The chat's answer to a message. Its time is also the name of its thread.</summary>
public sealed record SlackResponse(bool Ok, string? Error, string? Warning, string? Ts);
