/*
 * Lists a cheat that is only read: LiveText calls OnUpdate at once and then repeatedly, so that
 * callback should stay cheap.
 */
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed class CheatItemLabel : BehaviourBase
{
    public CheatHeader Header { get; init; } = null!;

    public LiveText Label { get; init; } = null!;

    public void Init(CheatLabelContext cheatContext)
    {
        Header.Init(cheatContext.Name, cheatContext.Description);
        Label.Show(cheatContext.OnUpdate);
    }
}
