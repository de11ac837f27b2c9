/*
 * Moves Target to the values of a keyed pose, at once or along a curve. The public methods pick a
 * TransformPart and one of three routine handles and go through one of two private Change methods,
 * which look up the pose, replace what ran on that handle and write the value or start Co_Change.
 * World and local variants share a handle, so a local move also ends a world move of the same
 * kind, while place, turn and scale run side by side.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Motion;

namespace Ostrel.Util.SimpleTF;

/// <summary>
/// Moves one target to named poses. Its place, turn and scale follow one change each; a new one takes the old one's place.
/// </summary>
public sealed class SimpleTransformer : Component
{
    private Routine? _coChangePosition;
    private Routine? _coChangeRotation;
    private Routine? _coChangeScale;

    public Transform? Target { get; set; }

    public IReadOnlyList<SimpleTransformInfo> Infos { get; set; } = [];

    public IReadOnlyList<CurveInfo> Curves { get; set; } = [];

    /// <summary>
    /// The first info with the key wins, whereas SimpleTransformer2 takes the last.
    /// </summary>
    public SimpleTransformInfo? GetInfo(string key) => Infos.FirstOrDefault(info => info.Key == key);

    public CurveInfo? GetCurve(string key) => Curves.FirstOrDefault(curve => curve.Key == key);

    public void ChangePositionImmediate(string key) => Change(ref _coChangePosition, TransformPart.Position, key);

    public void ChangeLocalPositionImmediate(string key) => Change(ref _coChangePosition, TransformPart.LocalPosition, key);

    public void ChangeRotationImmediate(string key) => Change(ref _coChangeRotation, TransformPart.Rotation, key);

    public void ChangeLocalRotationImmediate(string key) => Change(ref _coChangeRotation, TransformPart.LocalRotation, key);

    public void ChangeLocalScaleImmediate(string key) => Change(ref _coChangeScale, TransformPart.LocalScale, key);

    public void ChangePosition(string infoKey, string curveKey, float delay, float duration) =>
        Change(ref _coChangePosition, TransformPart.Position, infoKey, curveKey, delay, duration);

    public void ChangeLocalPosition(string infoKey, string curveKey, float delay, float duration) =>
        Change(ref _coChangePosition, TransformPart.LocalPosition, infoKey, curveKey, delay, duration);

    public void ChangeRotation(string infoKey, string curveKey, float delay, float duration) =>
        Change(ref _coChangeRotation, TransformPart.Rotation, infoKey, curveKey, delay, duration);

    public void ChangeLocalRotation(string infoKey, string curveKey, float delay, float duration) =>
        Change(ref _coChangeRotation, TransformPart.LocalRotation, infoKey, curveKey, delay, duration);

    public void ChangeLocalScale(string infoKey, string curveKey, float delay, float duration) =>
        Change(ref _coChangeScale, TransformPart.LocalScale, infoKey, curveKey, delay, duration);

    /// <summary>
    /// CallerMemberName puts the public method's name into the log, so that method must call this
    /// one directly. An unknown pose leaves a running change alone.
    /// </summary>
    private void Change<T>(ref Routine? running, TransformPart<T> part, string key, [CallerMemberName] string operation = "")
    {
        if (FindPose(key, operation) is not { } pose) return;
        running?.Stop();
        part.Write(Target!, part.Read(pose));
    }

    private void Change<T>(
        ref Routine? running, TransformPart<T> part, string infoKey, string curveKey, float delay, float duration,
        [CallerMemberName] string operation = "")
    {
        if (FindPose(infoKey, operation) is not { } pose) return;
        // The end value is read now, so a pose that moves later isn't followed, and setting Target
        // later doesn't redirect the routine.
        if (GetCurve(curveKey)?.Curve is { } curve)
            this.SwapCoroutine(ref running, Co_Change(part, Target!, part.Read(pose), curve, delay, duration));
        else LogError(operation, $"해당 키의 커브를 찾을 수 없습니다. key: {curveKey}");
    }

    private IEnumerator Co_Change<T>(TransformPart<T> part, Transform target, T end, Curve curve, float delay, float duration)
    {
        // Taken before the delay, so a move made by others during the wait is overwritten from
        // here.
        var begin = part.Read(target);
        yield return CoroutineUtil.WaitForSeconds(delay);
        // With a duration of 1 and frames of 0.4 the curve is read at 0, 0.4 and 0.8; 1.2 ends the
        // loop and the last write sets the exact end, whatever the curve gives there. A duration
        // of 0 skips the loop, so nothing is divided by it.
        for (float timer = 0; timer < duration; timer += Host.Clock.DeltaTime)
        {
            part.Write(target, part.Mix(begin, end, Math.Clamp(curve.Evaluate(timer / duration), 0, 1)));
            yield return null;
        }

        part.Write(target, end);
    }

    /// <summary>
    /// Null means that an error was logged. A missing target gives null even when the pose exists,
    /// which is why the callers can use Target! afterwards.
    /// </summary>
    private Transform? FindPose(string key, string operation)
    {
        var pose = GetInfo(key)?.Transform;
        if (Target.IsGone()) LogError(operation, "타겟이 지정되지 않았습니다.");
        else if (pose is null) LogError(operation, $"해당 키의 정보를 찾을 수 없습니다. key: {key}");
        return Target.IsGone() ? null : pose;
    }

    private void LogError(string operation, string text) => Host.Log.Error($"[SimpleTF.SimpleTransformer.{operation}] {text}");
}
