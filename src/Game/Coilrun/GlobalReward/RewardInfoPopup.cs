/*
 * Fills a bubble with rewards or a text, hangs it at an element and takes it away after a touch.
 * Both Show methods first add the panels, then Open fits the cells to them, places the bubble,
 * turns it downwards if it reaches too high and moves it inwards at the sides. That order matters,
 * as each step measures what the one before has set. Destroying the object, after a touch or from
 * outside, is what raises Gone.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.GlobalReward;

/// <summary>A bubble that tells what a reward holds.</summary>
public sealed class RewardInfoPopup : RewardInfoPopup_Base
{
    private const string PATH_REWARD_INFO_PANEL = "GlobalReward/RewardInfoPanel";
    private const float GUARD_DURATION = 0.5f; // seconds
    private const float POPUP_OFFSET_Y = 75;
    private const float HangOffset = 95;
    private const float MIN_CELL_SIZE_X = 80;
    private const float CELL_PADDING = 20;
    private const float ScreenEdge = 12;
    private const int MostColumns = 3;

    // The counters lie above that.
    private const float FreeHeight = 0.9f;

    /// <summary>Raised when it leaves, by a touch or with the view in which it hangs.</summary>
    public event Action? Gone;

    public Animator Animator { get; init; } = null!;

    /// <summary>Everything but the arrow.</summary>
    public Box Bubble { get; init; } = null!;

    /// <param name="rewards">Their pictures and amounts side by side.</param>
    /// <param name="pointed">What the bubble points at.</param>
    /// <param name="parentTF">The view in which it hangs.</param>
    public void Show(IReadOnlyList<RewardFace> rewards, RectTransform pointed, RectTransform parentTF)
    {
        // Up to three stand in one row. More are spread over two rows as long as three columns
        // suffice: 4 give 2 columns, 5 give 3, and 7 stay at 3 and need a third row.
        int columns = rewards.Count <= MostColumns ? rewards.Count : Math.Min((rewards.Count + 1) / 2, MostColumns);
        GLG_Contents.Columns = columns;
        // The first of each row gets no line: with 5 rewards in 3 columns those are 0 and 3.
        // Without rewards the loop doesn't run, so nothing is divided by zero columns.
        for (int i = 0; i < rewards.Count; i++) AddPanel()?.Init(rewards[i], showLine: i % columns > 0);
        Open(pointed, parentTF);
    }

    public void Show(string text, RectTransform pointed, RectTransform parentTF)
    {
        AddPanel()?.Init(text);
        Open(pointed, parentTF);
    }

    /// <summary>Takes it away at once.</summary>
    public void ForcedHide() => SceneObject.Destroy();

    protected override void OnDestroyed() => Gone?.Invoke();

    private RewardInfoPanel? AddPanel() => ObjectUtil.OpenView<RewardInfoPanel>(PATH_REWARD_INFO_PANEL, GLG_Contents.Transform);

    private void Open(RectTransform pointed, RectTransform parentTF)
    {
        var panels = GLG_Contents.Transform.Children.Select(static child => child.Get<RewardInfoPanel>()).OfType<RewardInfoPanel>();
        // Without panels this is 0 instead of an exception, and the cell keeps its least width.
        float widest = panels.Select(static panel => panel.TextWidth).DefaultIfEmpty().Max();
        // All cells share one width: a widest text of 50 gives 70, raised to 80, and one of 100
        // gives 120.
        GLG_Contents.Cell = GLG_Contents.Cell with { X = MathF.Max(widest + CELL_PADDING, MIN_CELL_SIZE_X) };
        Place(pointed, POPUP_OFFSET_Y);
        // The cells have just changed, so the layout must be renewed before the bubble's top edge
        // and width are read.
        Bubble.Place.Rebuild();
        if (Bubble.Place.ToScreen(new Vector2(0, Bubble.Place.Rect.Top)).Y > FreeHeight * Screen.Height) HangDown(pointed);
        KeepInside(parentTF);
        Animator.Play("Show");
        StartRoutine(Co_Live());
    }

    /// <summary>
    /// The offset counts from the middle of the element in its own space, so it scales with it. A
    /// negative one leads below it.
    /// </summary>
    private void Place(RectTransform pointed, float offset) =>
        Transform.Position = pointed.TransformPoint(new Vector3(pointed.Rect.Center + new Vector2(0, offset), 0));

    private void HangDown(RectTransform pointed)
    {
        // Replaces the first placing; the arrow is turned and mirrored to the bubble's other side,
        // so that it points up.
        Place(pointed, -HangOffset);
        Bubble.Place.Anchor = EAnchor.Top;
        RTF_Arrow.LocalRotation = Space.FromEuler(0, 0, 180);
        RTF_Arrow.AnchoredPosition *= -1;
    }

    // Beside the edge of the screen the bubble moves aside; its arrow stays.
    private void KeepInside(RectTransform parentTF)
    {
        // How far the bubble's middle may lie from the parent's. With a parent of 400 and a bubble
        // of 200 that is 88, so a place of 120 moves by -32. A bubble too wide for any room is
        // centred.
        float room = (parentTF.Rect.Width - Bubble.Place.Size.X) / 2 - ScreenEdge;
        float place = parentTF.InverseTransformPoint(Transform.Position).X - parentTF.Rect.Center.X;
        float moved = room > 0 ? Math.Clamp(place, -room, room) : 0;
        Bubble.Place.AnchoredPosition += new Vector2(moved - place, 0);
    }

    private IEnumerator Co_Live()
    {
        yield return SimpleLerp.Co_WaitToTouch(null);
        Animator.Play("Hide");
        // For a frame the animator may still report the finished Show, which would end the wait at
        // once.
        yield return null;
        while (Animator.NormalizedTime < 1) yield return null;
        yield return CoroutineUtil.WaitForSeconds(GUARD_DURATION);
        SceneObject.Destroy();
    }
}
