using Raylib_cs;

namespace Desktop.Mouse;

/// <summary>Takes what the native library tells each frame, where nothing else can be listened to.</summary>
internal sealed class FrameMouseLog : MouseLog
{
    public override void Refresh()
    {
        var place = Raylib.GetMousePosition();
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) Add(MouseEvent.EKind.Down, place);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left)) Add(MouseEvent.EKind.Up, place);
        float notches = Raylib.GetMouseWheelMove();
        if (notches != 0) Add(MouseEvent.EKind.Wheel, place, notches);
    }
}
