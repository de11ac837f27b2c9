/*
 * Holds at most one content and slides it in or out. Adding to a filled slot does nothing. A
 * sliding removal empties Content at once but keeps Enable false until the slide ends, and
 * SlotLayout takes a slot for new content only when both allow it.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>A place in a list that slides its content in and out.</summary>
public sealed class Slot : Component
{
    private Routine? _coOccupy;

    public RectTransform RTF => (RectTransform)Transform;

    public ISlotContent? Content { get; private set; }

    /// <summary>False while its content slides out.</summary>
    public bool Enable { get; private set; } = true;

    public void Add(ISlotContent content)
    {
        if (Content is not null) return;
        Content = content;
        content.RTF.SetParent(RTF);
        content.RTF.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Lets the content slide in from where it is.</summary>
    public void Add(ISlotContent content, Curve moveCurve, float moveDuration)
    {
        if (Content is not null) return;
        Content = content;
        // Comes before the position is read, since that is relative to the parent; zero is the
        // resting place in this slot.
        content.RTF.SetParent(RTF);
        content.Moving = true;
        this.SwapCoroutine(ref _coOccupy, SimpleLerp.Co_LerpAnchoredPosition(
            content.RTF, content.RTF.AnchoredPosition, Vector2.Zero, moveCurve, moveDuration, () =>
            {
                // The slot may have been emptied during the slide.
                if (Content is not null) Content.Moving = false;
            }));
    }

    public void Remove() => Content = null;

    public void Remove(Vector2 removeOffset, Curve removeCurve, float removeDelay, float removeDuration, Action? doneCallback)
    {
        if (Content is not { } content) return;
        Content = null;
        // Ends a slide-in still under way, which would otherwise pull the same content back
        // towards zero.
        StopRoutines();
        Enable = false;
        content.Moving = true;
        StartRoutine(Co_Remove(content, removeOffset, removeCurve, removeDelay, removeDuration, doneCallback));
    }

    private IEnumerator Co_Remove(
        ISlotContent content, Vector2 offset, Curve curve, float delay, float duration, Action? doneCallback)
    {
        yield return SimpleLerp.Co_LerpAnchoredPosition(
            content.RTF, Vector2.Zero, content.RTF.AnchoredPosition + offset, curve, delay, duration, null);
        // Set before the callback, so that it finds the slot usable again; SlotLayout closes the
        // gap from there.
        Enable = true;
        content.Moving = false;
        doneCallback?.Invoke();
    }
}
