using Coilrun.GlobalEvent;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>The player's coins and gems. Nothing else grants or spends them.</summary>
public sealed class WalletModel() : BaseModel("model_wallet")
{
    /// <summary>The new balance.</summary>
    public event Action<long>? OnChangedCoinEvent;

    public event Action<long>? OnChangedGemEvent;

    public long Coin { get; private set; }

    public long Total_Coin_Get { get; private set; }

    /// <summary>Since the last stage was cleared.</summary>
    public long Stage_Coin_Get { get; private set; }

    public long RV_Coin_Get { get; private set; }

    public long Total_Coin_Use { get; private set; }

    public long Gem { get; private set; }

    public long Total_Gem_Get { get; private set; }

    public long Stage_Gem_Get { get; private set; }

    public long RV_Gem_Get { get; private set; }

    public long Total_Gem_Use { get; private set; }

    public long GetValue(ECurrencyType type) => type switch
    {
        ECurrencyType.Coin => Coin,
        ECurrencyType.Gem => Gem,
        _ => 0,
    };

    public bool CheckEnoughPrice(ECurrencyType type, long priceAmount) => GetValue(type) >= priceAmount;

    /// <param name="type">Coins or gems.</param>
    /// <param name="priceAmount">The price.</param>
    /// <param name="neededAmount">What is missing.</param>
    public bool CheckEnoughPrice(ECurrencyType type, long priceAmount, out long neededAmount)
    {
        neededAmount = Math.Max(0, priceAmount - GetValue(type));
        return neededAmount == 0;
    }

    /// <summary>Grants coins, or spends them with an amount below 0. Callers look first whether there are enough.</summary>
    /// <param name="amount">How many.</param>
    /// <param name="sourceInfo">Where they come from or go.</param>
    /// <param name="multiple">By what the reward was multiplied.</param>
    /// <param name="goldRushCoin">How many of them the gold rush brought.</param>
    public void UpdateCoin(long amount, SourceInfo sourceInfo, int multiple = 1, long goldRushCoin = 0)
    {
        Coin = Math.Max(0, Coin + amount);
        if (amount > 0)
        {
            Total_Coin_Get += amount;
            Stage_Coin_Get += amount;
            if (sourceInfo.Source == ECurrencySource.RVReward) RV_Coin_Get += amount;
            GlobalEventManager.AddValue(EGlobalEventType.Get_Gold, amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GainCoin);
            AnalyticsHelper.Currency.SendEvent_Get(sourceInfo, ECurrencyType.Coin, amount, 0, multiple, goldRushCoin);
        }
        else if (amount < 0)
        {
            Total_Coin_Use -= amount;
            GlobalEventManager.AddValue(EGlobalEventType.Use_Gold, -amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.UseCoin);
            AnalyticsHelper.Currency.SendEvent_Use(sourceInfo, ECurrencyType.Coin, -amount, 0);
        }

        OnChangedCoinEvent?.Invoke(Coin);
        TrySaveData();
    }

    /// <summary>As <see cref="UpdateCoin"/>, with gems.</summary>
    public void UpdateGem(long amount, SourceInfo sourceInfo, int multiple = 1)
    {
        Gem = Math.Max(0, Gem + amount);
        if (amount > 0)
        {
            Total_Gem_Get += amount;
            Stage_Gem_Get += amount;
            if (sourceInfo.Source == ECurrencySource.RVReward) RV_Gem_Get += amount;
            GlobalEventManager.AddValue(EGlobalEventType.Get_Gem, amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GainGem);
            AnalyticsHelper.Currency.SendEvent_Get(sourceInfo, ECurrencyType.Gem, 0, amount, multiple, 0);
        }
        else if (amount < 0)
        {
            Total_Gem_Use -= amount;
            GlobalEventManager.AddValue(EGlobalEventType.Use_Gem, -amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.UseGem);
            AnalyticsHelper.Currency.SendEvent_Use(sourceInfo, ECurrencyType.Gem, 0, -amount);
        }

        OnChangedGemEvent?.Invoke(Gem);
        TrySaveData();
    }

    /// <summary>Sets a balance without telling or counting anything.</summary>
    public void SetValue(ECurrencyType type, long amount, bool autoSave)
    {
        if (type == ECurrencyType.Coin) Coin = Math.Max(0, amount);
        else if (type == ECurrencyType.Gem) Gem = Math.Max(0, amount);
        else return;
        if (autoSave) TrySaveData();
    }

    public void OnClearStage()
    {
        Stage_Coin_Get = Stage_Gem_Get = 0;
        TrySaveData();
    }

    public void AddValue_Cheat(ECurrencyType type, long amount, bool autoSave) =>
        SetValue_Cheat(type, GetValue(type) + amount, autoSave);

    public void SetValue_Cheat(ECurrencyType type, long amount, bool autoSave)
    {
        SetValue(type, amount, autoSave);
        OnChangedCoinEvent?.Invoke(Coin);
        OnChangedGemEvent?.Invoke(Gem);
    }

    public void ResetData_Cheat()
    {
        Stage_Coin_Get = Stage_Gem_Get = RV_Coin_Get = RV_Gem_Get = Total_Coin_Use = Total_Gem_Use = 0;
        (Total_Coin_Get, Total_Gem_Get) = (Coin, Gem);
        TrySaveData();
    }

    protected override void Exchange(SaveText text)
    {
        Coin = text.Whole("coin", Coin);
        Total_Coin_Get = text.Whole("total_coin_get", Total_Coin_Get);
        Stage_Coin_Get = text.Whole("stage_coin_get", Stage_Coin_Get);
        RV_Coin_Get = text.Whole("rv_coin_get", RV_Coin_Get);
        Total_Coin_Use = text.Whole("total_coin_spend", Total_Coin_Use);
        Gem = text.Whole("gem", Gem);
        Total_Gem_Get = text.Whole("total_gem_get", Total_Gem_Get);
        Stage_Gem_Get = text.Whole("stage_gem_get", Stage_Gem_Get);
        RV_Gem_Get = text.Whole("rv_gem_get", RV_Gem_Get);
        Total_Gem_Use = text.Whole("total_gem_spend", Total_Gem_Use);
    }

    protected override void CreateDefaultData()
    {
        Coin = Total_Coin_Get = Stage_Coin_Get = RV_Coin_Get = Total_Coin_Use = 0;
        Gem = Total_Gem_Get = Stage_Gem_Get = RV_Gem_Get = Total_Gem_Use = 0;
    }

    // The first version kept the coins in the record of the installation; they leave it when everything is written.
    protected override void MigrateData(PlayerData playerData)
    {
        Coin = User.Coin;
        Total_Coin_Get = playerData.Whole("Total_Coin_Get");
        Stage_Coin_Get = playerData.Whole("Stage_Coin_Get");
        RV_Coin_Get = playerData.Whole("RV_Coin_Get");
        Total_Coin_Use = playerData.Whole("Total_Coin_Spend");
        Gem = Math.Max(0, playerData.Whole("JamCoin"));
        Total_Gem_Get = playerData.Whole("Total_Gem_Get");
        Stage_Gem_Get = playerData.Whole("Stage_Gem_Get");
        RV_Gem_Get = playerData.Whole("RV_Gem_Get");
        Total_Gem_Use = playerData.Whole("Total_Gem_Spend");
    }
}
