using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>A list of any length that costs no more than the rows one sees.</summary>
public sealed class LongList : Component
{
    /// <summary>Stands for a row that hasn't been seen yet. Set by the template like the setting below.</summary>
    public LongListRow Row { get; init; } = null!;

    /// <summary>Scrolls, and shows the rows.</summary>
    public ScrollView View { get; init; } = null!;

    /// <summary>Lists anew.</summary>
    /// <param name="count">So many rows.</param>
    /// <param name="template">The path of what fills a row.</param>
    /// <param name="height">Of a row.</param>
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
}
