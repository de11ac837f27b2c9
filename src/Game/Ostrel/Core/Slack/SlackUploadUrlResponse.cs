namespace Ostrel.Core.Slack;

/// <summary>Where a file is to be sent, and what it will be called.</summary>
public sealed record SlackUploadUrlResponse(bool Ok, string? Error, string? UploadUrl, string? FileId);
