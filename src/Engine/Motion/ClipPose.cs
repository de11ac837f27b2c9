/*
 * Binds the tracks of a clip to the objects below one root and moves them. Tracks, targets and
 * rest values share one index. Begin has to come before Show and Undo, since Show places each
 * value on the rest that Begin read, and Undo writes that rest back.
 */
using System.Numerics;

namespace Engine.Motion;

/// <summary>A clip on the objects of one animator, with how they stood before it moved them.</summary>
internal sealed class ClipPose
{
    private readonly ClipTrack[] _tracks;
    private readonly object?[] _targets;
    private readonly Vector4[] _rest;

    public ClipPose(Clip clip, Transform root)
    {
        _tracks = clip.Tracks;
        _targets = new object?[_tracks.Length];
        _rest = new Vector4[_tracks.Length];
        for (int i = 0; i < _tracks.Length; i++)
        {
            var found = _tracks[i].Path == "" ? root : root.Find(_tracks[i].Path);
            _targets[i] = found is null ? null : _tracks[i].Property.Find(found);
            // A missing target stays null and is passed over later, so the other tracks still
            // play.
            if (_targets[i] is null) root.Host.Log.Warning($"{root.Name} has no '{_tracks[i].Name}' for the clip '{clip.Name}'");
        }
    }

    public void Begin()
    {
        for (int i = 0; i < _tracks.Length; i++)
            if (Target(i) is { } target) _rest[i] = _tracks[i].Property.Motion.Read(target);
    }

    public void Show(float time)
    {
        for (int i = 0; i < _tracks.Length; i++)
            if (Target(i) is { } target)
                Write(_tracks[i], target, _tracks[i].Property.Place(_rest[i], _tracks[i].Evaluate(time)));
    }

    /// <summary>Puts everything back as it stood.</summary>
    public void Undo()
    {
        for (int i = _tracks.Length - 1; i >= 0; i--)
            if (Target(i) is { } target) Write(_tracks[i], target, _rest[i]);
    }

    private static void Write(ClipTrack track, object target, Vector4 value)
    {
        var motion = track.Property.Motion;
        // Reads the present value again, so that tracks for "position.x" and "position.y" on one
        // object don't overwrite each other.
        if (track.Axis >= 0) value = motion.Read(target).WithElement(track.Axis, value[track.Axis]);
        motion.Write(target, value);
    }

    /// <summary>
    /// Asked at each use, because an object can be destroyed while the clip runs.
    /// </summary>
    private object? Target(int i) => _targets[i] is SceneItem { IsDestroyed: true } ? null : _targets[i];
}
