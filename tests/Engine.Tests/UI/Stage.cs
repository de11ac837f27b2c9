using System.Numerics;
using Engine.UI;

namespace Engine.Tests.UI;

/// <summary>A host with things on its canvas.</summary>
internal static class Stage
{
    /// <summary>A widget of a size whose middle lies so far from that of its parent, in units of the canvas.</summary>
    public static T Put<T>(this Host host, Widget? parent, float width, float height, float x = 0, float y = 0)
        where T : Widget, new()
    {
        var place = new RectTransform();
        var item = new SceneObject(typeof(T).Name, parent?.Transform ?? host.Canvas(), place: place);
        place.SizeOffset = new Vector2(width, height);
        place.AnchoredPosition = new Vector2(x, y);
        return item.Add<T>();
    }

    /// <summary>The middle of a widget on the screen.</summary>
    public static Vector2 Middle(this Widget widget) => new(widget.Transform.Position.X, widget.Transform.Position.Y);

    public static void Click(this Host host, Vector2 screen)
    {
        host.Pointer.Press(screen);
        host.Pointer.Release(screen);
        host.Run(0.05);
    }

    private static Transform Canvas(this Host host) =>
        host.Roots.FirstOrDefault(root => root is RectTransform) ?? new SceneObject("Canvas", place: new RectTransform()).Transform;
}
