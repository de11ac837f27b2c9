using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>What the boosts on the screen of a match ask and call.</summary>
/// <param name="OnClick">Shows the video for a boost, and answers whether it was earned.</param>
/// <param name="GetLevels">How many levels a video gives now.</param>
/// <param name="GetShareLeft">How much is left of a boost that runs, 1 to 0.</param>
public sealed record BoostPanelContext(
    Action<EBoostType, Action<bool>> OnClick, Func<int> GetLevels, Func<EBoostType, float> GetShareLeft);
