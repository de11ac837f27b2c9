using Engine.UI;

namespace Coilrun.Field;

/// <summary>Lets the panels of a match fade while a head swims under them.</summary>
public sealed class PanelFader(Func<IReadOnlyList<HeadInView>> getHeads)
{
    private const float FadedAlpha = 0.3f;
    private const float ReadableAlpha = 0.6f;
    private const float FadeSpeed = 5; // a second

    private readonly List<Panel> _panels = [];
    private RectTransform? _held;
    private float _heldSeconds;

    /// <param name="place">The place of the panel.</param>
    /// <param name="room">So far from it a head is still half hidden.</param>
    /// <param name="staysReadable">Whether it fades less, and only for heads that he has to see.</param>
    public void Add(RectTransform place, float room = 0, bool staysReadable = false) =>
        _panels.Add(new Panel(place, place.Get<CanvasGroup>() ?? place.SceneObject.Add<CanvasGroup>(), room, staysReadable));

    /// <summary>Keeps a panel fully visible for a moment in which it says something.</summary>
    public void Hold(RectTransform place, float seconds) => (_held, _heldSeconds) = (place, seconds);

    public void Update(float seconds)
    {
        _heldSeconds -= seconds;
        var heads = getHeads();
        foreach (var panel in _panels)
        {
            bool isHeld = panel.Place == _held && _heldSeconds > 0;
            float step = (!isHeld && panel.Hides(heads) ? -FadeSpeed : FadeSpeed) * seconds;
            panel.Group.Alpha = Math.Clamp(panel.Group.Alpha + step, panel.StaysReadable ? ReadableAlpha : FadedAlpha, 1);
        }
    }

    private sealed record Panel(RectTransform Place, CanvasGroup Group, float Room, bool StaysReadable)
    {
        public bool Hides(IReadOnlyList<HeadInView> heads)
        {
            var area = Place.Rect.Grow(Room);
            for (int i = 0; i < heads.Count; i++)
                if ((heads[i].IsVital || !StaysReadable) && area.Contains(Place.ToLocal(heads[i].Place))) return true;
            return false;
        }
    }
}
