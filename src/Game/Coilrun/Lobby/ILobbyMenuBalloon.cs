namespace Coilrun.Lobby;

/// <summary>A speech balloon over a tab of the bar. While it shows, it takes the tab's press.</summary>
public interface ILobbyMenuBalloon
{
    bool IsActive { get; }

    void Init(MenuBalloonContext context);

    /// <summary>The player has come home.</summary>
    /// <param name="attemptCount">How many matches he has played.</param>
    void Refresh(int attemptCount);

    /// <summary>The tab was pressed.</summary>
    void Mark();
}
