using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.UIv2;

namespace Ostrel.UI;

/// <summary>What a popup or the screen of a tab stands on, with its title on the upper edge.</summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class ScreenFrame : Component
{
    private const float HideTime = 0.15f; // seconds; that of the clip's state

    private bool _isLeaving;

    /// <summary>
    /// Told once, when the view has gone, whether it closed or was taken away: the moment to answer whoever waits for it.
    /// </summary>
    public event Action? Closed;

    /// <summary>None leaves the place free, for a view that writes its title itself.</summary>
    [Names("text")]
    public string? Title { get; init; }

    public SceneObject Plaque { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    /// <summary>Lets the view leave, with a movement if it has one, and removes it.</summary>
    public void Close()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        if (!IsActiveAndEnabled || Get<Animator>() is not { } animator)
        {
            RemoveView();
            return;
        }

        SetUsable(false);
        animator.Play("Hide");
        Tween.After(HideTime, RemoveView).TiedTo(this);
    }

    protected override void OnCreated()
    {
        Caption.Locale = Title;
        Plaque.SetActive(Title is not null);
    }

    protected override void OnEnabled() => SetUsable(true);

    protected override void OnDisabled() => TellClosed();

    // One that never showed isn't disabled either.
    protected override void OnDestroyed() => TellClosed();

    private void TellClosed()
    {
        var closed = Closed;
        Closed = null;
        closed?.Invoke();
    }

    private void RemoveView() => (GetInParents<UIBase>()?.SceneObject ?? SceneObject).Destroy();

    private void SetUsable(bool isUsable)
    {
        if (Get<CanvasGroup>() is { } group) group.IsInteractable = isUsable;
    }
}
