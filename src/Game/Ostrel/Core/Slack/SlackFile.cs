namespace Ostrel.Core.Slack;

/// <summary>A file as the chat keeps it.</summary>
public sealed record SlackFile(string Id, string Name, string Title, string Mimetype, int Size);
