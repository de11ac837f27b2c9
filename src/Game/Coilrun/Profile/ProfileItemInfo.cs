namespace Coilrun.Profile;

/// <summary>The saved choice of a picture. Skins and feed looks may have the same number.</summary>
public sealed record ProfileItemInfo(EProfileItemType Type, int ID);
