using System.Globalization;
using System.Text.Json.Serialization;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Luckyspin;

/// <summary>The wheels, and the prizes that the player was promised until he has them.</summary>
public sealed class LuckyspinModel : SingletonBase<LuckyspinModel>
{
    private const string FILE_NAME = "luckyspin";

    private static readonly LogClassPrinter _printer = new("LuckyspinModel", "#333333");
    private static readonly SaveFile<State> Saved = new(FILE_NAME);

    private readonly State _state = Saved.Load();
    private readonly List<LuckyspinRouletteInst> _instList = [];
    private readonly Queue<WonItem> _found;

    public LuckyspinModel()
    {
        var rows = LuckyspinRouletteData.GetDatasByGrade();
        foreach (var grade in EnumUtil.GetValues(ELuckyspinGrade.Unknown))
        {
            if (!rows.TryGetValue(grade, out var row))
            {
                _printer.Error("CreateInst", $"LuckyspinRouletteData 시트의 ({grade})에 대응되는 데이터가 존재하지 않습니다.");
                continue;
            }

            string key = ((int)grade).ToString(CultureInfo.InvariantCulture);
            if (!_state.RouletteDict.TryGetValue(key, out var state)) _state.RouletteDict[key] = state = new RouletteState();
            _instList.Add(new LuckyspinRouletteInst(row, state, GetSpinCount(grade), GetCooltime(grade)));
        }

        SettleBegun();
        _found = new Queue<WonItem>(_state.WonItems);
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
            _printer.Error("CheckSpinable", $"Grade({grade})에 대응되는 룰렛이 존재하지 않습니다.");
            return ELuckyspinResult.Unknown;
        }

        if (!roulette.HasCount) return ELuckyspinResult.NotEnoughCount;
        return roulette.IsCooling ? ELuckyspinResult.Cooling : ELuckyspinResult.Success;
    }

    /// <summary>
    /// Draws a prize. It is the player's from now on, however the game ends: he gets it when the wheel stands, or when he next
    /// comes home.
    /// </summary>
    /// <param name="grade">Which wheel.</param>
    /// <param name="isRV">Whether he watched a video for it.</param>
    public WonItem? Spin(ELuckyspinGrade grade, bool isRV)
    {
        if (CheckSpinable(grade) != ELuckyspinResult.Success)
        {
            _printer.Error("Spin", "돌릴 수 없는 돌림판입니다.");
            return null;
        }

        if (GetRouletteInst(grade)?.Spin() is not { } item)
        {
            _printer.Error("Spin", "랜덤 픽에 실패했습니다.");
            return null;
        }

        var won = new WonItem { ID = item.ID, RewardType = item.RewardType, RewardValue = item.RewardValue, IsRV = isRV };
        _state.WonItems.Add(won);
        Save();
        return won;
    }

    /// <summary>The next of the prizes that an earlier run left behind.</summary>
    public WonItem? TakeFound() => _found.TryDequeue(out var won) ? won : null;

    /// <summary>
    /// Call it before a prize is granted. The prize and this file can't be written at once; should the game end between the two,
    /// the next start sees by what the player has whether he got it.
    /// </summary>
    public void BeginGrant(WonItem won)
    {
        won.Before = CountOf(won.RewardType);
        Save();
    }

    /// <summary>The player has it.</summary>
    public void EndGrant(WonItem won)
    {
        _state.WonItems.Remove(won);
        Save();
    }

    /// <summary>Lets the lobby treat its button as known.</summary>
    public void SkipOnboardingForCheat()
    {
        if (!Saved.Exists) Save();
    }

    // More of it than before means that one was granted. What can be granted twice without harm needs no count.
    private static long CountOf(ELuckyspinReward type) => type switch
    {
        ELuckyspinReward.Coin_Fixed or ELuckyspinReward.Coin_UpgradeBased or ELuckyspinReward.Coin_StageBased =>
            UserDataManager.Wallet.Total_Coin_Get,
        ELuckyspinReward.Gem => UserDataManager.Wallet.Total_Gem_Get,
        ELuckyspinReward.Skin_Random => SkinShopManager.Instance.HasSkinCount,
        ELuckyspinReward.Upgrade_Level => UserDataManager.Upgrade.Level,
        ELuckyspinReward.Upgrade_Speed => UserDataManager.Upgrade.Speed,
        ELuckyspinReward.Upgrade_Item => UserDataManager.Upgrade.Item,
        _ => 0,
    };

    // What the player has tells of a grant only until he earns more: the answer is written down at once.
    private void SettleBegun()
    {
        if (!_state.WonItems.Exists(static won => won.Before != WonItem.NotBegun)) return;
        _state.WonItems.RemoveAll(static won => won.Before != WonItem.NotBegun && CountOf(won.RewardType) > won.Before);
        foreach (var won in _state.WonItems) won.Before = WonItem.NotBegun;
        Save();
    }

    private void Save() => Saved.Save(_state);

    private sealed class State
    {
        /// <summary>By the number of their grade.</summary>
        [JsonPropertyName("roulette_dict")]
        public Dictionary<string, RouletteState> RouletteDict { get; set; } = [];

        [JsonPropertyName("won_items")]
        public List<WonItem> WonItems { get; set; } = [];
    }
}
