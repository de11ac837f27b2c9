using System.Numerics;
using Engine;
using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The corner of a match in which boosts are offered, and shown as long as they run.</summary>
public sealed class BoostPanel : BoostPanel_Base
{
    private const float Room = 24; // to the stick
    private const float MoveSpeed = 12; // share of the way in a second

    private BoostPanelContext? _context;
    private Func<bool>? _isPaused;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<BoostButton> Buttons { get; init; } = [];

    public IReadOnlyList<BoostSign> Signs { get; init; } = [];

    /// <summary>It stands wherever the player presses, and nothing may lie on it.</summary>
    public Joystick? Joystick { get; init; }

    /// <summary>How far the column is from the lower edge when the stick leaves room.</summary>
    public float UsualHeight { get; init; }

    public void Init(BoostPanelContext context, Func<bool> isPaused) => (_context, _isPaused) = (context, isPaused);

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
        if (Joystick is null) return;
        float way = HeightBeside(Joystick.Area) - RTF_Column.AnchoredPosition.Y;
        if (way != 0) RTF_Column.AnchoredPosition += new Vector2(0, way * Math.Min(1, MoveSpeed * Host.Clock.DeltaTime));
    }

    // Over the stick, when that stands where the column would be.
    private float HeightBeside(Rect stick)
    {
        var screen = ((RectTransform)Transform).Rect;
        float left = screen.Right + RTF_Column.AnchoredPosition.X - RTF_Column.Width - Room;
        float bottom = stick.Y - screen.Y, top = bottom + stick.Height;
        bool isFree = stick.Right < left || top + Room < UsualHeight || bottom - Room > UsualHeight + RTF_Column.Height;
        return isFree ? UsualHeight : top + Room;
    }
}
