namespace Ostrel.Core.Slack;

/// <summary>Shows files that were sent.</summary>
public sealed record CompleteUploadRequest(
    IReadOnlyList<CompleteUploadRequest.FileInfo> Files, string InitialComment, string ThreadTs, string Channels, string ChannelId)
{
    public sealed record FileInfo(string Id, string Title);
}
