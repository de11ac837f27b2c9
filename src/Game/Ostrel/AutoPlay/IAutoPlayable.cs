namespace Ostrel.AutoPlay;

/// <summary>What a player that plays by itself can handle.</summary>
public interface IAutoPlayable
{
    /// <summary>Higher ones are handled first.</summary>
    int GetOrder();

    bool IsActive();

    bool IsReady();

    /// <summary>Plays it and calls back when done.</summary>
    void AutoPlay(Action doneCallback);
}
