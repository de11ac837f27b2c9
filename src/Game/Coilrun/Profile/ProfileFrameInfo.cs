using System.Text.Json.Serialization;

namespace Coilrun.Profile;

/// <summary>A frame that the player owns. Two entries for the same frame count as one.</summary>
public sealed class ProfileFrameInfo(int frameId, bool isNew) : IEquatable<ProfileFrameInfo>
{
    [JsonPropertyName("frameId")]
    public int FrameId { get; } = frameId;

    [JsonPropertyName("isNew")]
    public bool IsNew { get; set; } = isNew;

    public bool Equals(ProfileFrameInfo? other) => other?.FrameId == FrameId;

    public override bool Equals(object? obj) => Equals(obj as ProfileFrameInfo);

    public override int GetHashCode() => FrameId;
}
