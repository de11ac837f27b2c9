using Engine.Overlay;

namespace Coilrun.AdBreak;

/// <summary>A prize on the strip.</summary>
/// <param name="ID">The number of its row.</param>
/// <param name="Amount">As the card writes it.</param>
/// <param name="HasArrow">Something grows by it.</param>
public sealed record HalfTimeCard(int ID, Picture? Icon, string Amount, bool HasArrow);
