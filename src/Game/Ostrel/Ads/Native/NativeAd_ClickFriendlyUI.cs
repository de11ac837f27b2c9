using Engine;

namespace Ostrel.Ads.Native;

/// <summary>Marks what lies over the world and lets clicks through: one on it may be meant for a board behind it.</summary>
public sealed class NativeAd_ClickFriendlyUI : Component;
