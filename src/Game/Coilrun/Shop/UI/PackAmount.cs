using Engine;
using Engine.UI;

namespace Coilrun.Shop.UI;

/// <summary>How many coins or gems a pack holds, and that the first one holds twice as many.</summary>
public sealed class PackAmount : Component
{
    /// <summary>What the player gets.</summary>
    public Text Total { get; init; } = null!;

    /// <summary>What he would get the second time, crossed out.</summary>
    public Text Usual { get; init; } = null!;

    /// <summary>Shows while both differ.</summary>
    public IReadOnlyList<SceneObject> Bonus { get; init; } = [];

    public void Show(long usual, long bonus, Func<long, string> write)
    {
        (Usual.Value, Total.Value) = (write(usual), write(usual + bonus));
        foreach (var part in Bonus) part.SetActive(bonus > 0);
    }
}
