using Coilrun.UserData;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CoinReward;

/// <summary>The amounts of coins by which offers and rewards are measured.</summary>
public sealed class CoinRewardManager : SingletonBase<CoinRewardManager>
{
    private const long MostForStage = 5_000_000;

    public long GetValue(ECoinRewardType type) => GetValue(type, UserDataManager.Stage.StageNumber);

    public long GetValue(ECoinRewardType type, int stage)
    {
        switch (type)
        {
            case ECoinRewardType.StageBased:
                return Math.Min(((stage - 1L) * 500) + 2500, MostForStage);
            case ECoinRewardType.UpgradeBased:
                var upgrade = UserDataManager.Upgrade;
                long levels = (long)upgrade.Level + upgrade.Speed + upgrade.Item;
                // One and a half times what the next upgrade costs on average, at 1000 coins for each level.
                return (long)Math.Floor(((levels * 1000) + 3000) / 3 * 1.5);
            default:
                throw new ArgumentException($"{type}이 정의되어있지 않습니다.");
        }
    }
}
