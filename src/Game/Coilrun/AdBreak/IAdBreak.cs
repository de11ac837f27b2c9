using Engine;

namespace Coilrun.AdBreak;

/// <summary>A break in the middle of a match. One kind of it serves the whole run.</summary>
public interface IAdBreak
{
    /// <summary>The player has tried often enough to meet it.</summary>
    bool IsLive { get; }

    void Init();

    /// <param name="intervals">The seconds of play at which it comes, as the stage's row writes them.</param>
    void SetIntervals(string intervals);

    void OnStartGame(AdBreakMatch match, AlarmView? alarm);

    void OnEndGame();

    /// <summary>Opens it at once.</summary>
    void ShowForCheat(Transform viewParent);
}
