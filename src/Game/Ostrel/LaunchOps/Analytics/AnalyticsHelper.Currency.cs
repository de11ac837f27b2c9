using Ostrel.Statics;

namespace Ostrel.LaunchOps.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Every coin and gem that comes or goes, and every look that is won.</summary>
    public static class Currency
    {
        /// <param name="sourceInfo">Where it comes from.</param>
        /// <param name="currencyType">Coins or gems.</param>
        /// <param name="coin">Coins among it.</param>
        /// <param name="gem">Gems among it.</param>
        /// <param name="rewardMultiple">By what a video multiplied the reward.</param>
        /// <param name="goldRushCoin">Coins that a gold rush brought.</param>
        public static void SendEvent_Get(
            SourceInfo sourceInfo, ECurrencyType currencyType, long coin, long gem, int rewardMultiple, long goldRushCoin) =>
            Send("Currency_Get", player =>
            [
                .. DescribeTotals(player),
                .. DescribeGain(sourceInfo),
                ("CurrencyType", (int)currencyType),
                ("GetCoins", coin),
                ("GetGems", gem),
                .. DescribeBalances(player),
                .. When(sourceInfo.Source == ECurrencySource.GameReward, ("GoldRushCoins", goldRushCoin)),
                .. When(sourceInfo.Source == ECurrencySource.RVReward && rewardMultiple > 1, ("RewardMultiple", rewardMultiple)),
            ]);

        /// <param name="sourceInfo">Where it goes.</param>
        /// <param name="currencyType">Coins or gems.</param>
        /// <param name="coin">Coins among it.</param>
        /// <param name="gem">Gems among it.</param>
        public static void SendEvent_Use(SourceInfo sourceInfo, ECurrencyType currencyType, long coin, long gem) =>
            Send("Currency_Use", player =>
            [
                .. DescribeTotals(player),
                ("UseType", (int)sourceInfo.Source),
                ("UseSubType", sourceInfo.Param1),
                ("UseTypeID", sourceInfo.Param2),
                ("CurrencyType", (int)currencyType),
                ("UseCoins", coin),
                ("UseGems", gem),
                .. DescribeBalances(player),
            ]);

        /// <param name="sourceInfo">Where it comes from.</param>
        /// <param name="skinType">Whose look it is.</param>
        /// <param name="skinID">Its id among those.</param>
        public static void SendEvent_Get_Skin(SourceInfo sourceInfo, EGainSkinType skinType, int skinID) =>
            Send("Get_Skin", player =>
            [
                .. DescribeGain(sourceInfo),
                ("SkinType", (int)skinType),
                ("SkinID", skinID),
                ("SkinCountSnake", player.SkinCount),
                ("SkinCountFeed", player.FeedCount),
            ]);

        private static (string Key, EventValue Value)[] DescribeTotals(IPlayerFacts player) =>
        [
            ("TotalCoinUse", player.GetTotalUse(ECurrencyType.Coin)),
            ("TotalCoinGet", player.GetTotalGet(ECurrencyType.Coin)),
            ("TotalGemUse", player.GetTotalUse(ECurrencyType.Gem)),
            ("TotalGemGet", player.GetTotalGet(ECurrencyType.Gem)),
        ];

        private static (string Key, EventValue Value)[] DescribeGain(SourceInfo sourceInfo) =>
        [
            ("GetType", (int)sourceInfo.Source),
            ("GetSubType", sourceInfo.Param1),
            ("GetTypeID", sourceInfo.Param2),
        ];

        private static (string Key, EventValue Value)[] DescribeBalances(IPlayerFacts player) =>
        [
            ("CurrentCoins", player.GetBalance(ECurrencyType.Coin)),
            ("CurrentGems", player.GetBalance(ECurrencyType.Gem)),
        ];

        private static (string Key, EventValue Value)[] When(bool isTold, (string Key, EventValue Value) value) =>
            isTold ? [value] : [];
    }
}
