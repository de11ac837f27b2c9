namespace Ostrel.Util.Cheat.Context;

/// <summary>What every cheat has. Each kind is a record that adds what it calls.</summary>
public interface ICheatContext
{
    /// <summary>Unique in its group.</summary>
    string Name { get; }

    /// <summary>Seen on request.</summary>
    string Description { get; }

    /// <summary>What it calls, whatever its kind.</summary>
    Delegate OnCheatExecute { get; }

    E_CheatType CheatType { get; }
}
