using System.Numerics;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>Lets the panels of a match fade while a head swims under them.</summary>
public sealed class PanelFader(Func<IReadOnlyList<Vector2>> getHeads)
{
    private const float FadedAlpha = 0.3f;
    private const float FadeSpeed = 5; // a second

    private readonly List<(RectTransform Place, CanvasGroup Group, float Room)> _panels = [];
    private RectTransform? _held;
    private float _heldSeconds;

    /// <param name="place">The place of the panel.</param>
    /// <param name="room">So far from it a head is still half hidden.</param>
    public void Add(RectTransform place, float room = 0) =>
        _panels.Add((place, place.Get<CanvasGroup>() ?? place.SceneObject.Add<CanvasGroup>(), room));

    /// <summary>Keeps a panel fully visible for a moment in which it says something.</summary>
    public void Hold(RectTransform place, float seconds) => (_held, _heldSeconds) = (place, seconds);

    public void Update(float seconds)
    {
        _heldSeconds -= seconds;
        var heads = getHeads();
        foreach (var (place, group, room) in _panels)
        {
            bool isHeld = place == _held && _heldSeconds > 0;
            float step = (!isHeld && Hides(place, room, heads) ? -FadeSpeed : FadeSpeed) * seconds;
            group.Alpha = Math.Clamp(group.Alpha + step, FadedAlpha, 1);
        }
    }

    private static bool Hides(RectTransform panel, float room, IReadOnlyList<Vector2> heads)
    {
        var area = panel.Rect.Grow(room);
        for (int i = 0; i < heads.Count; i++)
            if (area.Contains(panel.ToLocal(heads[i]))) return true;
        return false;
    }
}
