using System.Numerics;

namespace Engine.Motion;

/// <summary>What a clip does with one property of one object.</summary>
/// <param name="Name">As it stands in the file: "Body/Jaw rotation".</param>
/// <param name="Path">The child below the animator, empty for the animator's own object.</param>
/// <param name="Axis">The only number of the property that it touches, or -1 for all.</param>
internal sealed record ClipTrack(string Name, string Path, ClipProperty Property, int Axis, ClipKey[] Keys)
{
    public Vector4 Evaluate(float time)
    {
        if (time <= Keys[0].Time) return Keys[0].Value;
        for (int i = 1; i < Keys.Length; i++)
            if (time < Keys[i].Time) return Keys[i].Between(Keys[i - 1], time);
        return Keys[^1].Value;
    }
}
