/*
 * Turns levels into forms, body parts and camera distance. ApplyAbility sets the level at which he
 * begins and brings the form into line with it; LevelUp and its relatives then climb from there,
 * and each new form goes through IncreaseTransformationLevel, which tells the match, refreshes the
 * skin and moves the camera. BaseStat holds the level and the form that these methods share, and
 * the ability table has to be read before anything here uses it.
 */
using System.Numerics;
using Coilrun.Ability;
using Coilrun.Field;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Snake;

/// <summary>Levels, forms and what the player's abilities do to them.</summary>
public sealed partial class PlayerSnake
{
    private static readonly Vector3 EffectOffset = new(0, 1.5f, 0);

    /// <summary>
    /// The part of a bonus level that is still owed, below 1 between calls of LevelUp as long as
    /// the bonus isn't negative.
    /// </summary>
    private float _exp;

    public void RefreshAbilityTable()
    {
        // Has to come first: ApplyAbility takes the start level and the mouth sizes from the table
        // that is read here.
        ReadAbilities();
        ApplyAbility();
    }

    public void ApplyAbility()
    {
        // The ability is cut to a whole number: with an upgrade level of 4 and an ability of 2.7
        // he begins at 4 + 2 + 1 = 7.
        int startLevel = UserDataManager.Upgrade.Level + (int)AbilityTable.GetValue(EAbilityType.StartLevel) + 1;
        BaseStat.SetLevelForExpander(startLevel);
        NamePlate?.UpdateText(PlateText(startLevel, BaseInfo.Name), bounce: false);
        // Counts thresholds up to the first one that is too high, so they must be in ascending
        // order. With 10, 30 and 60, a start level of 30 gives 2 forms.
        int forms = FieldConfig.TransformationLevels.TakeWhile(threshold => threshold <= startLevel).Count();
        // Forms are only climbed one at a time, never stepped down. If he has too many, he falls
        // back to none and the loop below climbs again, which also repeats the camera move of each
        // form.
        if (BaseStat.TransformationLevel > forms) ReturnToFirstForm();
        while (BaseStat.TransformationLevel < forms) IncreaseTransformationLevel(skipBounce: true, isPlayingInGame: false);
        ApplyMouth();
    }

    /// <summary>One level, and now and then another one from what experience adds.</summary>
    public override void LevelUp(bool skipBounce, bool skipUpdateTmp, bool isPlayingInGame)
    {
        // Fractions are carried over: with a bonus of 0.4, the third call reaches 1.2, gives one
        // level more and keeps 0.2. The extra levels leave the plate alone, since the last call
        // below writes the final level.
        _exp += AbilityTable.GetValue(EAbilityType.ExpUp);
        for (; _exp >= 1; _exp--) LevelUpThenCheckTransformation(skipBounce, true, BaseStat.Level + 1, isPlayingInGame);
        LevelUpThenCheckTransformation(skipBounce, skipUpdateTmp, BaseStat.Level + 1, isPlayingInGame);
    }

    /// <summary>Sets a level; at most one change of form comes with it.</summary>
    public void LevelUpThenCheckTransformation(bool skipBounce, bool skipRefreshUI, int addLevel, bool isPlayingInGame)
    {
        BaseStat.SetLevelForExpander(addLevel);
        _playerContext.OnChangeLevel?.Invoke(addLevel);
        var thresholds = FieldConfig.TransformationLevels;
        int form = BaseStat.TransformationLevel;
        // The number of forms reached is also the index of the next threshold, and the length
        // check stops him after the last form. With thresholds 10 and 20, a jump from level 5 to
        // 25 brings only the first form; the second comes with the next call.
        if (form < thresholds.Length && BaseStat.Level >= thresholds[form])
            IncreaseTransformationLevel(skipBounce, isPlayingInGame);
        if (!skipRefreshUI)
            NamePlate?.UpdateText(PlateText(BaseStat.Level, BaseInfo.Name), bounce: !skipBounce && !Head.IsCulling);
    }

