using Coilrun.GlobalReward;
using Engine;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Progress;

public static class ProgressUtil
{
    private const string PATH_PROGRESS_ICON = "Icon/Progress/ICN_";

    /// <summary>The name of an arena in the player's language.</summary>
    public static string GetTitle(EStageType type)
    {
        if (Enum.IsDefined(type)) return $"STAGE_TYPE_{type.ToString().Replace("_", "").ToUpperInvariant()}".Locale();
        Host.Current.Log.Error($"스테이지 타입 : {type}에 대응하는 텍스트가 없습니다.");
        return "";
    }

    /// <summary>A kind of reward, as a picture by itself.</summary>
    public static Picture? GetGlobalRewardIcon(EGlobalRewardType type) => GlobalRewardUtil.GetThumbnailByType(type, 0);

    /// <summary>The same as one of several in a row.</summary>
    public static Picture? GetProgressRewardIcon(EGlobalRewardType type) => Host.Current.Content.Get<Picture>(PATH_PROGRESS_ICON + type);
}
