using System.Collections;

namespace Coilrun.Snake;

public abstract partial class BaseSnake
{
    // More growth steps than that in one frame would be felt.
    private const int MostStepsPerFrame = 60;

    /// <summary>One growth step, usually with a level.</summary>
    public void TryAddBody(bool levelUp, bool skipBounceSoft, bool skipBounceForce, bool skipUpdateTmp)
    {
        if (IsDead) return;
        if (levelUp) LevelUp(skipBounceForce, skipUpdateTmp, isPlayingInGame: true);
        ApplyStatByLevel();
        TryBounceBody(skipBounceSoft, skipBounceForce);
    }

    public void LevelUpWithOutAddBody(bool skipBounceForce, bool skipUpdateTmp, bool isPlayingInGame)
    {
        LevelUp(skipBounceForce, skipUpdateTmp, isPlayingInGame);
        ApplyStatByLevel();
    }

    /// <summary>What a level adds to speed and size, as far as the match lets snakes grow.</summary>
    public void ApplyStatByLevel()
    {
        if (!FieldConfig.IsDynamic)
        {
            if (BaseStat.Scale.X <= BaseStat.GrowMaxScale) UpgradeBaseStat();
        }
        else if (BaseStat.GetScaleLevelMax() < BaseStat.Level)
        {
            // The size waits for the map to grow.
            BaseStat.UpdateSpeed();
        }
        else
        {
            UpgradeBaseStat();
        }
    }

    /// <summary>The growth with which a player enters an arena of fixed size.</summary>
    public void ApplyBaseStat()
    {
        float steps = Math.Min(BaseStat.GrowMaxScale, BaseStat.Level);
        for (int taken = 0; taken < steps; taken++) UpgradeBaseStat();
    }

    public void SetLevel(int level)
    {
        BaseStat.SetLevelForExpander(level);
        NamePlate?.UpdateText(PlateText(level, BaseInfo.Name), bounce: false);
    }

    /// <summary>Catches up with the size that a bigger map allows.</summary>
    public void NormalizeScaleLevel(int targetScaleLevel)
    {
        int steps = Math.Min(BaseStat.Level, targetScaleLevel) - BaseStat.ScaleLevel;
        if (steps <= 0) return;
        BaseStat.ScaleLevel = targetScaleLevel;
        if (!IsDead) StartRoutine(Co_Upgrade(steps));
    }

    protected void UpgradeBaseStat()
    {
        BaseStat.UpdateSpeed();
        Parts.PartDistance += BaseStat.LevelUpScale;
        BaseStat.SetScale(BaseStat.Scale + BaseStat.LevelUpScaleVector);
    }

    private IEnumerator Co_Upgrade(int steps)
    {
        for (int taken = 1; taken <= steps; taken++)
        {
            UpgradeBaseStat();
            if (taken % MostStepsPerFrame == 0 && taken < steps) yield return null;
        }
    }
}
