using Coilrun.FreeSkinTrial;
using Coilrun.SeasonEvent.Christmas;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What events add to a match.</summary>
public sealed partial class FieldManager
{
    private static bool IsChristmas => ChristmasEventManager.Instance.IsLive;

    private void TryStartFreeSkinItemSpawn()
    {
        if (!FreeSkinTrialManager.Instance.CheckTrial()) return;
        Printer.Log("TryStartFreeSkinItemSpawn", "이번 판에 스킨체험 아이템이 등장합니다.");
        Spawner.StartSpawnFreeSkinItem(_player);
    }

    private void OnGetEventItem(EFieldItemType itemType)
    {
        if (itemType == EFieldItemType.FreeSkinTrial)
        {
            Spawner.StopSpawnTrialSkin();
        }
        else
        {
            float most = DataBase.Get<ChristmasEventConfig>(ChristmasEventConfig.ITEM_REMOVE_GET_COUNT)?.value ?? 0;
            if (itemType != EFieldItemType.ChristmasBauble || _player.EventItemCount < most) return;
            Spawner.StopSpawnEventItem();
        }

        // One is enough, or all that he can carry: the others go.
        FieldItemPool.Instance.ReturnAll(itemType);
    }
}
