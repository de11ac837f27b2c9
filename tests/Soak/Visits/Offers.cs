using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.UI;

namespace Soak.Visits;

/// <summary>Finds what a player can use on whatever screen he is.</summary>
internal static class Offers
{
    // Rows of a list are alike: after so many he has seen them all.
    private const int MostAlike = 6;

    // Something may lie on a part of it.
    private static readonly Vector2[] Grips = [new(0.5f, 0.5f), new(0.5f, 0.2f), new(0.5f, 0.8f), new(0.2f, 0.5f), new(0.8f, 0.5f)];

    /// <summary>Everything that answers to a press or a drag now.</summary>
    public static List<Offer> Find(Host host)
    {
        var alike = new Dictionary<string, int>();
        var offers = new List<Offer>();
        var dots = host.Canvases.FindActive<RedDot>();
        foreach (var widget in host.Canvases.FindActive<Widget>())
        {
            if (!IsUsable(widget) || FindGrip(host, widget) is not { } place) continue;
            string name = NameOf(widget);
            int count = alike[name] = alike.GetValueOrDefault(name) + 1;
            offers.Add(new Offer(count == 1 ? name : $"{name} {Math.Min(count, MostAlike)}", widget, place, HasDot(widget)));
        }

        return offers;

        // Beside it or on it.
        bool HasDot(Widget widget) => widget.Transform.Parent is { } around && dots.Exists(dot => dot.Transform.IsWithin(around));
    }

    // What several templates have, such as a price, is something else in each.
    private static string NameOf(Widget widget)
    {
        var listener = widget.GetInParents<IButtonListener>() as Component;
        var around = listener?.Transform.Parent;
        while (around is { SceneObject.Template: null }) around = around.Parent;
        return $"{around?.SceneObject.Template}/{listener?.GetType().Name}/{widget.SceneObject.Name}";
    }

    private static bool IsUsable(Widget widget) => widget switch
    {
        Slider { HasKnob: false } => false,
        Control control => control.IsUsable,
        ScrollView scroll => scroll.IsInteractable,
        _ => false,
    };

    private static Vector2? FindGrip(Host host, Widget widget)
    {
        var room = widget.Place.Rect;
        foreach (var grip in Grips)
        {
            var place = widget.Place.ToScreen(new Vector2(room.X + (room.Width * grip.X), room.Y + (room.Height * grip.Y)));
            if (place is { X: > 0 and < Screen.Width, Y: > 0 and < Screen.Height } && IsTouched(host, widget, place)) return place;
        }

        return null;
    }

    // A list can be dragged by what it holds, but a press on that isn't one on the list.
    private static bool IsTouched(Host host, Widget widget, Vector2 place)
    {
        if (host.Canvases.FindAt(place) is not [var top, ..]) return false;
        if (widget is ScrollView) return top.Transform.IsWithin(widget.Transform);
        for (var around = top.Transform; around is not null; around = around.Parent)
            if (around.SceneObject.Get<Control>() is { IsActiveAndEnabled: true } control) return control == widget;
        return false;
    }
}
