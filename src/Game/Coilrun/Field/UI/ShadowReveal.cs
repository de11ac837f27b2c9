using Coilrun.Skin;

namespace Coilrun.Field;

/// <summary>A skin that comes out of the shadow match by match.</summary>
/// <param name="Skin">Of which only the shape shows at first.</param>
/// <param name="Before">The share of it that was seen before this match, as the next one.</param>
/// <param name="After">With it.</param>
/// <param name="OnComplete">Offers it once all can be seen, and calls back when that is over. None while it takes more matches.</param>
public sealed record ShadowReveal(SkinItem Skin, float Before, float After, Action<Action>? OnComplete);
