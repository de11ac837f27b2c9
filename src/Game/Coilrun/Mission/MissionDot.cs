using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Mission;

/// <summary>A mission of the chapter, seen from afar: its number, or a check.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class MissionDot : Component
{
    public Text Number { get; init; } = null!;

    public Box Check { get; init; } = null!;

    public void Show(int number, bool isDone)
    {
        Number.Value = $"{number}";
        Check.SceneObject.SetActive(isDone);
    }
}
