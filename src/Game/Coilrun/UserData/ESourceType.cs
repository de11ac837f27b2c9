namespace Coilrun.UserData;

/// <summary>The screens whose visits are counted.</summary>
public enum ESourceType
{
    Shop,
    SkinShop,
    WorldRanking,
    GameModeButton,
    StepUp,
    Luckyspin,
    FeedShop,
}
