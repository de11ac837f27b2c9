using Coilrun.Skin;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>A second life for a player who was eaten.</summary>
/// <param name="Type">What pays for it.</param>
/// <param name="KillerName">Who ate him.</param>
/// <param name="Killer">None when it was no snake.</param>
/// <param name="Player">What he wears himself.</param>
public sealed record ReviveOffer(EReviveType Type, string KillerName, SkinItem? Killer, SkinItem? Player);
