using System.Numerics;
using System.Text;
using Desktop.Mouse;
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
        (KeyboardKey.Space, EKey.Space),
        (KeyboardKey.F1, EKey.F1),
        (KeyboardKey.V, EKey.V),
    ];

    private static readonly (KeyboardKey Key, EKey Means)[] ShiftedKeys =
    [
        (KeyboardKey.One, EKey.Shift1),
        (KeyboardKey.Two, EKey.Shift2),
        (KeyboardKey.Three, EKey.Shift3),
    ];

    // Made with the first frame: by then there is a window.
    private MouseLog? _mouse;
    private Vector2 _place = new(-1);
    private bool _isDown;

    public void Tell(Pointer pointer, in PictureFrame frame)
    {
        _mouse ??= MouseLog.Open();
        _mouse.Refresh();
        while (_mouse.TryTake(out var happened)) Tell(pointer, happened, frame.ToScreen(happened.Place));
        Move(pointer, frame.ToScreen(Raylib.GetMousePosition()));
        // A game that has just come back, or an ad over it, doesn't know yet. Whether a button that went up elsewhere still
        // counts as down, the library knows better.
        if (_isDown && Raylib.IsMouseButtonDown(MouseButton.Left)) pointer.Hold(_place);
        TellKeys(pointer);
    }

    private void Tell(Pointer pointer, in MouseEvent happened, Vector2 place)
    {
        Move(pointer, place);
        switch (happened.Kind)
        {
            case MouseEvent.EKind.Down:
                _isDown = true;
                pointer.Press(place);
                break;
            case MouseEvent.EKind.Up:
                _isDown = false;
                pointer.Release(place);
                break;
            case MouseEvent.EKind.Wheel:
                pointer.TurnWheel(place, happened.Notches);
                break;
        }
    }

    private void Move(Pointer pointer, Vector2 place)
    {
        if (place != _place) pointer.Move(place);
        _place = place;
    }

    private static void TellKeys(Pointer pointer)
    {
        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
            if (Rune.TryCreate(letter, out var rune)) pointer.Type(rune.ToString());
        // Not by how the keys stand now: one that was only tapped is up again.
        for (int pressed = Raylib.GetKeyPressed(); pressed > 0; pressed = Raylib.GetKeyPressed())
            foreach (var (key, means) in Raylib.IsKeyDown(KeyboardKey.LeftShift) ? [.. Keys, .. ShiftedKeys] : Keys)
                if (pressed == (int)key) pointer.Press(means);
        foreach (var (key, means) in Keys)
            if (Raylib.IsKeyPressedRepeat(key)) pointer.Press(means);
    }
}
