using Coilrun.GlobalReward;
using Coilrun.Mission;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>
/// Somebody who plays half an hour a day, leaves the packs alone and wants every skin. What he can spend on them is fixed. Which
/// ones he is given, and what the others cost, stands in the tables.
/// </summary>
internal sealed class Collector
{
    private const int MatchesADay = 12;
    private const int StagesADay = 4; // each with a roulette, as long as the tracks hold one
    private const int ChaptersADay = 2;
    private const int CoinsADay = 30_000;
    private const int GemsADay = 90;
    private const int VideosADay = 2; // for skins

    private int _chapters;
    private long _videos;

    /// <summary>How many skins came from where.</summary>
    public Dictionary<string, int> Finds { get; } = [];

    private static SkinShopManager Skins => SkinShopManager.Instance;

    public void LiveADay()
    {
        for (int i = 0; i < MatchesADay; i++) Count("shadow", SkinCustomer.LookIntoShadow);
        for (int i = 0; i < StagesADay; i++) Count("tracks", ClearStage);
        for (int i = 0; i < ChaptersADay; i++) Count("chapters", EndChapter);
        var (wallet, pay) = (UserDataManager.Wallet, new SourceInfo(ECurrencySource.Etc));
        wallet.UpdateCoin(CoinsADay, pay);
        wallet.UpdateGem(GemsADay, pay);
        _videos += VideosADay;
        Count("coins", () => SkinCustomer.Buy(ECurrencyType.Coin, wallet.Coin));
        Count("gems", () => SkinCustomer.Buy(ECurrencyType.Gem, wallet.Gem));
        Count("videos", () => _videos -= SkinCustomer.Buy(ECurrencyType.RV, _videos));
    }

    private static void ClearStage()
    {
        int stage = UserDataManager.Stage.StageNumber;
        UserDataManager.Stage.SetStage_Cheat(stage + 1);
        foreach (var reward in (ProgressData.GetDataList(stage) ?? []).SelectMany(static box => box.Rewards))
            TakeSkin(GlobalRewardInst.CreateCommonReward(reward.GlobalRewardType, reward.global_reward_value), ECurrencySource.Progress);
    }

    // Coins and gems are in what he has a day.
    private static void TakeSkin(GlobalRewardInst reward, ECurrencySource source)
    {
        if (reward.IsDrawn || reward.IsTargetSkin) GlobalRewardManager.Instance.GetReward(reward, new SourceInfo(source));
    }

    private void EndChapter()
    {
        var road = MissionChapterData.GetDataList();
        var bonus = MissionBonusChapterData.GetDataList();
        var chapter = _chapters < road.Count ? road[_chapters] : bonus[(_chapters - road.Count) % bonus.Count];
        _chapters++;
        if (chapter.RewardType == EMissionRewardType.Skin)
        {
            TakeSkin(GlobalRewardInst.CreateSkinReward(1, chapter.RewardIdentifier), ECurrencySource.Mission);
            return;
        }

        foreach (var row in GlobalBoxRewardData.GetDataList(chapter.RewardIdentifier) ?? [])
            TakeSkin(GlobalRewardInst.CreateRangeReward(row.RewardType, row.value_min, row.value_max), ECurrencySource.Mission);
    }

    private void Count(string source, Action find)
    {
        int before = Skins.HasSkinCount;
        find();
        Finds[source] = Finds.GetValueOrDefault(source) + Skins.HasSkinCount - before;
    }
}
