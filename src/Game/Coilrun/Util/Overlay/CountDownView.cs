using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Counts down to the start of a match.</summary>
public sealed class CountDownView : CountDownView_Base
{
    // The movement tells this number when it is over.
    private const int EndEvent = 1;

    public AnimationTrigger StartAniTrigger { get; init; } = null!;

    public void Init(Action? callback) => StartAniTrigger.AddAction(EndEvent, () =>
    {
        callback?.Invoke();
        ObjectUtil.SafeDestroy(this);
    });
}
