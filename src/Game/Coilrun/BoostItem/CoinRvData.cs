using Ostrel.Statics;

namespace Coilrun.BoostItem;

/// <summary>What an offer of coins for a video is worth.</summary>
/// <param name="RewardType">The amount that it is measured by.</param>
/// <param name="Multiplier">How many times that.</param>
public sealed record CoinRvData(ECoinRewardType RewardType, float Multiplier);
