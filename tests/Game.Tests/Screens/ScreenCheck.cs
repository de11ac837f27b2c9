using System.Numerics;
using System.Text.RegularExpressions;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.Statics;

namespace Game.Tests.Screens;

/// <summary>
/// Looks at what stands on the canvas and names what a player couldn't read or press. The canvas has the same places in
/// every window, so one look serves all sizes.
/// </summary>
internal static partial class ScreenCheck
{
    private const float SmallestText = 0.75f; // of the size that its style asks for

    // The smallest button of the theme; a finger needs no less.
    private const float SmallestButton = 48;

    // Rounding, and rims that reach over the edge.
    private const float Tolerance = 2;

    private static readonly Rect Everything = new Rect(0, 0, Screen.Width, Screen.Height).Grow(Tolerance);

    // The middle and four places around it: a finger rarely hits the rim.
    private static readonly Vector2[] Touches = [new(0.5f, 0.5f), new(0.25f, 0.25f), new(0.75f, 0.25f), new(0.25f, 0.75f), new(0.75f, 0.75f)];

    public static IEnumerable<string> Look(Host host)
    {
        foreach (var text in host.FindAll<Text>().Where(text => IsSeen(text) && text.Color.A > 0))
            if (FaultOf(text) is { } fault) yield return $"{NameOf(text)} \"{text.Value}\" {fault}";
        foreach (var button in host.FindAll<Button>().Where(button => IsSeen(button) && button.IsUsable))
            if (FaultOf(host, button) is { } fault) yield return $"{NameOf(button)} {fault}";
    }

    private static string? FaultOf(Text text)
    {
        if (text.Locale is { } key && !DataBase.ContainsKey<Locale>(key)) return "is a key without a text";
        if (RawKey().IsMatch(text.Value)) return "shows a key in place of its text";
        if (text.Locale is not null && text.Value.Length == 0) return $"has no text for {text.Locale}";
        var (scale, size) = text.Fitted;
        if (scale < SmallestText) return $"is shrunk to {scale:P0}";
        var room = text.Place.Size;
        if (size.X > room.X + Tolerance || (text.Wraps && size.Y > room.Y + Tolerance)) return $"needs {size.X:0} x {size.Y:0} units and has {room.X:0} x {room.Y:0}";
        if (text.Wraps && FaultOf(text.Lines) is { } fault) return fault;
        if (IsScrolled(text)) return null;
        var drawn = OnScreen(text.Place, Rect.Around(text.Place.Rect.Center, Vector2.Min(size, room)));
        if (!IsInside(drawn, Everything)) return "reaches off the screen";
        return FindButtonUnder(text) is { } button && !IsInside(drawn, OnScreen(button.Place, button.Place.Rect).Grow(Tolerance))
            ? $"is larger than {NameOf(button)}, on which it stands"
            : null;
    }

    // A reader stumbles over these.
    private static string? FaultOf(string[] lines)
    {
        for (int i = 1; i < lines.Length; i++)
        {
            string last = lines[i - 1], next = lines[i];
            // The text itself begins a line here.
            if (last.EndsWith('\n')) continue;
            if (CutWord().IsMatch($"{last}|{next}")) return $"cuts a word in two: {last}|{next}";
            if (LateMark().IsMatch(next)) return $"begins a line with a mark: {last}|{next}";
            if (last.Count(char.IsLetterOrDigit) < 2 || next.Count(char.IsLetterOrDigit) < 2) return $"leaves a letter alone: {last}|{next}";
        }

        return null;
    }

    // What keeps a place of its own, such as a red dot on the corner, may reach over the edge.
    private static Button? FindButtonUnder(Text text)
    {
        for (var at = text.Place; at is { IsFree: false }; at = at.Parent as RectTransform)
            if (at.SceneObject.Get<Button>() is { } button) return button;
        return null;
    }

    private static string? FaultOf(Host host, Button button)
    {
        var place = OnScreen(button.Place, button.Place.Rect);
        var size = place.Size / Canvases.PixelsPerUnit;
        if (MathF.Min(size.X, size.Y) < SmallestButton - 0.5f) return $"is {size.X:0} x {size.Y:0} units; a finger needs {SmallestButton}";
        if (IsScrolled(button)) return null;
        if (!IsInside(place, Everything)) return "reaches off the screen";
        foreach (var touch in Touches)
        {
            var top = host.Canvases.FindAt(place.Min + (place.Size * touch)).FirstOrDefault();
            if (top is not null && !IsPartOf(top, button)) return $"is covered by {NameOf(top)}";
        }

        return null;
    }

    // Down to a share that nobody sees, as at the end of a fade.
    private static bool IsSeen(Widget widget)
    {
        if (!widget.IsActiveAndEnabled) return false;
        for (var at = widget.Transform; at is not null; at = at.Parent)
            if (at.SceneObject.Get<CanvasGroup>() is { Alpha: < 0.05f } || at.LocalScale.X == 0) return false;
        return true;
    }

    // What a list doesn't show yet can be brought into view.
    private static bool IsScrolled(Widget widget) => widget.SceneObject.GetInParents<ScrollView>() is not null;

    private static bool IsPartOf(Widget widget, Widget whole)
    {
        for (var at = widget.Transform; at is not null; at = at.Parent)
            if (at == whole.Transform) return true;
        return false;
    }

    private static Rect OnScreen(RectTransform place, in Rect rect)
    {
        Vector2 a = place.ToScreen(rect.Min), b = place.ToScreen(rect.Min + rect.Size);
        return Rect.Between(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    private static bool IsInside(in Rect inner, in Rect outer) => outer.Contains(inner.Min) && outer.Contains(inner.Min + inner.Size);

    /// <summary>Its own name, after those above it that say more than what kind of widget they are.</summary>
    private static string NameOf(Component element)
    {
        var names = new List<string> { element.Name };
        for (var at = element.Transform.Parent; at is not null; at = at.Parent)
            if (at.SceneObject.Name.Contains('_')) names.Insert(0, at.SceneObject.Name);
        return string.Join("/", names);
    }

    // Words of Korean and of letters have blanks between them; of Japanese only those in katakana can be told by their letters.
    [GeneratedRegex(@"[\p{L}\p{N}-[\u3040-\u9FFF]]\|[\p{L}\p{N}-[\u3040-\u9FFF]]|[\u30A1-\u30FA\u30FC]\|[\u30A1-\u30FA]")]
    private static partial Regex CutWord();

    [GeneratedRegex(@"^([\p{Pe}\p{Pf}!?.,:;%…！？。、，．：；・ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ])")]
    private static partial Regex LateMark();

    [GeneratedRegex("^[A-Z0-9]+(_[A-Z0-9]+)+$")]
    private static partial Regex RawKey();
}
