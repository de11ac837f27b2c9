using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The skin that comes out of the shadow match by match.</summary>
public static class ShadowSkin
{
    /// <summary>Counts a match for it.</summary>
    /// <returns>What there is to see of it now; none when there is no such skin.</returns>
    public static ShadowReveal? CountMatch()
    {
        var (model, skins) = (UserDataManager.ShadowSkin, SkinShopManager.Instance);
        var row = ShadowRewardData.GetDataByOrder(model.ShadowOrder);
        // He may have won it elsewhere.
        for (; row is not null && skins.HasSkin(row.reward_value); row = ShadowRewardData.GetDataByOrder(model.ShadowOrder)) model.NextReward();
        if (row is null) return null;
        if (!SkinManager.Instance.Contains(row.reward_value) || SkinManager.Instance.GetSkinItem(row.reward_value) is not { } skin)
        {
            Host.Current.Log.Error("스킨 아이템이 없습니다.");
            return null;
        }

        model.SetReward(row);
        // Who missed the offer, because the game ended before it, gets it now.
        float left = Math.Max(model.ShadowPlayCount, 1), all = Math.Max(row.play_count, left);
        model.DecreasePlayCount();
        return new ShadowReveal(skin, 1 - (left / all), 1 - ((left - 1) / all), model.ShadowPlayCount > 0 ? null : Offer);

        void Offer(Action done)
        {
            skins.ShowShadowSkinOfferView(skin.ID, done);
            model.NextReward();
        }
    }
}
