using Ostrel.Statics;

namespace Coilrun.Frame;

/// <summary>A frame around the profile picture.</summary>
public sealed class FrameItem(FrameData data)
{
    public int ID { get; } = data.id;

    public bool IsHidden { get; } = data.IsHidden;

    public EFrameGrade Grade { get; } = data.Grade;

    public EFrameType Type { get; } = data.Type;

    /// <summary>The name of its picture.</summary>
    public string FramePath { get; } = data.FramePath;
}
