using System.Numerics;
using Engine;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The corner of a match in which boosts are offered, and shown as long as they run.</summary>
public sealed class BoostPanel : BoostPanel_Base
{
    private const float RiseSpeed = 1800; // units a second
    private const float UpperPanels = 290; // units that they take of the screen

    private BoostPanelContext? _context;
    private Func<bool>? _isPaused;
    private float _lowest;
    private float _bottom;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<BoostButton> Buttons { get; init; } = [];

    public IReadOnlyList<BoostSign> Signs { get; init; } = [];

    /// <summary>Everything stands clear of the thumb that holds it, or held it last.</summary>
    public Joystick? Stick { get; init; }

    public void Init(BoostPanelContext context, Func<bool> isPaused)
    {
        (_context, _isPaused) = (context, isPaused);
        _lowest = _bottom = RTF_Corner.AnchoredPosition.Y;
    }

    public void ShowButton(EBoostType type, float lifeTime)
    {
        if (_context is null || _isPaused is null) return;
        foreach (var button in Buttons)
            if (button.Type == type)
                button.Show(lifeTime, type == EBoostType.Level ? _context.GetLevels() : null, _isPaused, _context.OnClick);
    }

    protected override void Update()
    {
        if (_context is null) return;
        // Every frame, and a list behind an interface makes a new object for each walk with foreach.
        for (int i = 0; i < Signs.Count; i++) Signs[i].Refresh(_context.GetShareLeft(Signs[i].Type));
        MakeRoomForThumb();
        var at = RTF_Corner.AnchoredPosition;
        if (at.Y != _bottom)
            RTF_Corner.AnchoredPosition = at with { Y = MathF.Min(_bottom, at.Y + (RiseSpeed * Host.Clock.DeltaTime)) };
    }

    // What somebody may be about to press comes down again only when all of it is gone.
    private void MakeRoomForThumb()
    {
        var size = RTF_Corner.Size;
        if (size.Y <= 0) _bottom = _lowest;
        else if (Stick is { TakenAt: { } taken, HeldAt: { } held })
        {
            var panel = (RectTransform)Transform;
            var shown = new Rect(panel.Rect.Right + RTF_Corner.AnchoredPosition.X - size.X, panel.Rect.Y + _bottom, size.X, size.Y);
            ReadOnlySpan<Vector2> thumbs = [panel.ToLocal(taken), panel.ToLocal(held)];
            if (!BoostPlaceRules.IsInTheWay(shown, thumbs)) return;
            var lowest = shown with { Y = panel.Rect.Y + _lowest };
            _bottom = BoostPlaceRules.Raise(lowest, thumbs, panel.Rect.Top - UpperPanels).Y - panel.Rect.Y;
        }
    }
}
