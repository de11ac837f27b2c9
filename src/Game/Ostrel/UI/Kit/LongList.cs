using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>A list of any length that costs no more than the rows one sees.</summary>
public sealed class LongList : Component
{
    private int _columns = 1;

    /// <summary>Stands for a row that hasn't been seen yet. Set by the template like the setting below.</summary>
    public LongListRow Row { get; init; } = null!;

    /// <summary>Scrolls, and shows the rows.</summary>
    public ScrollView View { get; init; } = null!;

    /// <summary>Lists anew.</summary>
    /// <param name="count">So many rows.</param>
    /// <param name="template">The path of what fills a row.</param>
    /// <param name="height">The height of a row.</param>
    /// <param name="fill">Gives a row what it shows, when it first comes into view; told its place from 0.</param>
    public void Show<T>(int count, string template, float height, Action<T, int> fill)
        where T : Component
    {
        var content = View.Content!;
        foreach (var old in content.Children.ToArray())
            if (old.SceneObject != Row.SceneObject) old.SceneObject.Destroy();
        for (int i = 0; i < count; i++)
        {
            int index = i;
            if (ObjectUtil.Instantiate(Row, content) is not { } row) return;
            ((RectTransform)row.Transform).Height = height;
            row.SceneObject.SetActive(true);
            row.Init(View.Place, place =>
            {
                var body = ObjectUtil.OpenView<T>(template, place);
                if (body is not null) fill(body, index);
                return body?.SceneObject;
            });
        }

        // Until they lie in their places, all rows would be in view.
        View.Place.Rebuild();
    }

    /// <summary>Lists anew, with several cells in a row.</summary>
    /// <param name="count">So many cells.</param>
    /// <param name="template">The path of a row, which holds as many cells as fit.</param>
    /// <param name="height">The height of a row.</param>
    /// <param name="fill">Gives a cell what it shows, when its row first comes into view; told its place from 0.</param>
    public void ShowCells<T>(int count, string template, float height, Action<T, int> fill)
        where T : Component
    {
        int columns = Math.Max(1, Host.Content.Get<SceneObject>(template)?.GetAllInChildren<T>().Count ?? 0);
        Show<Box>((count + columns - 1) / columns, template, height, (row, index) =>
        {
            foreach (var (column, cell) in row.SceneObject.GetAllInChildren<T>().Index())
            {
                int number = (index * columns) + column;
                cell.SceneObject.SetActive(number < count);
                if (number < count) fill(cell, number);
            }
        });
        _columns = columns;
    }

    /// <summary>Glides until a cell is in the middle, as far as the list goes.</summary>
    public void GlideTo(int cell)
    {
        if (RowOf(cell) is { } row) View.GlideTo(row);
    }

    /// <summary>Scrolls to a row in a time that is known.</summary>
    public Tween? ScrollTo(int cell, double seconds)
    {
        if (RowOf(cell) is not { } row) return null;
        View.Halt();
        return View.ScrollTo(View.PositionOf(row), seconds);
    }

    // The first child stands for rows that haven't been seen.
    private RectTransform? RowOf(int cell) => View.Content!.Children.ElementAtOrDefault(1 + (cell / _columns)) as RectTransform;
}
