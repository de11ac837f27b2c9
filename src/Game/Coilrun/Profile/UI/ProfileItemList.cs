/*
 * Lays the choices out in a grid, fills up the rest with hollow places and glides to the chosen
 * one. A press on a cell moves the mark from the old cell to the new one, then calls the item's
 * Choose.
 */
using Engine;
using Engine.Motion;
using Ostrel.UI;

namespace Coilrun.Profile.UI;

/// <summary>All pictures or all frames that a player owns, of which one is his, in a tray with room for more.</summary>
public sealed class ProfileItemList : Component
{
    private const string PATH_ROW = "Profile/ProfileItemRow";
    private const float RowHeight = 166;
    private const int Columns = 4;
    private const int LeastPlaces = 16; // fill the screen
    private const float DelayToScroll = 0.3f; // seconds

    private ProfileItemView? _selected;

    public LongList List { get; init; } = null!;

    public void Show(IReadOnlyList<ProfileChoice> items)
    {
        int chosen = items.ToList().FindIndex(static item => item.IsChosen);
        _selected = null;
        // Rounds up to whole rows: 17 items get 20 places, while 5 still get 16.
        int places = Math.Max(LeastPlaces, (items.Count + Columns - 1) / Columns * Columns);
        List.ShowCells<ProfileItemView>(places, PATH_ROW, RowHeight, (cell, i) =>
        {
            if (i >= items.Count)
            {
                cell.ShowHollow();
                return;
            }

            cell.Init(items[i], selected =>
            {
                chosen = i;
                Select(selected);
                items[i].Choose();
            });
            cell.Refresh(false);
            // A press updates the captured index, so a cell filled after it marks the new choice,
            // not the one Show began with.
            if (i == chosen) Select(cell);
        });
        // Reads the index when the delay ends, so a press before then changes the goal.
        Tween.After(DelayToScroll, () => List.GlideTo(chosen)).TiedTo(this);
    }

    private void Select(ProfileItemView cell)
    {
        if (!_selected.IsGone()) _selected.Refresh(false);
        _selected = cell;
        cell.Refresh(true);
    }
}
