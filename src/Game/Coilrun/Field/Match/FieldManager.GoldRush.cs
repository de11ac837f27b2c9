using Coilrun.GoldRush;

namespace Coilrun.Field;

/// <summary>The gold rush that a match may be.</summary>
public sealed partial class FieldManager
{
    private bool _isGoldRush;

    // Before the match counts as a try of its stage.
    private void StartGoldRush() => _isGoldRush = new GoldRushManager().TryStartGoldRush(
        _snakes.Enemies, Spawner.SpawnCoin, () => Spawner.StartSpawnCoinBox(Player, DynamicWall), Player.BaseInfo.HeadTF);
}
