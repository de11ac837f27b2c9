using Engine;
using Ostrel.Statics;

namespace Coilrun.Progress;

public static class ProgressUtil
{
    /// <summary>The name of an arena in the player's language.</summary>
    public static string GetTitle(EStageType type)
    {
        if (Enum.IsDefined(type)) return $"STAGE_TYPE_{type.ToString().Replace("_", "").ToUpperInvariant()}".Locale();
        Host.Current.Log.Error($"스테이지 타입 : {type}에 대응하는 텍스트가 없습니다.");
        return "";
    }
}
