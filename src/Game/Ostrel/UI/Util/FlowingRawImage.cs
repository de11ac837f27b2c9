using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.UI.Util;

/// <summary>Lets the picture of a raw image flow through it without end. The picture has to repeat.</summary>
public sealed class FlowingRawImage : Component
{
    private Vector4 _uvRect;
    private Vector2 _flow;

    public RawImage RawImage { get; init; } = null!;

    /// <summary>Widths of the picture a second; above 0 it moves to the left.</summary>
    public float FlowingSpeed_X { get; init; } = -0.1f;

    /// <summary>Heights of the picture a second; above 0 it moves down.</summary>
    public float FlowingSpeed_Y { get; init; } = 0.1f;

    protected override void Start() => _uvRect = RawImage.Source;

    protected override void Update()
    {
        // Rows count from the top. After a whole picture it looks the same again, and small numbers stay exact.
        var flow = _flow + (new Vector2(FlowingSpeed_X, -FlowingSpeed_Y) * Host.Clock.DeltaTime);
        _flow = new Vector2(flow.X % 1, flow.Y % 1);
        RawImage.Source = _uvRect + new Vector4(_flow, _flow.X, _flow.Y);
    }
}
