using Engine;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>Says that something waits, and how many. A view hides the whole dot when nothing does.</summary>
public sealed class RedDot : Component
{
    private const int Most = 99;

    public Text Number { get; init; } = null!;

    /// <summary>Without a number for 0.</summary>
    public int Count { get; set; }

    public void Show(int count)
    {
        Count = count;
        SceneObject.SetActive(count > 0);
        ShowNumber();
    }

    protected override void OnEnabled() => ShowNumber();

    private void ShowNumber() => Number.Value = Count > 0 ? $"{Math.Min(Count, Most)}" : "";
}
