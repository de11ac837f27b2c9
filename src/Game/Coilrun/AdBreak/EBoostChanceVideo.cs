namespace Coilrun.AdBreak;

/// <summary>What the video of the boost chance gives. Any other number gives nothing.</summary>
public enum EBoostChanceVideo
{
    WeaponAndLevels = 0,
    Levels = 1,
    Weapon = 2,
}
