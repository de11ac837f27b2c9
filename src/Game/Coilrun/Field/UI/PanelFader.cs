using System.Numerics;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>Lets the panels of a match fade while a head swims under them.</summary>
public sealed class PanelFader(Func<IReadOnlyList<Vector2>> getHeads)
{
    private const float FadedAlpha = 0.3f;
    private const float FadeSpeed = 5; // a second

    private readonly List<(RectTransform Place, CanvasGroup Group)> _panels = [];

    public void Add(RectTransform place) => _panels.Add((place, place.Get<CanvasGroup>() ?? place.SceneObject.Add<CanvasGroup>()));

    public void Update(float seconds)
    {
        var heads = getHeads();
        foreach (var (place, group) in _panels)
        {
            float step = (Hides(place, heads) ? -FadeSpeed : FadeSpeed) * seconds;
            group.Alpha = Math.Clamp(group.Alpha + step, FadedAlpha, 1);
        }
    }

    private static bool Hides(RectTransform panel, IReadOnlyList<Vector2> heads)
    {
        for (int i = 0; i < heads.Count; i++)
            if (panel.Covers(heads[i])) return true;
        return false;
    }
}
