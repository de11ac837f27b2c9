using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Balance;

/// <summary>Where somebody plays, and with what.</summary>
/// <param name="Stage">Of a new player; any other goes on where he is.</param>
/// <param name="Upgrades">A new player's levels of each.</param>
/// <param name="Game">His own, if he isn't new.</param>
internal sealed record Beginning(int Stage = 0, int Upgrades = 0, SavedGame? Game = null)
{
    /// <summary>Leads him home, ready to start.</summary>
    public void Prepare(GameRun run)
    {
        if (Game is null)
        {
            foreach (var type in Enum.GetValues<EUpgradeType>()) UserDataManager.Upgrade.SetValue(type, Upgrades, autoSave: false);
            if (Stage > 1) run.GoToStage(Stage);
            return;
        }

        // Nothing of what happens now is kept, and writing takes its time.
        run.Host.StopSaving();
        Wardrobe.Dress();
        run.GoToStage(UserDataManager.Stage.StageNumber);
    }
}
