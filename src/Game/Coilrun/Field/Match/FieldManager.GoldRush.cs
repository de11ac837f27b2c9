using Coilrun.GoldRush;

namespace Coilrun.Field;

/// <summary>The gold rush that a match may be.</summary>
public sealed partial class FieldManager
{
    private bool _isGoldRush;

    // Before the match counts as a try of its stage.
    private void StartGoldRush() => _isGoldRush = new GoldRushManager().TryStartGoldRush(
        _enemies, Spawner.SpawnCoin, () => Spawner.StartSpawnCoinBox(_player, DynamicWall), _player.BaseInfo.HeadTF);
}
