using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;

namespace Ostrel.Util.SimpleTF;

/// <summary>
/// Moves anything between poses that are laid out in the scene, along named curves. Movements run side by side; whoever
/// wants to replace one stops it by its handle. What can't begin logs why and calls back at once.
/// </summary>
public sealed partial class SimpleTransformer2 : Component
{
    private const EOption ANY = EOption.Position | EOption.Rotation | EOption.Scale;

    public IReadOnlyList<SimpleTransformInfo> Infos { get; set; } = [];

    public IReadOnlyList<CurveInfo> Curves { get; set; } = [];

    public Transform? GetTransform(string key) => Infos.LastOrDefault(info => info.Key == key)?.Transform;

    public Vector3 GetPosition(string key) => GetTransform(key)?.Position ?? Vector3.Zero;

    /// <summary>In degrees.</summary>
    public Vector3 GetRotation(string key) => GetTransform(key)?.Euler ?? Vector3.Zero;

    public Vector3 GetScale(string key) => GetTransform(key)?.LocalScale ?? Vector3.Zero;

    public Curve? GetCurve(string key) => Curves.LastOrDefault(curve => curve.Key == key)?.Curve;

    public void ChangeImmediate(Transform? target, EOption option, string endKey)
    {
        if (target.IsGone()) LogError("ChangeImmediate", "타겟을 찾을 수 없습니다.");
        else if (endKey == "") LogError("ChangeImmediate", "변경할 정보의 키가 없습니다.");
        else if (GetTransform(endKey) is { } end) Copy(end, target, option);
        else LogError("ChangeImmediate", $"해당 키의 정보를 찾을 수 없습니다. key: {endKey}");
    }

    /// <summary>From where it stands to a pose, which may move meanwhile.</summary>
    public Routine? Change(
        Transform? target, EOption option, float duration, string endKey, string curveKey,
        Action? doneCallback = null, bool isClamped = true)
    {
        string? fault = FindFault(target, curveKey, ("끝", endKey)) ?? FindFault(option);
        var (end, curve) = (GetTransform(endKey), GetCurve(curveKey));
        var change = Co_Change(target!, option, duration, target!, end!, curve!, doneCallback, isClamped);
        return Begin("Change", fault, change, doneCallback);
    }

    /// <summary>From one pose to another, which may move meanwhile.</summary>
    /// <param name="target">What moves.</param>
    /// <param name="option">What of it changes.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="beginKey">The key of the first pose.</param>
    /// <param name="endKey">The key of the second pose.</param>
    /// <param name="curveKey">The key of the way between them.</param>
    /// <param name="doneCallback">Called at the end; not when the movement is stopped.</param>
    /// <param name="isClamped">Keeps a curve that swings beyond the poses between them.</param>
    public Routine? Change(
        Transform? target, EOption option, float duration, string beginKey, string endKey, string curveKey,
        Action? doneCallback = null, bool isClamped = true)
    {
        string? fault = FindFault(target, curveKey, ("시작", beginKey), ("끝", endKey)) ?? FindFault(option);
        var (begin, end, curve) = (GetTransform(beginKey), GetTransform(endKey), GetCurve(curveKey));
        var change = Co_Change(target!, option, duration, begin!, end!, curve!, doneCallback, isClamped);
        return Begin("Change", fault, change, doneCallback);
    }

    private static void Copy(Transform from, Transform to, EOption option)
    {
        if (option.HasFlag(EOption.Position)) to.Position = from.Position;
        if (option.HasFlag(EOption.Rotation)) to.Rotation = from.Rotation;
        if (option.HasFlag(EOption.Scale)) to.LocalScale = from.LocalScale;
    }

    private static string? FindFault(EOption option) =>
        (option & ANY) == 0 ? $"해당 옵션을 실행할 수 없습니다. option: {(int)option}" : null;

    private string? FindFault(Transform? target, string curveKey, params ReadOnlySpan<(string Name, string Key)> poses)
    {
        if (target.IsGone()) return "타겟을 찾을 수 없습니다.";
        foreach (var (name, key) in poses)
            if (key == "") return $"{name} 정보의 키가 없습니다.";
        if (curveKey == "") return "커브 정보의 키가 없습니다.";
        foreach (var (name, key) in poses)
            if (GetTransform(key) is null) return $"{name} 정보를 찾을 수 없습니다. key: {key}";
        return GetCurve(curveKey) is null ? $"커브 정보를 찾을 수 없습니다. key: {curveKey}" : null;
    }

    // A routine object does nothing before it starts, so it may be made of what is missing.
    private Routine? Begin(string operation, string? fault, IEnumerator routine, Action? doneCallback)
    {
        if (fault is null) return StartRoutine(routine);
        LogError(operation, fault);
        doneCallback?.Invoke();
        return null;
    }

    private IEnumerator Co_Change(
        Transform target, EOption option, float duration, Transform begin, Transform end, Curve curve,
        Action? doneCallback, bool isClamped)
    {
        var (position, rotation, scale) = (begin.Position, begin.Rotation, begin.LocalScale);
        for (float timer = 0; timer < duration; timer += Host.Clock.DeltaTime)
        {
            float t = curve.Evaluate(timer / duration);
            if (isClamped) t = Math.Clamp(t, 0, 1);
            if (option.HasFlag(EOption.Position)) target.Position = Vector3.Lerp(position, end.Position, t);
            if (option.HasFlag(EOption.Rotation)) target.Rotation = Quaternion.Slerp(rotation, end.Rotation, t);
            if (option.HasFlag(EOption.Scale)) target.LocalScale = Vector3.Lerp(scale, end.LocalScale, t);
            yield return null;
        }

        Copy(end, target, option);
        doneCallback?.Invoke();
    }

    private void LogError(string operation, string text) => Host.Log.Error($"[SimpleTransformer2.{operation}] {text}");
}
