using Coilrun.GlobalEvent;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>The player's coins and gems. Nothing else grants or spends them.</summary>
public sealed class WalletModel() : BaseModel("model_wallet")
{
    private readonly CurrencyCount _coin = new("Coin");
    private readonly CurrencyCount _gem = new("Gem");

    /// <summary>The new balance.</summary>
    public event Action<long>? OnChangedCoinEvent;

    public event Action<long>? OnChangedGemEvent;

    public long Coin => _coin.Balance;

    public long Total_Coin_Get => _coin.TotalGet;

    /// <summary>Since the last stage was cleared.</summary>
    public long Stage_Coin_Get => _coin.StageGet;

    public long RV_Coin_Get => _coin.RVGet;

    public long Total_Coin_Use => _coin.TotalUse;

    public long Gem => _gem.Balance;

    public long Total_Gem_Get => _gem.TotalGet;

    public long Stage_Gem_Get => _gem.StageGet;

    public long RV_Gem_Get => _gem.RVGet;

    public long Total_Gem_Use => _gem.TotalUse;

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

    /// <summary>Pays a price in coins or gems. Callers look first whether there is enough.</summary>
    public void Spend(ECurrencyType type, long price, SourceInfo sourceInfo)
    {
        if (type == ECurrencyType.Coin) UpdateCoin(-price, sourceInfo);
        else if (type == ECurrencyType.Gem) UpdateGem(-price, sourceInfo);
    }

    /// <summary>Grants coins, or spends them with an amount below 0. Callers look first whether there are enough.</summary>
    /// <param name="amount">How many.</param>
    /// <param name="sourceInfo">Where they come from or go.</param>
    /// <param name="multiple">By what the reward was multiplied.</param>
    /// <param name="goldRushCoin">How many of them the gold rush brought.</param>
    public void UpdateCoin(long amount, SourceInfo sourceInfo, int multiple = 1, long goldRushCoin = 0)
    {
        _coin.Change(amount, sourceInfo.Source == ECurrencySource.RVReward);
        if (amount > 0)
        {
            GlobalEventManager.AddValue(EGlobalEventType.Get_Gold, amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GainCoin);
            AnalyticsHelper.Currency.SendEvent_Get(sourceInfo, ECurrencyType.Coin, amount, 0, multiple, goldRushCoin);
        }
        else if (amount < 0)
        {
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
        _gem.Change(amount, sourceInfo.Source == ECurrencySource.RVReward);
        if (amount > 0)
        {
            GlobalEventManager.AddValue(EGlobalEventType.Get_Gem, amount);
            UserDataManager.Achievement.OnDataChanged(EAchievementEvent.GainGem);
            AnalyticsHelper.Currency.SendEvent_Get(sourceInfo, ECurrencyType.Gem, 0, amount, multiple, 0);
        }
        else if (amount < 0)
        {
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
        if (type == ECurrencyType.Coin) _coin.SetBalance(amount);
        else if (type == ECurrencyType.Gem) _gem.SetBalance(amount);
        else return;
        if (autoSave) TrySaveData();
    }

    public void OnClearStage()
    {
        _coin.BeginStage();
        _gem.BeginStage();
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
        _coin.ForgetCourse();
        _gem.ForgetCourse();
        TrySaveData();
    }

    protected override void Exchange(SaveText text)
    {
        _coin.Exchange(text);
        _gem.Exchange(text);
    }

    protected override void CreateDefaultData()
    {
        _coin.Clear();
        _gem.Clear();
    }

    // The first version kept the coins in the record of the installation; they leave it when everything is written.
    protected override void MigrateData(PlayerData playerData)
    {
        _coin.Migrate(playerData, User.Coin);
        _gem.Migrate(playerData, playerData.Whole("JamCoin"));
    }
}
