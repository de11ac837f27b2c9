using System.Globalization;
using System.Text.Json.Serialization;
using Coilrun.GlobalReward;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Luckyspin;

/// <summary>The wheels, and how often the player has turned them.</summary>
public sealed class LuckyspinModel : SingletonBase<LuckyspinModel>
{
    private const string FILE_NAME = "luckyspin";

    private static readonly LogClassPrinter Printer = new("LuckyspinModel", "#333333");
    private static readonly SaveFile<State> Saved = new(FILE_NAME);

    private readonly State _state = Saved.Load();
    private readonly List<LuckyspinRouletteInst> _instList = [];

    public LuckyspinModel()
    {
        var rows = LuckyspinRouletteData.GetDatasByGrade();
        foreach (var grade in EnumUtil.GetValues(ELuckyspinGrade.Unknown))
        {
            if (!rows.TryGetValue(grade, out var row))
            {
                Printer.Error("CreateInst", $"LuckyspinRouletteData 시트의 ({grade})에 대응되는 데이터가 존재하지 않습니다.");
                continue;
            }

            string key = ((int)grade).ToString(CultureInfo.InvariantCulture);
            if (!_state.RouletteDict.TryGetValue(key, out var state)) _state.RouletteDict[key] = state = new RouletteState();
            _instList.Add(new LuckyspinRouletteInst(row, state, GetSpinCount(grade), GetCooltime(grade)));
        }

        if (_state.WonItems.Count > 0) HandOverPrizes();
    }

    /// <summary>The player has turned a wheel before.</summary>
    public static bool IsExistAniSaveData => Saved.Exists;

    public static int GetSpinCount(ELuckyspinGrade grade) =>
        grade == ELuckyspinGrade.Special ? ConstVariables.SpecialRouletteCount : ConstVariables.NormalRouletteCount;

    public static TimeSpan GetCooltime(ELuckyspinGrade grade) =>
        grade == ELuckyspinGrade.Special ? ConstVariables.SpecialRouletteCooltime : ConstVariables.NormalRouletteCooltime;

    /// <summary>The wheels, in a new dictionary.</summary>
    public Dictionary<ELuckyspinGrade, ILuckyspinRouletteInst> GetInstDict() =>
        _instList.ToDictionary(static inst => inst.GradeType, static ILuckyspinRouletteInst (inst) => inst);

    /// <summary>None for a wheel that the table doesn't have.</summary>
    public LuckyspinRouletteInst? GetRouletteInst(ELuckyspinGrade grade) => _instList.Find(inst => inst.GradeType == grade);

    /// <summary>The first wheel that can still be turned today, and the last one when none can.</summary>
    public ELuckyspinGrade GetSpinableGradeType()
    {
        var shown = _instList.Find(static inst => inst.HasCount) ?? _instList.LastOrDefault();
        return shown?.GradeType ?? ELuckyspinGrade.Unknown;
    }

    public ELuckyspinResult CheckSpinable(ELuckyspinGrade grade)
    {
        if (GetRouletteInst(grade) is not { } roulette)
        {
            Printer.Error("CheckSpinable", $"Grade({grade})에 대응되는 룰렛이 존재하지 않습니다.");
            return ELuckyspinResult.Unknown;
        }

        if (!roulette.HasCount) return ELuckyspinResult.NotEnoughCount;
        return roulette.IsCooling ? ELuckyspinResult.Cooling : ELuckyspinResult.Success;
    }

    /// <summary>Draws a prize and counts the spin.</summary>
    public ILuckyspinItemInst? Spin(ELuckyspinGrade grade)
    {
        if (CheckSpinable(grade) != ELuckyspinResult.Success)
        {
            Printer.Error("Spin", "돌릴 수 없는 돌림판입니다.");
            return null;
        }

        if (GetRouletteInst(grade)?.Spin() is not { } item)
        {
            Printer.Error("Spin", "랜덤 픽에 실패했습니다.");
            return null;
        }

        Save();
        return item;
    }

    /// <summary>Lets the lobby treat its button as known.</summary>
    public void SkipOnboardingForCheat()
    {
        if (!Saved.Exists) Save();
    }

    // An older version kept here what it owed, and noted what the player had before it paid.
    private void HandOverPrizes()
    {
        foreach (var won in _state.WonItems)
        {
            var reward = Prizes.ToReward(won);
            if (won.Before == WonItem.NotBegun || OwedRewards.CountOf(reward.RewardType) <= won.Before)
                GlobalRewardManager.Instance.PromiseForLater(reward, Prizes.GetSource(won, won.IsRV));
        }

        _state.WonItems.Clear();
        Save();
    }

    private void Save() => Saved.Save(_state);

    private sealed class State
    {
        /// <summary>By the number of their grade.</summary>
        [JsonPropertyName("roulette_dict")]
        public Dictionary<string, RouletteState> RouletteDict { get; set; } = [];

        /// <summary>Of an older version; what is owed now stands in the list of all features.</summary>
        [JsonPropertyName("won_items")]
        public List<WonItem> WonItems { get; set; } = [];
    }
}
