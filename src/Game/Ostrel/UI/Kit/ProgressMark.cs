using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>A step on the way of a <see cref="ProgressBar"/>: what waits there, and a check once it is reached.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class ProgressMark : Component
{
    /// <summary>The value of the bar at which it stands.</summary>
    public float Value { get; set; }

    public SceneObject Reached { get; init; } = null!;

    public SceneObject Waiting { get; init; } = null!;

    internal void Show(float value, float goal)
    {
        var place = (RectTransform)Transform;
        place.AnchorMin = place.AnchorMax = new Vector2(goal > 0 ? Value / goal : 1, 0.5f);
        Reached.SetActive(value >= Value);
        Waiting.SetActive(value < Value);
    }
}
