using Engine;
using Players;

namespace Soak.Visits;

/// <summary>Goes through the screens beside the main road, as a curious player does.</summary>
/// <param name="chance">What he decides by.</param>
internal sealed class Visitor(Chance chance)
{
    /// <summary>Starts and ends in the lobby's Home.</summary>
    public void Visit(GameRun run) => run.Run(chance.Range(0.5f, 1f));
}
