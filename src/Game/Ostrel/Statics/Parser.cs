using Engine;

namespace Ostrel.Statics;

/// <summary>The game's tables: each name and the row class that reads it.</summary>
public sealed class Parser : IParser
{
    private static readonly Dictionary<string, Action<string>> Tables = new()
    {
        [nameof(BalanceData_TimeAttack)] = DataBase.Parse<BalanceData_TimeAttack>,
        [nameof(BalanceData_TimeAttack_Dynamic)] = DataBase.Parse<BalanceData_TimeAttack_Dynamic>,
        [nameof(BoostChanceData)] = DataBase.Parse<BoostChanceData>,
        [nameof(BoostItemBuff)] = DataBase.Parse<BoostItemBuff>,
        [nameof(BoostRVBuff)] = DataBase.Parse<BoostRVBuff>,
        [nameof(BoostRVTime)] = DataBase.Parse<BoostRVTime>,
        [nameof(BossFightData)] = DataBase.Parse<BossFightData>,
        [nameof(ChallengeFloorData)] = DataBase.Parse<ChallengeFloorData>,
        [nameof(ChallengeMissionData)] = DataBase.Parse<ChallengeMissionData>,
        [nameof(ChallengeModeData)] = DataBase.Parse<ChallengeModeData>,
        [nameof(ChallengeRankingData)] = DataBase.Parse<ChallengeRankingData>,
        [nameof(ChallengeRankingRewardData)] = DataBase.Parse<ChallengeRankingRewardData>,
        [nameof(ChallengeRankingScoreData)] = DataBase.Parse<ChallengeRankingScoreData>,
        [nameof(ChallengeRewardData)] = DataBase.Parse<ChallengeRewardData>,
        [nameof(DISWPData)] = DataBase.Parse<DISWPData>,
        [nameof(FeedAbilityData)] = DataBase.Parse<FeedAbilityData>,
        [nameof(FeedData)] = DataBase.Parse<FeedData>,
        [nameof(FeedShopData)] = DataBase.Parse<FeedShopData>,
        [nameof(FieldFeedSpawnData)] = DataBase.Parse<FieldFeedSpawnData>,
        [nameof(FieldItemSpawnData)] = DataBase.Parse<FieldItemSpawnData>,
        [nameof(FlowEventData)] = DataBase.Parse<FlowEventData>,
        [nameof(FrameData)] = DataBase.Parse<FrameData>,
        [nameof(FreeSkinTrialData)] = DataBase.Parse<FreeSkinTrialData>,
        [nameof(FreeSkinTrialGoupData)] = DataBase.Parse<FreeSkinTrialGoupData>,
        [nameof(GoldRushConfig)] = DataBase.Parse<GoldRushConfig>,
        [nameof(GoldRushData)] = DataBase.Parse<GoldRushData>,
        [nameof(HalfTimeRewardData)] = DataBase.Parse<HalfTimeRewardData>,
        [nameof(LobbyCoinData)] = DataBase.Parse<LobbyCoinData>,
        [nameof(Locale)] = DataBase.Parse<Locale>,
        [nameof(NameData)] = DataBase.Parse<NameData>,
        [nameof(NationData)] = DataBase.Parse<NationData>,
        [nameof(NationSkinData)] = DataBase.Parse<NationSkinData>,
        [nameof(ObstacleConceptData)] = DataBase.Parse<ObstacleConceptData>,
        [nameof(ObstacleSpawnData)] = DataBase.Parse<ObstacleSpawnData>,
        [nameof(RemoteConfig)] = DataBase.Parse<RemoteConfig>,
        [nameof(SensoryFeedbackData)] = DataBase.Parse<SensoryFeedbackData>,
        [nameof(ShadowRewardData)] = DataBase.Parse<ShadowRewardData>,
        [nameof(ShopIapData)] = DataBase.Parse<ShopIapData>,
        [nameof(ShopIgpData)] = DataBase.Parse<ShopIgpData>,
        [nameof(SkinAbilityData)] = DataBase.Parse<SkinAbilityData>,
        [nameof(SkinData)] = DataBase.Parse<SkinData>,
        [nameof(SkinGachaData)] = DataBase.Parse<SkinGachaData>,
        [nameof(SkinGachaGroupData)] = DataBase.Parse<SkinGachaGroupData>,
        [nameof(SkinGroupData)] = DataBase.Parse<SkinGroupData>,
        [nameof(SkinShopData)] = DataBase.Parse<SkinShopData>,
        [nameof(SkinSlotData)] = DataBase.Parse<SkinSlotData>,
        [nameof(StageData)] = DataBase.Parse<StageData>,
        [nameof(StageThemeData)] = DataBase.Parse<StageThemeData>,
    };

    /// <summary>The names of all tables.</summary>
    public static IReadOnlyCollection<string> Names => Tables.Keys;

    public void ParseStatic(string key, string jsonString)
    {
        if (Tables.TryGetValue(key, out var parse)) parse(jsonString);
        else Host.Current.Log.Error($"Static - {key}: 알 수 없는 테이블입니다.");
    }
}
