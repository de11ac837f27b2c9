using Coilrun.SessionEvent.Piggybank;
using Ostrel.Statics;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Economy;

/// <summary>Smashes a full piggy bank, or sees it leave.</summary>
internal static class PiggyBanks
{
    private const double BlowTime = 5; // seconds, from the press until the next one stands there

    public static void Visit(GiftDiary diary, bool takesAll)
    {
        var manager = PiggybankEventManager.Instance;
        manager.TryStartEvent();
        if (manager.GetModel() is not { } model) return;
        while (takesAll && model.ProgressState == EStateType.PurchaseTime && !model.IsAllRewardClaimed())
        {
            bool isBought = model.PurchaseType == EPiggybankPurchaseType.IAP;
            diary.Meet(isBought ? "piggy bank, bought" : $"piggy bank, {model.GetRewardGrade()}");
            diary.Note("bank", isBought ? 0 : 1, () =>
            {
                model.OnClickPurchase();
                ScreenlessGame.Wait(BlowTime);
            });
        }

        if (manager.IsOngoing()) diary.Meet(model.ProgressState == EStateType.Collecting ? "piggy bank" : "piggy bank, full");
        if (model is { ProgressState: EStateType.BreakTime, IsAutoLastOffer: false }) diary.Meet("piggy bank, last offer");
        manager.AutoOffer(static () => { });
    }
}
