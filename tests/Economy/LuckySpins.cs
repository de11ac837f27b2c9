using Coilrun.Luckyspin;
using Ostrel.Statics;

namespace Economy;

/// <summary>Turns the prize wheels as soon as they can be turned.</summary>
internal static class LuckySpins
{
    public static void Visit(GiftDiary diary, bool watchesVideos)
    {
        var model = LuckyspinModel.Instance;
        while (true)
        {
            var grade = model.GetSpinableGradeType();
            diary.Meet($"wheel, {grade}");
            bool isFree = grade == ELuckyspinGrade.Normal;
            if (model.CheckSpinable(grade) != ELuckyspinResult.Success || !(isFree || watchesVideos)) return;
            diary.Note("wheel", isFree ? 0 : 1, () => ScreenlessGame.Watch(() => LuckyspinManager.Instance.ClickSpinButton(grade)));
        }
    }
}
