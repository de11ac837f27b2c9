/*
 * Indexes themes by stage as rows are parsed; GetData folds a stage number into that index before
 * the lookup.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>The look of a stage. Stages beyond the last theme begin the list anew.</summary>
public sealed class StageThemeData : Data
{
    public int stage;
    public int stage_type;
    public int field_ground_type;
    public int boss_skin_id;
    public string progress_bg_color = "";
    public string progress_title_bg_color = "";
    public string progress_score_bg_color = "";

    public static int LastStageNumber => Themes.Count;

    public EStageType StageType => (EStageType)stage_type;

    public EFieldGroundType FieldGroundType => (EFieldGroundType)field_ground_type;

    private static RowIndex<StageThemeData> Themes => Host.Current.Get<RowIndex<StageThemeData>>();

    public static StageThemeData? GetData(int stage)
    {
        int count = LastStageNumber;
        // With 10 themes, stage 11 gives 10 % 10 + 1 = 1 and stage 20 gives 10. Stages must run
        // from 1 without gaps, as count is not the highest stage. Testing count first avoids a
        // division by zero.
        int themeStage = count > 0 && stage > count ? (stage - 1) % count + 1 : stage;
        if (Themes.TryFind(themeStage, out var theme))
        {
            Host.Current.Log.Info($"스테이지 : {stage} (정규화된 스테이지: {themeStage})");
            return theme;
        }

        Host.Current.Log.Error($"스테이지 테마 데이터를 찾을 수 없습니다. 스테이지 : {stage} (정규화된 스테이지: {themeStage})");
        return null;
    }

    public override void ParseJson() => Themes.Add(stage, this);
}
