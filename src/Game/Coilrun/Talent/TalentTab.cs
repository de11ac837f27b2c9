/*
 * Passes the lobby's calls to the TalentManager singleton and keeps no state; it counts as
 * unlocked once a normal talent is bought.
 */
using Coilrun.Lobby;
using Engine.UI;

namespace Coilrun.Talent;

/// <summary>The talents as a tab of the lobby.</summary>
internal sealed class TalentTab : ILobbyTab
{
    public bool IsUnlocked => !TalentManager.Instance.NeedGuide;

    public bool HasNews => TalentManager.Instance.IsAnyPurchasable();

    public void Show(RectTransform screen, object? identifier) => TalentManager.Instance.Show(screen);

    public void Hide() => TalentManager.Instance.Hide();
}
