using Coilrun.FreeSkinTrial;
using Coilrun.SessionEvent.Restaurant;
using Ostrel.BuildTools;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What events add to a match.</summary>
public sealed partial class FieldManager
{
    // From its beginning to its pay: a winter may end in between.
    private bool _isChristmas;

    // The duel isn't a meal.
    private void AddRestaurantScore(ERestaurantEventScoreType scoreType)
    {
        if (!_bossFighted) RestaurantEventManager.Instance.AddPlayerScore(scoreType, Player.HeadPosition, Player.BaseStat.Scale);
    }

    private void TryStartFreeSkinItemSpawn()
    {
        var trials = FreeSkinTrialManager.Instance;
        trials.SetLocalAttemptCountUp();
        if (!(BuildSetting.IS_DEV && trials.IsActiveFreeSkinItem) && !trials.CheckTrial()) return;
        Printer.Log("TryStartFreeSkinItemSpawn", "이번 판에 스킨체험 아이템이 등장합니다.");
        Spawner.StartSpawnFreeSkinItem(Player);
    }

    private void OnGetEventItem(EFieldItemType itemType)
    {
        switch (itemType)
        {
            case EFieldItemType.FreeSkinTrial:
                Spawner.StopSpawnTrialSkin();
                _skinTrial.Begin();
                break;
            case EFieldItemType.ChristmasBauble:
                _uiManager?.UpdateEventItemCount(Player.HeadPosition, Player.EventItemCount);
                float most = DataBase.Get<ChristmasEventConfig>(ChristmasEventConfig.ITEM_REMOVE_GET_COUNT)?.value ?? 0;
                if (Player.EventItemCount < most) return;
                Spawner.StopSpawnEventItem();
                break;
            default:
                return;
        }

        // One is enough, or all that he can carry: the others go.
        FieldItemPool.Instance.ReturnAll(itemType);
    }

    /// <summary>A skin that was only tried on is offered before the result.</summary>
    private void OfferTrialSkin()
    {
        if (Player.IsEquipFreeSkin) FreeSkinTrialManager.Instance.ShowOfferView();
        else OnShowResult();
    }
}
