using System.Collections;
using Engine;

namespace Ostrel.Util;

/// <summary>Shows other objects a frame after it is enabled and hides them as soon as it is disabled.</summary>
public sealed class VisibleFollower : Component
{
    /// <summary>Whom it shows and hides; entries may be empty.</summary>
    public IReadOnlyList<SceneObject?> Followers { get; set; } = [];

    public void SetVisibleFollowers(bool visible)
    {
        foreach (var follower in Followers)
            if (!follower.IsGone()) follower.SetActive(visible);
    }

    protected override void OnEnabled() => StartRoutine(Co_Show());

    protected override void OnDisabled()
    {
        StopRoutines();
        SetVisibleFollowers(false);
    }

    private IEnumerator Co_Show()
    {
        yield return null;
        SetVisibleFollowers(true);
    }
}
