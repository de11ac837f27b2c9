namespace Economy;

/// <summary>How well somebody plays, as the simulated players of matches do.</summary>
public enum ESkill
{
    Careless,
    Decent,
    Good,
}
