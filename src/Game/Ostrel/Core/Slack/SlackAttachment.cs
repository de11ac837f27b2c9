namespace Ostrel.Core.Slack;

/// <summary>A coloured block below a message.</summary>
public sealed record SlackAttachment(
    string? Fallback = null,
    string? Color = null,
    string? Pretext = null,
    string? AuthorName = null,
    string? AuthorLink = null,
    string? AuthorIcon = null,
    string? Title = null,
    string? TitleLink = null,
    string? Text = null,
    IReadOnlyList<SlackField>? Fields = null,
    string? ImageUrl = null,
    string? ThumbUrl = null,
    string? Footer = null,
    string? FooterIcon = null,
    long? Ts = null);
