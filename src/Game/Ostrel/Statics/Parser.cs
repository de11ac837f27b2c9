using Engine;

namespace Ostrel.Statics;

/// <summary>The game's tables: each name and the row class that reads it.</summary>
public sealed class Parser : IParser
{
    private static readonly Dictionary<string, Action<string>> Tables = new()
    {
        [nameof(ATDProgressPanelData)] = DataBase.Parse<ATDProgressPanelData>,
        [nameof(ATDSkinRewardData)] = DataBase.Parse<ATDSkinRewardData>,
        [nameof(ATDWeeklyPanelData)] = DataBase.Parse<ATDWeeklyPanelData>,
        [nameof(AchievementData)] = DataBase.Parse<AchievementData>,
        [nameof(AchievementReward)] = DataBase.Parse<AchievementReward>,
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
        [nameof(ChristmasEventConfig)] = DataBase.Parse<ChristmasEventConfig>,
        [nameof(ChristmasShopData)] = DataBase.Parse<ChristmasShopData>,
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
        [nameof(GlobalBoxRewardData)] = DataBase.Parse<GlobalBoxRewardData>,
        [nameof(GoldRushConfig)] = DataBase.Parse<GoldRushConfig>,
        [nameof(GoldRushData)] = DataBase.Parse<GoldRushData>,
        [nameof(HalfTimeRewardData)] = DataBase.Parse<HalfTimeRewardData>,
        [nameof(LeaderBoardConfig)] = DataBase.Parse<LeaderBoardConfig>,
        [nameof(LeaderBoardGradeData)] = DataBase.Parse<LeaderBoardGradeData>,
        [nameof(LeaderBoardRankingData)] = DataBase.Parse<LeaderBoardRankingData>,
        [nameof(LeaderBoardRewardData)] = DataBase.Parse<LeaderBoardRewardData>,
        [nameof(LeaderBoardScoreData)] = DataBase.Parse<LeaderBoardScoreData>,
        [nameof(LobbyButtonData)] = DataBase.Parse<LobbyButtonData>,
        [nameof(LobbyCoinData)] = DataBase.Parse<LobbyCoinData>,
        [nameof(Locale)] = DataBase.Parse<Locale>,
        [nameof(LuckyspinItemData)] = DataBase.Parse<LuckyspinItemData>,
        [nameof(LuckyspinRouletteData)] = DataBase.Parse<LuckyspinRouletteData>,
        [nameof(MissionBonusChapterData)] = DataBase.Parse<MissionBonusChapterData>,
        [nameof(MissionChapterData)] = DataBase.Parse<MissionChapterData>,
        [nameof(MissionData)] = DataBase.Parse<MissionData>,
        [nameof(NameData)] = DataBase.Parse<NameData>,
        [nameof(NationData)] = DataBase.Parse<NationData>,
        [nameof(NationSkinData)] = DataBase.Parse<NationSkinData>,
        [nameof(ObstacleConceptData)] = DataBase.Parse<ObstacleConceptData>,
        [nameof(ObstacleSpawnData)] = DataBase.Parse<ObstacleSpawnData>,
        [nameof(PiggybankIAPData)] = DataBase.Parse<PiggybankIAPData>,
        [nameof(PiggybankRVData)] = DataBase.Parse<PiggybankRVData>,
        [nameof(PiggybankTimeData)] = DataBase.Parse<PiggybankTimeData>,
        [nameof(ProgressData)] = DataBase.Parse<ProgressData>,
        [nameof(PublicBoxRewardData)] = DataBase.Parse<PublicBoxRewardData>,
        [nameof(RemoteConfig)] = DataBase.Parse<RemoteConfig>,
        [nameof(RestaurantEventConfig)] = DataBase.Parse<RestaurantEventConfig>,
        [nameof(RestaurantRewardData)] = DataBase.Parse<RestaurantRewardData>,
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
        [nameof(StepUpBoxProbData)] = DataBase.Parse<StepUpBoxProbData>,
        [nameof(StepUpBoxRewardData)] = DataBase.Parse<StepUpBoxRewardData>,
        [nameof(StepUpRewardConfig)] = DataBase.Parse<StepUpRewardConfig>,
        [nameof(StepUpRewardData)] = DataBase.Parse<StepUpRewardData>,
        [nameof(SubStepUpRewardData)] = DataBase.Parse<SubStepUpRewardData>,
        [nameof(TalentItemData)] = DataBase.Parse<TalentItemData>,
        [nameof(TalentViewOrderData)] = DataBase.Parse<TalentViewOrderData>,
    };

    /// <summary>The names of all tables.</summary>
    public static IReadOnlyCollection<string> Names => Tables.Keys;

    public void ParseStatic(string key, string jsonString)
    {
        if (Tables.TryGetValue(key, out var parse)) parse(jsonString);
        else Host.Current.Log.Error($"Static - {key}: 알 수 없는 테이블입니다.");
    }
}
