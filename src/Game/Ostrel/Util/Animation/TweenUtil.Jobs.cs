using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util;

/// <summary>What tweens can change.</summary>
public static partial class TweenUtil
{
    /// <summary>A value that a tween takes from its start to its end.</summary>
    public interface ITweenJob
    {
        /// <summary>What it belongs to is gone.</summary>
        bool IsInvalid { get; }

        /// <summary>Shows it at a progress from 0 to 1, and beyond for a tween that swings.</summary>
        void Set(float ratio);

        void SetStart();

        void SetEnd();
    }

    /// <summary>Moves or grows along a straight line.</summary>
    public abstract class LineJob(Component to, Vector3 start, Vector3 end) : ITweenJob
    {
        public bool IsInvalid => to.IsGone();

        protected Transform To => to.Transform;

        public void Set(float ratio) => Write(start + ((end - start) * ratio));

        public void SetStart() => Write(start);

        public void SetEnd() => Write(end);

        protected abstract void Write(Vector3 value);
    }

    public sealed class WorldPositionJob(Component to, Vector3 start, Vector3 end) : LineJob(to, start, end)
    {
        protected override void Write(Vector3 value) => To.Position = value;
    }

    public sealed class LocalPositionJob(Component to, Vector3 start, Vector3 end) : LineJob(to, start, end)
    {
        protected override void Write(Vector3 value) => To.LocalPosition = value;
    }

    public sealed class ScaleJob(Component to, Vector3 start, Vector3 end) : LineJob(to, start, end)
    {
        protected override void Write(Vector3 value) => To.LocalScale = value;
    }

    /// <summary>Turns by angles, in the frame of the start. About several axes they don't add up to the end, which comes exactly.</summary>
    public abstract class TurnJob(Component to, Quaternion start, Quaternion end, Vector3 gap) : ITweenJob
    {
        public bool IsInvalid => to.IsGone();

        protected Transform To => to.Transform;

        public void Set(float ratio) => Write(start * Space.FromEuler(gap * ratio));

        public void SetStart() => Write(start);

        public void SetEnd() => Write(end);

        protected static Vector3 Gap(Quaternion start, Quaternion end) => Space.ToEuler(end) - Space.ToEuler(start);

        protected abstract void Write(Quaternion value);
    }

    public sealed class WorldRotationJob : TurnJob
    {
        public WorldRotationJob(Component to, Quaternion start, Quaternion end)
            : base(to, start, end, Gap(start, end))
        {
        }

        public WorldRotationJob(Component to, Vector3 start, Vector3 end)
            : base(to, Space.FromEuler(start), Space.FromEuler(end), end - start)
        {
        }

        protected override void Write(Quaternion value) => To.Rotation = value;
    }

    public sealed class LocalRotationJob : TurnJob
    {
        public LocalRotationJob(Component to, Quaternion start, Quaternion end)
            : base(to, start, end, Gap(start, end))
        {
        }

        public LocalRotationJob(Component to, Vector3 start, Vector3 end)
            : base(to, Space.FromEuler(start), Space.FromEuler(end), end - start)
        {
        }

        protected override void Write(Quaternion value) => To.LocalRotation = value;
    }

    /// <summary>For models, pictures in the world and everything on the canvas.</summary>
    public sealed class ColorJob<T>(T to, Color start, Color end) : ITweenJob
        where T : Component, IColored
    {
        public bool IsInvalid => to.IsGone();

        public void Set(float ratio) => to.Color = start.LerpUnclamped(end, ratio, isRGBA: true);

        public void SetStart() => to.Color = start;

        public void SetEnd() => to.Color = end;
    }

    /// <summary>Anything else: <paramref name="interpolate"/> gets the progress.</summary>
    public sealed class ManualJob<T>(T to, Action<T, float> interpolate) : ITweenJob
        where T : notnull
    {
        private readonly Action<T, float> _interpolate =
            interpolate ?? throw new ArgumentNullException(nameof(interpolate), "TweenUtil : interpolate is null");

        public bool IsInvalid => to is SceneItem item && item.IsGone();

        public void Set(float ratio) => _interpolate(to, ratio);

        public void SetStart() => _interpolate(to, 0);

        public void SetEnd() => _interpolate(to, 1);
    }
}
