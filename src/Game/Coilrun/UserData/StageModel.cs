using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>How far the player has come, and how often he tried.</summary>
public sealed class StageModel() : BaseModel("model_stage")
{
    // More than anybody can play. The boss still has a level there, and the reports of all stages before it are told in a moment.
    public const int LastStage = 10_000;

    /// <summary>The one that is played next, from 1.</summary>
    public int StageNumber { get; private set => field = Math.Clamp(value, 1, LastStage); } = 1;

    /// <summary>The highest level at a death on this stage.</summary>
    public int StageMaxLevel { get; private set; }

    public int TotalAttempt { get; private set; }

    public int TimeAttackAttempt { get; private set; }

    public int StageAttempt { get; private set; }

    /// <param name="type">How they are compared.</param>
    /// <param name="a">The player's value.</param>
    /// <param name="b">The table's.</param>
    public static bool IsCorrect(EComparisonType type, int a, int b) => type switch
    {
        EComparisonType.Greater => a > b,
        EComparisonType.Less => a < b,
        EComparisonType.Greater_Equal => a >= b,
        EComparisonType.Less_Eqaul => a <= b,
        EComparisonType.Equal => a == b,
        _ => throw new ArgumentException($"{type}이 정의되어있지 않습니다."),
    };

    public static string GetOperation(EComparisonType type) => type switch
    {
        EComparisonType.Greater => ">",
        EComparisonType.Less => "<",
        EComparisonType.Greater_Equal => ">=",
        EComparisonType.Less_Eqaul => "<=",
        EComparisonType.Equal => "==",
        _ => throw new ArgumentException($"{type}이 정의되어있지 않습니다."),
    };

    public void OnStartGame()
    {
        TotalAttempt++;
        TimeAttackAttempt++;
        StageAttempt++;
        TrySaveData();
    }

    public void OnDiePlayer(int maxLevel)
    {
        StageMaxLevel = Math.Max(StageMaxLevel, maxLevel);
        TrySaveData();
    }

    public void OnClearStage() => GoTo(StageNumber + 1);

    /// <summary>True while the stage has not been reached: what needs it is locked.</summary>
    public bool CheckEnoughStage(int requiredStage) => StageNumber < requiredStage;

    public int GetValue(EConditionType type) => type switch
    {
        EConditionType.TotalAttemptCount => TotalAttempt,
        EConditionType.Stage => StageNumber,
        EConditionType.StageAttemptCount => StageAttempt,
        EConditionType.StageMaxLevel => StageMaxLevel,
        _ => throw new ArgumentException($"{type}에 대한 조건 타입이 없습니다."),
    };

    public void SetStage_Cheat(int stage)
    {
        TotalAttempt = Math.Max(1, TotalAttempt);
        GoTo(stage);
    }

    public void SetTotalAttemptCount_Cheat(int count)
    {
        TotalAttempt = count;
        TrySaveData();
    }

    public void SetStageAttemptCount_Cheat(int count)
    {
        StageAttempt = count;
        TrySaveData();
    }

    protected override void Exchange(SaveText text)
    {
        StageNumber = text.Value("stage", StageNumber);
        StageMaxLevel = text.Value("stage_max_level", StageMaxLevel);
        TotalAttempt = text.Value("total_attempt", TotalAttempt);
        TimeAttackAttempt = text.Value("timeattack_attempt", TimeAttackAttempt);
        StageAttempt = text.Value("stage_attempt", StageAttempt);
    }

    protected override void CreateDefaultData()
    {
        StageNumber = 1;
        StageMaxLevel = TotalAttempt = TimeAttackAttempt = StageAttempt = 0;
    }

    protected override void MigrateData(PlayerData playerData)
    {
        StageNumber = Math.Max(1, playerData.Whole("CurPlayStage", 1));
        StageMaxLevel = playerData.Whole("Stage_Max_Level");
        TotalAttempt = playerData.Whole("Player_TotalAttempts");
        TimeAttackAttempt = playerData.Whole("TimeAttackAttemptCount");
        StageAttempt = playerData.Whole("Player_TryAttempts");
    }

    private void GoTo(int stage)
    {
        StageNumber = stage;
        StageAttempt = StageMaxLevel = 0;
        TrySaveData();
        User.Stage = User.CurStage = stage;
        User.Save();
    }
}
