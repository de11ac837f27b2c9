using System.Numerics;
using Coilrun.FreeSkinTrial;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Snake;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What events add to a match.</summary>
public sealed partial class FieldManager
{
    private const string PATH_FIELD_FX_SNOW = "Field/FieldFX/FX_Snow";

    private static readonly Vector3 AboveHead = new(0, 10, 0);
    private static readonly Quaternion Falling = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);

    // From its beginning to its pay: a winter may end in between.
    private bool _isChristmas;

    // Only at home: a match has enough to look at.
    private Transform? _eventFX;

    private void LetItSnow(PlayerSnake player)
    {
        if (ChristmasEventManager.Instance.IsLive)
            _eventFX = ObjectUtil.LoadAndInstantiate<Transform>(PATH_FIELD_FX_SNOW, player.BaseInfo.HeadTF, AboveHead, null, Falling);
    }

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
