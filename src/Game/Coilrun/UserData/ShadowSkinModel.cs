using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>The skin that shows as a shadow after matches until enough of them were played.</summary>
public sealed class ShadowSkinModel() : BaseModel("model_shadow_skin.json")
{
    public int ShadowOrder { get; private set; } = 1;

    /// <summary>0 while none is in progress.</summary>
    public int ShadowRewardID { get; private set; }

    /// <summary>Matches that are left.</summary>
    public int ShadowPlayCount { get; private set; }

    /// <summary>Begins a reward; one that is in progress goes on.</summary>
    public void SetReward(ShadowRewardData shadowData)
    {
        if (shadowData.reward_value == ShadowRewardID) return;
        (ShadowRewardID, ShadowPlayCount) = (shadowData.reward_value, shadowData.play_count);
        TrySaveData();
    }

    public void DecreasePlayCount()
    {
        ShadowPlayCount--;
        TrySaveData();
    }

    public void NextReward()
    {
        ShadowRewardID = ShadowPlayCount = 0;
        ShadowOrder++;
        TrySaveData();
        Host.Current.Log.Info($"[ShadowSkinModel] NextReward : {ShadowOrder}");
    }

    protected override void Exchange(SaveText text)
    {
        ShadowOrder = text.Value("shadow_order", ShadowOrder);
        ShadowRewardID = text.Value("shadow_reward_id", ShadowRewardID);
        ShadowPlayCount = text.Value("shadow_play_count", ShadowPlayCount);
    }

    protected override void CreateDefaultData() => (ShadowOrder, ShadowRewardID, ShadowPlayCount) = (1, 0, 0);

    protected override void MigrateData(PlayerData playerData)
    {
        ShadowOrder = playerData.Whole("CurShadowRewardOrder", 1);
        ShadowRewardID = playerData.Whole("CurShadowRewardID");
        ShadowPlayCount = playerData.Whole("CurShadowRewardPlayCount");
    }
}
