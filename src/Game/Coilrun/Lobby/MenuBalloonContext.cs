using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>What a balloon asks and calls.</summary>
/// <param name="IsPurchased">Whether the player owns a pack.</param>
/// <param name="ShowPackage">Opens the shop where that pack is sold.</param>
public sealed record MenuBalloonContext(Func<EProductName, bool> IsPurchased, Action<EProductName> ShowPackage);
