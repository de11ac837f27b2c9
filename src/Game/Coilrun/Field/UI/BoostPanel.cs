using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The corner of a match in which boosts are offered, and shown as long as they run.</summary>
public sealed class BoostPanel : BoostPanel_Base
{
    private BoostPanelContext? _context;
    private Func<bool>? _isPaused;

    /// <summary>Set by the template like what follows.</summary>
    public IReadOnlyList<BoostButton> Buttons { get; init; } = [];

    public IReadOnlyList<BoostSign> Signs { get; init; } = [];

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
    }
}
