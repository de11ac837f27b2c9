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

    private Tween? _leaving;

    /// <summary>
    /// Told once, when the view has gone, whether it closed or was taken away: the moment to answer whoever waits for it.
    /// </summary>
    public event Action? Closed;

    /// <summary>Whether a closed view is only put away, to be shown again.</summary>
    public bool IsKept { get; init; }

    /// <summary>None leaves the place free, for a view that writes its title itself.</summary>
    [Names("text")]
    public string? Title { get; init; }

    public SceneObject Plaque { get; init; } = null!;

    public Text Caption { get; init; } = null!;

    /// <summary>Whether it neither comes nor goes at the moment.</summary>
    public bool IsStill => IsActiveAndEnabled && _leaving is null && Get<Animator>() is null or { NormalizedTime: >= 1 };

    private SceneObject View => GetInParents<UIBase>()?.SceneObject ?? SceneObject;

    /// <summary>Shows a kept view, also one that is still on its way out.</summary>
    public void Show()
    {
        if (_leaving is not null) View.SetActive(false);
        View.SetActive(true);
    }

    /// <summary>Lets the view leave, with a movement if it has one, and removes it.</summary>
    public void Close()
    {
        if (_leaving is not null) return;
        if (!IsActiveAndEnabled || Get<Animator>() is not { } animator)
        {
            RemoveView();
            return;
        }

        SetUsable(false);
        animator.Play("Hide");
        _leaving = Tween.After(HideTime, RemoveView).TiedTo(this);
    }

    protected override void OnCreated()
    {
        Caption.Locale = Title;
        Plaque.SetActive(Title is not null);
    }

    protected override void OnEnabled() => SetUsable(true);

    protected override void OnDisabled()
    {
        _leaving?.Stop();
        _leaving = null;
        TellClosed();
    }

    // One that never showed isn't disabled either.
    protected override void OnDestroyed() => TellClosed();

    private void TellClosed()
    {
        var closed = Closed;
        Closed = null;
        closed?.Invoke();
    }

    private void RemoveView()
    {
        if (IsKept) View.SetActive(false);
        else View.Destroy();
    }

    private void SetUsable(bool isUsable)
    {
        if (Get<CanvasGroup>() is { } group) group.IsInteractable = isUsable;
    }
}
