using Engine;
using Engine.Motion;

namespace Coilrun.Luckyspin.UI;

/// <summary>Lets a view come and go, at once or with a movement.</summary>
public sealed class SimpleViewAnimator : Component
{
    private const string ANI_SHOW = "Show";
    private const string ANI_SHOWING = "Showing";
    private const string ANI_HIDE = "Hide";
    private const string ANI_HIDING = "Hiding";

    /// <summary>Has a state for each of the four.</summary>
    public Animator Animator { get; init; } = null!;

    public bool IsShow { get; private set; }

    public void Show(bool isImmediate)
    {
        if (IsShow) return;
        IsShow = true;
        Animator.Play(isImmediate ? ANI_SHOW : ANI_SHOWING);
    }

    public void Hide(bool isImmediate)
    {
        if (!IsShow) return;
        IsShow = false;
        Animator.Play(isImmediate ? ANI_HIDE : ANI_HIDING);
    }
}
