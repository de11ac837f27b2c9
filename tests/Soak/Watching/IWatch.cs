using Players;

namespace Soak.Watching;

/// <summary>Looks for one kind of trouble. What it remembers it keeps while the program is closed and opened again.</summary>
internal interface IWatch
{
    /// <summary>The program has just been started and shows its lobby.</summary>
    void OnStart(GameRun run);

    /// <summary>Asked in the idle lobby after each match. Each text is a finding.</summary>
    IEnumerable<string> FindAtHome(GameRun run);
}
