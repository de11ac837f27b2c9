using System.Globalization;

namespace Coilrun.Achievement;

/// <summary>The points that a step gives.</summary>
public sealed class AchievementPointBadge : AchievementPointBadge_Base
{
    public void SetPoint(int point) => TMP_Value.Value = string.Create(CultureInfo.InvariantCulture, $"+{point}");
}
