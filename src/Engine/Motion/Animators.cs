/*
 * Advances the listed animators once per Step, then drops those no longer busy. The IsListed flag
 * lets Join refuse a duplicate without searching, so it must change together with the list.
 */
namespace Engine.Motion;

/// <summary>The animators that have something to do. One that has come to rest costs nothing.</summary>
internal sealed class Animators(Host host)
{
    private readonly List<Animator> _busy = [];

    public void Join(Animator animator)
    {
        if (animator.IsListed) return;
        animator.IsListed = true;
        _busy.Add(animator);
    }

    public void Step()
    {
        // The count is fixed beforehand, so an animator joining during Advance waits for the next
        // Step.
        for (int i = 0, count = _busy.Count; i < count; i++)
        {
            if (!_busy[i].IsActiveAndEnabled) continue;
            try
            {
                _busy[i].Advance(host.Clock.DeltaTime);
            }
            catch (Exception e) when (host.Survives(e, _busy[i]))
            {
            }
        }

        _busy.RemoveAll(Leaves);
    }

    private static bool Leaves(Animator animator)
    {
        if (animator.IsBusy) return false;
        animator.IsListed = false;
        return true;
    }
}
