namespace Coilrun.BossFight;

/// <summary>How the last fight of a match is staged.</summary>
public enum EBossFightType
{
    Unknown = 0,
    Default = 1,
    Balance = 2,
}
