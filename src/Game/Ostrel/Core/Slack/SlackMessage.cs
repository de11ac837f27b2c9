namespace Ostrel.Core.Slack;

/// <summary>What is posted into a channel. Whatever isn't set is left out, here and in all that the chat is sent.</summary>
public sealed record SlackMessage(
    string Channel,
    string Text,
    string Username,
    string IconEmoji,
    string? ThreadTs = null,
    IReadOnlyList<SlackAttachment>? Attachments = null);
