using Coilrun.UserData;
using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Every coin and gem that comes or goes.</summary>
    public static class Currency
    {
        public static void SendEvent_Get(
            SourceInfo sourceInfo, ECurrencyType currencyType, long coin, long gem, int rewardMultiple, long goldRushCoin)
        {
            var values = GenerateTotals();
            values["GetType"] = (int)sourceInfo.Source;
            values["GetSubType"] = sourceInfo.Param1;
            values["GetTypeID"] = sourceInfo.Param2;
            values["CurrencyType"] = (int)currencyType;
            values["GetCoins"] = coin;
            values["GetGems"] = gem;
            AddBalances(values);
            if (sourceInfo.Source == ECurrencySource.GameReward) values["GoldRushCoins"] = goldRushCoin;
            if (sourceInfo.Source == ECurrencySource.RVReward && rewardMultiple > 1) values["RewardMultiple"] = rewardMultiple;
            SendEvent("Currency_Get", values);
        }

        public static void SendEvent_Use(SourceInfo sourceInfo, ECurrencyType currencyType, long coin, long gem)
        {
            var values = GenerateTotals();
            values["UseType"] = (int)sourceInfo.Source;
            values["UseSubType"] = sourceInfo.Param1;
            values["UseTypeID"] = sourceInfo.Param2;
            values["CurrencyType"] = (int)currencyType;
            values["UseCoins"] = coin;
            values["UseGems"] = gem;
            AddBalances(values);
            SendEvent("Currency_Use", values);
        }

        private static Dictionary<string, object> GenerateTotals()
        {
            var values = GenerateCommonParams();
            values["TotalCoinUse"] = UserDataManager.Wallet.Total_Coin_Use;
            values["TotalCoinGet"] = UserDataManager.Wallet.Total_Coin_Get;
            values["TotalGemUse"] = UserDataManager.Wallet.Total_Gem_Use;
            values["TotalGemGet"] = UserDataManager.Wallet.Total_Gem_Get;
            return values;
        }

        private static void AddBalances(Dictionary<string, object> values)
        {
            values["CurrentCoins"] = UserDataManager.Wallet.Coin;
            values["CurrentGems"] = UserDataManager.Wallet.Gem;
        }
    }
}
