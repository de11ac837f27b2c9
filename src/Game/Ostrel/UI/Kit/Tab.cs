using System.Numerics;
using Engine;
using Engine.Content;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>One tab of the bar at the bottom of the lobby: only its picture, until it is open.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class Tab : Component
{
    private const float OpenScale = 84 / 68f;
    private const float LockedAlpha = 0.3f;

    private static readonly Vector2 Resting = new(0, 9);
    private static readonly Vector2 Lifted = new(0, 44);

    private bool _isOpen;
    private bool _isLocked;

    /// <summary>None for a tab whose view writes its name itself.</summary>
    [Names("text")]
    public string? Title { get; init; }

    public bool IsOpen
    {
        get => _isOpen;
        set
        {
            _isOpen = value;
            Refresh();
        }
    }

    public bool IsLocked
    {
        get => _isLocked;
        set
        {
            _isLocked = value;
            Refresh();
        }
    }

    /// <summary>Shown while it is open, below the picture.</summary>
    public SceneObject Body { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    /// <summary>Holds the picture.</summary>
    public CanvasGroup Icon { get; init; } = null!;

    public SceneObject Lock { get; init; } = null!;

    public RedDot Dot { get; init; } = null!;

    /// <summary>How many things wait in it.</summary>
    public int Count { get; init; }

    protected override void OnCreated()
    {
        if (Title is not null) Caption.Locale = Title;
        Dot.Show(Count);
    }

    protected override void OnEnabled() => Refresh();

    private void Refresh()
    {
        if (!IsActiveAndEnabled) return;
        Body.SetActive(IsOpen);
        Caption.SceneObject.SetActive(IsOpen);
        Lock.SetActive(IsLocked);
        Icon.Alpha = IsLocked ? LockedAlpha : 1;
        var place = (RectTransform)Icon.Transform;
        place.AnchoredPosition = IsOpen ? Lifted : Resting;
        place.LocalScale = new Vector3(IsOpen ? OpenScale : 1);
    }
}
