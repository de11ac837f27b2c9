using System.Numerics;
using Engine.Content;
using Engine.Motion;

namespace Engine.UI;

/// <summary>
/// A button with what stands on it in a row. It tells its view when it is pressed, and whoever listens to it.
/// </summary>
public class Button : Control
{
    private const float PressTime = 0.06f; // seconds
    private const float ReleaseTime = 0.12f;
    private const float OffTime = 0.12f; // to turn pale, or back
    private const float ShownWhenPressed = 2; // of the lower edge
    private const float BodilessDepth = 6; // how far a picture or a word sinks that has no edge to sink into
    private const float SidePadding = 24;
    private const float HoverLight = 0.06f;

    private ButtonStyle? _style;
    private SurfaceStyle? _hovered;
    private SurfaceStyle? _hoveredFrom;
    private bool _isPressed;
    private bool _isSinking;
    private float _sunk;
    private float _risen = 1;
    private float _side;
    private float? _off;

    /// <summary>A press that ended on the button.</summary>
    public event Action<Button>? Clicked;

    public ButtonStyle? Style
    {
        get => _style;
        set
        {
            _style = value;
            MarkChanged();
        }
    }

    /// <summary>The look of texts on it that have none of their own.</summary>
    internal TextStyle? TextStyle => Off switch
    {
        0 => _style?.Text,
        1 => _style?.OffText,
        _ => _style?.Text.Mix(_style.OffText, Off),
    };

    /// <summary>The size of icons on it that have none of their own.</summary>
    internal float IconSize => _style?.Icon ?? 0;

    /// <summary>How far it has turned pale, 0 to 1. One that just appears is as it is at once.</summary>
    internal float Off => _off ?? OffWhenStill;

    // An icon leaves as much room as its size asks for.
    private protected override float Space => Gap > 0 ? Gap : IconSize * 0.2f;

    private protected override float Sunk => _sunk * Depth;

    private protected override SurfaceStyle? ShownSurface
    {
        get
        {
            if (Body is not { } body) return null;
            var off = _style?.Off ?? body;
            if (Off == 1) return off;
            var surface = Host.Pointer.Hovered == this ? Light(body) : body;
            return Off == 0 ? surface : surface.Mix(off, Off);
        }
    }

    // What stands on the face stays in its middle, also when the face sinks.
    private protected override Vector4 Inner
    {
        get
        {
            float edge = Body?.Edge ?? 0;
            return Padding + new Vector4(_side, edge - Sunk, _side, Sunk);
        }
    }

    private SurfaceStyle? Body => _style?.Surface ?? Surface;

    private float OffWhenStill => IsInteractable ? 0 : 1;

    private float Depth => Body is { } body ? MathF.Max(0, body.Edge - ShownWhenPressed) : BodilessDepth;

    /// <summary>Presses it from code.</summary>
    public void Click()
    {
        if (!IsActiveAndEnabled || !IsUsable) return;
        Clicked?.Invoke(this);
        // Who listened may have removed it.
        if (!IsDestroyed) GetInParents<IButtonListener>()?.OnButtonEvent(this);
    }

    protected override void OnDisabled()
    {
        _isPressed = _isSinking = false;
        (_sunk, _risen, _off) = (0, 1, null);
        base.OnDisabled();
    }

    protected override void Update()
    {
        // To the end even when it was let go at once, so that the shortest tap is seen.
        if (_isSinking && _sunk < 1) Sink();
        else if (_isPressed) return;
        else if (_risen < 1) Rise();
    }

    // After everybody who may have switched it in the frame in which it appears.
    protected override void LateUpdate()
    {
        float step = (float)Host.Clock.UnscaledDeltaTime / OffTime;
        _off = Off + Math.Clamp(OffWhenStill - Off, -step, step);
    }

    protected internal override float Measure(int axis)
    {
        // Only letters need free sides: a button with nothing but an icon is square.
        _side = _style is not null && Padding == Vector4.Zero && Members.Exists(HasText) ? SidePadding : 0;
        float content = base.Measure(axis);
        if (_style is null) return content;
        return axis == 0 ? MathF.Max(content, _style.Height) : _style.Height;
    }

    protected internal override void OnPressed(Vector2 screen) => _isPressed = _isSinking = IsUsable;

    protected internal override void OnReleased(bool isClick)
    {
        _isPressed = false;
        if (isClick) Click();
    }

    private SurfaceStyle Light(SurfaceStyle surface)
    {
        if (_hovered is not null && _hoveredFrom == surface) return _hovered;
        _hoveredFrom = surface;
        return _hovered = surface with { Paint = surface.Paint with { Face = Color.Lerp(surface.Paint.Face, Color.White, HoverLight) } };
    }

    private void Sink()
    {
        (_sunk, _risen) = (MathF.Min(1, _sunk + ((float)Host.Clock.UnscaledDeltaTime / PressTime)), 0);
        MarkChanged();
    }

    private void Rise()
    {
        _isSinking = false;
        _risen = MathF.Min(1, _risen + ((float)Host.Clock.UnscaledDeltaTime / ReleaseTime));
        _sunk = 1 - EEase.OutBack.Evaluate(_risen);
        MarkChanged();
    }
}
