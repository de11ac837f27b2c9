/*
 * Puts the missions into the lobby as a tab without state of its own: what it answers and does
 * comes from the shared MissionManager.
 */
using Coilrun.Lobby;
using Engine.UI;

namespace Coilrun.Mission;

/// <summary>The missions as a tab of the lobby.</summary>
internal sealed class MissionTab : ILobbyTab
{
    public bool IsUnlocked => MissionManager.Instance.CompletedMissionViewShowCount > 0;

    public bool HasNews => MissionManager.Instance.IsClaimMission;

    public void Show(RectTransform screen, object? identifier) => MissionManager.Instance.Show(screen);

    public void Hide() => MissionManager.Instance.Hide();
}
