using Engine;
using Engine.Motion;

namespace Coilrun;

/// <summary>Lets the numbered events of an object's clips run actions.</summary>
public sealed class AnimationTrigger : Component, IClipListener
{
    private readonly Dictionary<int, Action> _actionDict = [];

    /// <summary>The first action of a number stays until it is removed.</summary>
    public void AddAction(int index, Action action) => _actionDict.TryAdd(index, action);

    public void RemoveAction(int index) => _actionDict.Remove(index);

    public void InvokeAction(int index) => _actionDict.GetValueOrDefault(index)?.Invoke();

    public void Clear() => _actionDict.Clear();

    void IClipListener.OnClipEvent(int number) => InvokeAction(number);
}
