using System.Collections;
using System.Numerics;
using Coilrun.FreeSkinTrial;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.SessionEvent.Restaurant;
using Coilrun.Skin;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What events add to a match.</summary>
public sealed partial class FieldManager
{
    private const double DressingTime = 2.6; // seconds
    private const string PATH_FIELD_FX_SNOW = "Field/FieldFX/FX_Snow";

    private static readonly Vector3 AboveHead = new(0, 10, 0);
    private static readonly Quaternion Falling = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);

    // From its beginning to its pay: a winter may end in between.
    private bool _isChristmas;

    // Only at home: a match has enough to look at.
    private Transform? _eventFX;

    // It is on its way to him.
    private SkinItem? _skinToTry;

    private void LetItSnow()
    {
        if (ChristmasEventManager.Instance.IsLive)
            _eventFX = ObjectUtil.LoadAndInstantiate<Transform>(PATH_FIELD_FX_SNOW, _player.BaseInfo.HeadTF, AboveHead, null, Falling);
    }

    // The duel isn't a meal.
    private void AddRestaurantScore(ERestaurantEventScoreType scoreType)
    {
        if (!_bossFighted) RestaurantEventManager.Instance.AddPlayerScore(scoreType, _player.HeadPosition, _player.BaseStat.Scale);
    }

    private void TryStartFreeSkinItemSpawn()
    {
        var trials = FreeSkinTrialManager.Instance;
        trials.SetLocalAttemptCountUp();
        if (!(BuildSetting.IS_DEV && trials.IsActiveFreeSkinItem) && !trials.CheckTrial()) return;
        Printer.Log("TryStartFreeSkinItemSpawn", "이번 판에 스킨체험 아이템이 등장합니다.");
        Spawner.StartSpawnFreeSkinItem(_player);
    }

    private void OnGetEventItem(EFieldItemType itemType)
    {
        switch (itemType)
        {
            case EFieldItemType.FreeSkinTrial:
                Spawner.StopSpawnTrialSkin();
                TryOnSkin();
                break;
            case EFieldItemType.ChristmasBauble:
                _uiManager?.UpdateEventItemCount(_player.HeadPosition, _player.EventItemCount);
                float most = DataBase.Get<ChristmasEventConfig>(ChristmasEventConfig.ITEM_REMOVE_GET_COUNT)?.value ?? 0;
                if (_player.EventItemCount < most) return;
                Spawner.StopSpawnEventItem();
                break;
            default:
                return;
        }

        // One is enough, or all that he can carry: the others go.
        FieldItemPool.Instance.ReturnAll(itemType);
    }

    private void TryOnSkin()
    {
        var trials = FreeSkinTrialManager.Instance;
        if (trials.GetRandomSkinItem(_player.EquipSkinID) is not { } skin) return;
        trials.SetDailyTrialCountUp();
        _player.SetFreeSkinFlag(true, skin.ID);
        _skinToTry = skin;
        StartRoutine(Co_TryOnSkin(skin));
    }

    private IEnumerator Co_TryOnSkin(SkinItem skin)
    {
        var (scale, up) = (_player.BaseStat.Scale, new Vector3(0, 2, 0));
        var effect = FieldFXPool.Instance.Spawn(EFieldFXType.FreeSkinEquip, _player.HeadPosition - up, scale * 2, Quaternion.Identity);
        if (effect is FreeSkinTrialEquipFX dressing)
        {
            dressing.Show(skin);
            dressing.SetFollowTF(_player.BaseInfo.HeadTF, scale);
        }

        yield return CoroutineUtil.WaitForSeconds(DressingTime);
        while (IsPaused || _player.IsDead) yield return null;
        if (_isClosed) yield break;
        FieldFXPool.Instance.TrySpawnFX(EFieldFXType.FreeSkinItemGet, _player.HeadPosition + up, _player.BaseStat.Scale * 2.5f, force: false);
        PutOnTrialSkin();
    }

    private void PutOnTrialSkin()
    {
        if (_skinToTry is { } skin) _player.TryOn(skin);
        _skinToTry = null;
    }

    /// <summary>A skin that was only tried on is offered before the result.</summary>
    private void OfferTrialSkin()
    {
        if (_player.IsEquipFreeSkin) FreeSkinTrialManager.Instance.ShowOfferView();
        else OnShowResult();
    }
}
