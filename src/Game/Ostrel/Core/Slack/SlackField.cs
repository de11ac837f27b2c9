namespace Ostrel.Core.Slack;

/// <summary>A value in a table below an attachment; two short ones share a line.</summary>
public sealed record SlackField(string Title, string Value, bool Short);
