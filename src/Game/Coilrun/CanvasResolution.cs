using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Coilrun;

/// <summary>Keeps its rectangle inside the part of the screen that nothing of the device covered when it was made.</summary>
public sealed class CanvasResolution : Component
{
    protected override void OnCreated()
    {
        if (Transform is not RectTransform place) return;
        var area = Host.Canvases.SafeArea;
        var screen = new Vector2(Screen.Width, Screen.Height);
        (place.AnchorMin, place.AnchorMax) = (area.Min / screen, (area.Min + area.Size) / screen);
    }
}
