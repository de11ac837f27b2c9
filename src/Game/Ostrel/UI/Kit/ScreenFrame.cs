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

    /// <summary>Leaves with a movement, if it has one.</summary>
    /// <param name="hidden">Called once, also when the view goes before: the moment to remove it.</param>
    public void Hide(Action hidden)
    {
        _hidden += hidden;
        if (!IsActiveAndEnabled || Get<Animator>() is not { } animator)
        {
            TellHidden();
            return;
        }

        SetUsable(false);
        animator.Play("Hide");
        Tween.After(HideTime, TellHidden).TiedTo(this);
    }

    protected override void OnCreated()
    {
        Caption.Locale = Title;
        Plaque.SetActive(Title is not null);
    }

    protected override void OnEnabled() => SetUsable(true);

    protected override void OnDisabled() => TellHidden();

    private void SetUsable(bool isUsable)
    {
        if (Get<CanvasGroup>() is { } group) group.IsInteractable = isUsable;
    }

    private void TellHidden()
    {
        var hidden = _hidden;
        _hidden = null;
        hidden?.Invoke();
    }
}
