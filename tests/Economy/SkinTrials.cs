using Coilrun.FreeSkinTrial;
using Coilrun.SkinShop;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Tries every skin that a match brings, and keeps it when that costs neither coins nor gems.</summary>
internal static class SkinTrials
{
    public static void Play(GiftDiary diary, bool watchesVideos)
    {
        var (trials, skins) = (FreeSkinTrialManager.Instance, SkinShopManager.Instance);
        trials.SetLocalAttemptCountUp();
        if (!trials.CheckTrial() || trials.GetRandomSkinItem(skins.EquipSkinID) is null) return;
        trials.SetDailyTrialCountUp();
        if (trials.FindOffer() is not { } offer) return;
        bool isGift = offer is { Currency: ECurrencyType.Gem, Price: 0 };
        diary.Meet($"skin to keep, {(isGift ? "for nothing" : offer.Currency == ECurrencyType.Gem ? "for gems" : "for videos")}");
        if (!isGift && !(offer.Currency == ECurrencyType.RV && watchesVideos)) return;
        diary.Note("skins", isGift ? 0 : offer.Price, () =>
        {
            for (int i = 0; !isGift && i < offer.Price; i++)
                ScreenlessGame.Watch(static () => AdsHelper.RewardedVideo.Show(ERewardedPlacement.FreeSkinTrial, static _ => { }));
            skins.ShowSkinRewardView_Immediate(offer.Skin.ID, new SourceInfo(ECurrencySource.FreeSkinTrial), null);
        });
    }
}
