namespace Ostrel.Util.Cheat.Context;

/// <summary>What the console shows of a cheat. Each kind adds what it calls.</summary>
public interface ICheatContext
{
    string Name { get; }

    string Description { get; }

    E_CheatType CheatType { get; }
}
