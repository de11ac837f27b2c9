using Coilrun.AdBreak;
using Coilrun.CoinReward;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>The prize in the middle of a match. On even days fire and ice come in its place.</summary>
internal static class HalfTimes
{
    public static void Take(int stage)
    {
        if (User.LocalNow.Day % 2 == 0 || StageData.GetData(stage)!.adbreak_intervals.Length == 0) return;
        var model = new HalfTimeModel();
        model.PickReward(1);
        if (model.RewardData is not { } row) return;
        var (amount, source) = (row.GetRewardValue(CoinRewardManager.Instance.GetValue), new SourceInfo(ECurrencySource.HalfTime));
        if (row.RewardType <= EHalfTimeRewardType.Coin_StageBased) UserDataManager.Wallet.UpdateCoin(amount, source);
        else if (row.RewardType == EHalfTimeRewardType.Gem) UserDataManager.Wallet.UpdateGem(amount, source);
    }
}
