namespace Coilrun.Shop.UI;

/// <summary>The gems that the player can take today.</summary>
/// <param name="IsFree">The first ones; the others cost a video each.</param>
/// <param name="GemCount">How many he gets next.</param>
/// <param name="VideosLeft">How often he can still watch today.</param>
/// <param name="VideoCount">How often he can each day.</param>
public readonly record struct DailyGemOffer(bool IsFree, int GemCount, int VideosLeft, int VideoCount);
