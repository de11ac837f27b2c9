using System.Numerics;
using System.Text;
using Engine.UI;
using Raylib_cs;

namespace Desktop;

/// <summary>Tells the game what mouse and keyboard do.</summary>
internal sealed class WindowInput
{
    private static readonly (KeyboardKey Key, EKey Means)[] Keys =
    [
        (KeyboardKey.Enter, EKey.Enter),
        (KeyboardKey.KpEnter, EKey.Enter),
        (KeyboardKey.Escape, EKey.Escape),
        (KeyboardKey.Backspace, EKey.Backspace),
        (KeyboardKey.Delete, EKey.Delete),
        (KeyboardKey.Left, EKey.Left),
        (KeyboardKey.Right, EKey.Right),
        (KeyboardKey.Home, EKey.Home),
        (KeyboardKey.End, EKey.End),
    ];

    private Vector2 _place = new(-1);

    public void Tell(Pointer pointer, in PictureFrame frame)
    {
        var place = frame.ToScreen(Raylib.GetMousePosition());
        if (place != _place) pointer.Move(place);
        _place = place;
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) pointer.Press(place);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) pointer.Release(place);
        float notches = Raylib.GetMouseWheelMove();
        if (notches != 0) pointer.TurnWheel(place, notches);
        TellKeys(pointer);
    }

    private static void TellKeys(Pointer pointer)
    {
        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            if (Rune.TryCreate(letter, out var rune)) pointer.Type(rune.ToString());
        foreach (var (key, means) in Keys)
            if (Raylib.IsKeyPressed(key) || Raylib.IsKeyPressedRepeat(key)) pointer.Press(means);
    }
}
