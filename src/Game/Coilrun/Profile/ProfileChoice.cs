using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>A picture or a frame that the player owns.</summary>
/// <param name="Picture">What it shows.</param>
/// <param name="IsNew">He hasn't chosen it yet.</param>
/// <param name="IsChosen">It is his now.</param>
/// <param name="Choose">Makes it his.</param>
public sealed record ProfileChoice(Picture? Picture, ESkinGrade Grade, bool IsNew, bool IsChosen, Action Choose);
