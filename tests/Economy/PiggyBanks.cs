using System.Globalization;
using Coilrun.SessionEvent.Piggybank;
using Ostrel.Core;
using static Coilrun.SessionEvent.Piggybank.PiggybankModel;

namespace Economy;

/// <summary>Smashes a full piggy bank, or sees it leave. In even weeks it would cost money, and nobody wants it.</summary>
internal static class PiggyBanks
{
    private const double BlowTime = 5; // seconds, from the press until the next one stands there

    public static void Visit(Videos videos)
    {
        var manager = PiggybankEventManager.Instance;
        manager.TryStartEvent();
        bool isSmashed = ISOWeek.GetWeekOfYear(User.LocalNow) % 2 != 0;
        if (isSmashed && manager.GetModel() is { ProgressState: EStateType.PurchaseTime } model && !model.IsAllRewardClaimed())
        {
            videos.Watch(model.GetRVPlacement(), () =>
            {
                model.OnClickPurchase();
                ScreenlessGame.Wait(BlowTime);
            });
        }

        manager.AutoOffer(static () => { });
    }
}
