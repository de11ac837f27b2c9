using System.Numerics;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Slots whose contents close ranks when one leaves.</summary>
public sealed class SlotLayout : BehaviourBase
{
    public IReadOnlyList<Slot> SlotList { get; init; } = [];

    public float RemoveDuration { get; init; } = 0.6f;

    public float RemoveDelay { get; init; } = 1;

    public Curve RemoveCurve { get; init; } = AnimationCurveHelper.Preset.EaseIn;

    public Vector2 RemoveOffset { get; init; } = new(900, 0);

    public float ArrangeDuration { get; init; } = 0.05f;

    public Curve ArrangeCurve { get; init; } = AnimationCurveHelper.Preset.EaseOut;

    /// <summary>Puts it into the first free slot, if there is one.</summary>
    public void AddContent(ISlotContent content)
    {
        foreach (var slot in SlotList)
        {
            if (slot.Content is not null || !slot.Enable) continue;
            slot.Add(content);
            return;
        }
    }

    public void RemoveContent(ISlotContent content, Action? doneCallback)
    {
        foreach (var slot in SlotList)
        {
            if (slot.Content != content) continue;
            slot.Remove(RemoveOffset, RemoveCurve, RemoveDelay, RemoveDuration, () =>
            {
                ArrangeContent();
                doneCallback?.Invoke();
            });
            return;
        }
    }

    /// <summary>Each content moves one slot forward when that one is empty: one gap closes whole.</summary>
    public void ArrangeContent()
    {
        for (int i = 1; i < SlotList.Count; i++)
        {
            if (SlotList[i - 1].Content is not null || SlotList[i].Content is not { } content) continue;
            SlotList[i].Remove();
            SlotList[i - 1].Add(content, ArrangeCurve, ArrangeDuration);
            content.Index = i - 1;
        }
    }
}
