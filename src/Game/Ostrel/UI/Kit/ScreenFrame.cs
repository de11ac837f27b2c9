using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>What a popup or the screen of a tab stands on, with its title on the upper edge.</summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class ScreenFrame : Component
{
    private const float HideTime = 0.15f; // seconds; that of the clip's state

    private Action? _hidden;

    /// <summary>None leaves the place free, for a view that writes its title itself.</summary>
    [Names("text")]
    public string? Title { get; init; }

    public SceneObject Plaque { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    /// <summary>Leaves with a movement. Without waiting for it when the view goes before.</summary>
    /// <param name="hidden">Called once: the moment to remove the view.</param>
    public void Hide(Action hidden)
    {
        _hidden += hidden;
        if (!IsActiveAndEnabled)
        {
            TellHidden();
            return;
        }

        if (Get<CanvasGroup>() is { } group) group.IsInteractable = false;
        Get<Animator>()?.Play("Hide");
        Tween.After(HideTime, TellHidden).TiedTo(this);
    }

    protected override void OnEnabled()
    {
        Caption.Locale = Title;
        Plaque.SetActive(Title is not null);
        if (Get<CanvasGroup>() is { } group) group.IsInteractable = true;
    }

    protected override void OnDisabled() => TellHidden();

    private void TellHidden()
    {
        var hidden = _hidden;
        _hidden = null;
        hidden?.Invoke();
    }
}
