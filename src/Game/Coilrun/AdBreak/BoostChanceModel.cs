using Coilrun.Util;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>The weapons of the boost chance, and the one that was drawn last.</summary>
public sealed class BoostChanceModel
{
    private static readonly LogClassPrinter Printer = new("BoostChanceModel", "#fff8dc");

    private readonly float _addLevelPercent = RemoteConfig.BC_LEVELUP_PERCENT.RemoteConfigAsInt() * 0.01f;
    private readonly int _addLevelMax = RemoteConfig.BC_LEVELUP_MAX.RemoteConfigAsInt();

    /// <summary>What the video gives.</summary>
    public EBoostChanceVideo Video { get; } = (EBoostChanceVideo)RemoteConfig.AB_BC_RV.RemoteConfigAsInt();

    /// <summary>The cards of this round.</summary>
    public IReadOnlyList<BoostChanceData> RewardDatas { get; private set; } = [];

    public BoostChanceData? RewardData { get; private set; }

    public void PickReward(int round)
    {
        RewardDatas = BoostChanceData.GetDataList(round) ?? [];
        var picker = new WeightedRandomPicker<BoostChanceData>();
        foreach (var row in RewardDatas) picker.Add(row, row.weight);
        RewardData = RewardDatas.Count > 0 ? picker.RandomPick() : null;
        Printer.Log("PickReward", $"라운드{round}에 지급될 보상 타입 : {RewardData?.RewardType}");
    }

    /// <summary>What the drawn card shoots.</summary>
    /// <param name="isUpgrade">Better, by a video.</param>
    public BoostChanceWeapon? GetWeapon(bool isUpgrade) =>
        RewardData is { } drawn ? BoostChanceWeapon.Of(drawn, RewardDatas, isUpgrade) : null;

    public int GetRvAddedLevel(int playerLevel) => AdBreakRules.GetAddedLevels(playerLevel, _addLevelPercent, _addLevelMax);
}