    public void IncreaseTransformationLevel(bool skipBounce, bool isPlayingInGame)
    {
        // Raised before the callback, so that the match hears the number of the new form.
        int form = ++BaseStat.TransformationLevel;
        _playerContext.OnChangeTransformLevel?.Invoke(form, isPlayingInGame);
        Skin.RefreshSkin();
        if (!skipBounce)
        {
            FieldFXPool.Instance.TrySpawnFX(
                EFieldFXType.LevelUp, force: true, HeadPosition + EffectOffset, BaseStat.Scale * 4, Space.FromEuler(-90, 0, 0));
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Level_Up);
        }

        MoveCamera(FieldConfig.GetCameraOffset(form));
    }

    public override void TryBounceBody(bool skipBounceSoft, bool skipBounceForce)
    {
        // A new part is due only at multiples of ADD_BODY_UNIT; with a unit of 5, levels 6 to 9
        // end here. While he is shooting, the level doesn't matter.
        if (!Head.IsShooting && BaseStat.Level % FieldConfig.ADD_BODY_UNIT != 0) return;
        if (FieldConfig.MAX_PART_COUNT >= Parts.PartCount)
        {
            AddBody();
            if (!skipBounceForce) Parts.BounceBody();
        }
        else if (!skipBounceSoft || !skipBounceForce)
        {
            Parts.BounceBody();
        }
    }

    /// <summary>A level that was given, not earned by eating.</summary>
    public void TryAddBodyWithOutEXP()
    {
        // A gift may arrive after his death, when neither level nor body may change any more.
        if (IsDead) return;
        LevelUpThenCheckTransformation(true, false, BaseStat.Level + 1, true);
        ApplyStatByLevel();
        if (BaseStat.Level % FieldConfig.ADD_BODY_UNIT == 0 && Parts.PartCount <= FieldConfig.MAX_PART_COUNT) AddBody();
    }

    /// <summary>A level that was bought for all matches to come.</summary>
    public void AddStartLevel()
    {
        LevelUpThenCheckTransformation(skipBounce: false, skipRefreshUI: false, BaseStat.Level + 1, isPlayingInGame: false);
        ApplyStatByLevel();
    }

    /// <summary>Back to the size and speed of a first level. What his own level adds comes with the arena.</summary>
    public void ResetGrowth()
    {
        SetOrigin(BaseStat.OriginSpeed, speedScaler: 1);
        BaseStat.ScaleLevel = BaseStat.Level;
    }

    private void ReadAbilities()
    {
        Printer.Log("RefreshAbilityTable", "능력치 테이블 갱신");
        // A match that wants no abilities gets a new table instead of null, so readers need no
        // special case.
        AbilityTable = _playerContext.ApplyAbility ? PlayerAbilities.Read(EquipSkinID) : new AbilityTable();
    }

    private void ApplyMouth()
    {
        Mouth.SetMouthBonusSize(AbilityTable.GetValue(EAbilityType.FeedArea));
        Mouth.SetMouthBuffSize(AbilityTable.GetValue(EAbilityType.BoostBuff));
    }

    // He has put away what let him begin higher.
    private void ReturnToFirstForm()
    {
        BaseStat.TransformationLevel = 0;
        Skin.RefreshSkin();
        CameraManager.Instance.TargetOrthographicSize = FieldConfig.CAMERA_DEFAULT_ORTHOGRAPHIC_SIZE;
    }

    private void MoveCamera(float offset)
    {
        if (FieldConfig.IsDynamic) Host.Log.Warning($"TransformationCamera: {offset}");
        var camera = CameraManager.Instance;
        var way = new Vector3(0, offset, -offset);
        // In dynamic mode the offset replaces the camera's values, otherwise it is added to them:
        // 2 on a size of 10 gives 2 or 12. Because the added ones pile up, each form may move the
        // camera only once on the way up.
        camera.TargetOrthographicSize = FieldConfig.IsDynamic ? offset : camera.TargetOrthographicSize + offset;
        camera.FollowOffset = FieldConfig.IsDynamic ? way : camera.FollowOffset + way;
    }
}
