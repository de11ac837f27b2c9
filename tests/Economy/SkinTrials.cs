using Coilrun.FreeSkinTrial;
using Coilrun.SkinShop;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Tries every skin that a match brings, and keeps it when that costs nothing.</summary>
internal static class SkinTrials
{
    public static void Play()
    {
        var (trials, skins) = (FreeSkinTrialManager.Instance, SkinShopManager.Instance);
        trials.SetLocalAttemptCountUp();
        if (!trials.CheckTrial() || trials.GetRandomSkinItem(skins.EquipSkinID) is null) return;
        trials.SetDailyTrialCountUp();
        if (trials.FindOffer() is { Price: 0 } offer)
            skins.ShowSkinRewardView_Immediate(offer.Skin.ID, new SourceInfo(ECurrencySource.FreeSkinTrial), null);
    }
}
