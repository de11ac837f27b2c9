using Engine.UI;

namespace Ostrel.UI;

/// <summary>
/// A row of equal items that comes to rest with one of them in the middle, and tells which. Its <see cref="ScrollView.Snap"/>
/// is the width of an item and the gap after it; room at both ends of the content lets the outer ones reach the middle.
/// </summary>
public sealed class SnapScrollView : ScrollView
{
    private bool _isScrolling;
    private bool _hasMoved;

    public event Action<int>? OnChangeItemIndexEvent;

    /// <summary>A player begins to drag it.</summary>
    public event Action? OnBeginScrollEvent
    {
        add => DragBegan += value;
        remove => DragBegan -= value;
    }

    /// <summary>It rests again.</summary>
    public event Action? OnEndedScrollEvent;

    /// <summary>Keeps players from moving it.</summary>
    public bool DragLock
    {
        get => !IsInteractable;
        set => IsInteractable = !value;
    }

    /// <summary>The item nearest to the middle.</summary>
    public int ItemIndex { get; private set; }

    public int TotalItemCount => Content?.ChildCount ?? 0;

    /// <summary>Brings an item to the middle; one that isn't there does nothing.</summary>
    public void GoItemPos(int itemIndex, bool immediate)
    {
        if (itemIndex < 0 || itemIndex >= TotalItemCount) return;
        Halt();
        if (immediate) Position = itemIndex / MathF.Max(1, TotalItemCount - 1);
        else GlideTo((RectTransform)Content!.Child(itemIndex));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        IsHorizontal = true;
        Scrolled += Follow;
    }

    protected override void OnDisabled()
    {
        Scrolled -= Follow;
        base.OnDisabled();
    }

    protected override void Update()
    {
        _hasMoved = IsDragged;
        base.Update();
        if (_isScrolling && !_hasMoved) OnEndedScrollEvent?.Invoke();
        _isScrolling = _hasMoved;
    }

    private void Follow(float position)
    {
        _hasMoved = true;
        int index = (int)MathF.Round(Math.Clamp(position, 0, 1) * (TotalItemCount - 1));
        if (index == ItemIndex) return;
        ItemIndex = index;
        OnChangeItemIndexEvent?.Invoke(index);
    }
}
