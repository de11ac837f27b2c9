using Engine.UI;
using Ostrel.Statics;

namespace Coilrun.Attendance.UI;

internal static class DayText
{
    /// <summary>"Today", or the number of the day.</summary>
    public static void ShowDay(this Text text, DayUIModel day)
    {
        if (day.IsClaimable) text.Localize(LocaleKey.ATD_TODAY);
        else text.Localize(LocaleKey.ATD_DAY, day.Day);
    }
}
