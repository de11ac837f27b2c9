using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Engine.UI;

namespace Players;

/// <summary>What there is in one match. An arena holds thousands of things, so they are searched for rarely.</summary>
public sealed class Sight(Host host)
{
    private const double SearchInterval = 1.5; // seconds

    // They stay the same for a whole match.
    private readonly List<EnemySnake> _rivals = host.FindAll<EnemySnake>();
    private Joystick? _stick;
    private Transform? _itemsParent;
    private List<FieldItem> _items = [];
    private double _nextSearch = double.NegativeInfinity;

    /// <summary>Those that live.</summary>
    public IEnumerable<EnemySnake> Rivals => _rivals.Where(static rival => !rival.IsDead);

    public bool IsStickHeld => (_stick ??= host.FindAll<Joystick>().FirstOrDefault()) is { IsHeld: true };

    /// <summary>What can be eaten now.</summary>
    public IEnumerable<FieldItem> FindItems()
    {
        double now = host.Clock.RealTime;
        if (now >= _nextSearch)
        {
            _nextSearch = now + SearchInterval;
            // They lie side by side: looking through all that hangs below them took a tenth of a match's time.
            _itemsParent ??= host.FindAll<FieldItem>().FirstOrDefault()?.Transform.Parent;
            _items = [.. (_itemsParent?.Children ?? []).Select(static child => child.Get<FieldItem>()).OfType<FieldItem>()];
        }

        return _items.Where(static item => item.IsActiveAndEnabled);
    }
}
