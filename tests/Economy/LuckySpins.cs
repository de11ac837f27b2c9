/*
 * Turns the Normal wheel for as long as the model offers and allows it, letting SpinTime pass
 * after each turn, and then turns a wheel of another grade at most once, for a video.
 */
using Coilrun.Luckyspin;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;

namespace Economy;

/// <summary>Turns the prize wheels as soon as they can be turned.</summary>
internal static class LuckySpins
{
    private const double SpinTime = 2; // seconds

    public static void Visit(Videos videos)
    {
        var model = LuckyspinModel.Instance;
        while (model.GetSpinableGradeType() == ELuckyspinGrade.Normal && model.CheckSpinable(ELuckyspinGrade.Normal) == ELuckyspinResult.Success)
        {
            LuckyspinManager.Instance.ClickSpinButton(ELuckyspinGrade.Normal);
            ScreenlessGame.Wait(SpinTime);
        }

        var grade = model.GetSpinableGradeType();
        // Normal here means that the loop found it not yet spinable.
        if (grade == ELuckyspinGrade.Normal || model.CheckSpinable(grade) != ELuckyspinResult.Success) return;
        videos.Watch(ERewardedPlacement.Luckyspin, () => LuckyspinManager.Instance.ClickSpinButton(grade));
    }
}
