using Coilrun.SessionEvent.Piggybank;

namespace Coilrun.Shop.UI;

/// <summary>The way from the shop to the piggy bank.</summary>
/// <param name="GetModel">The bank; none while there is nothing to enter.</param>
/// <param name="Open">Leaves the shop for it.</param>
public sealed record PiggybankEntry(Func<PiggybankModel?> GetModel, Action Open);
