using Engine.UI;

namespace Services.Ads;

/// <summary>Where a strip lies.</summary>
/// <param name="Edge">The edge or corner of the screen that it holds to.</param>
/// <param name="Width">In units of the canvas; none is as wide as the screen.</param>
public sealed record BannerPlace(EAnchor Edge, float? Width = null);
