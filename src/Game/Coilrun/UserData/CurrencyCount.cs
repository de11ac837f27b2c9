using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>One currency of the player: what he has, and what came and went so far.</summary>
/// <param name="name">As the saved files write it, "Coin" or "Gem".</param>
internal sealed class CurrencyCount(string name)
{
    // More than anybody can earn, and what a counter on the screen has room for.
    private const long Most = 999_999_999_999;

    private readonly string _key = name.ToLowerInvariant();

    public long Balance { get; private set => field = Math.Clamp(value, 0, Most); }

    public long TotalGet { get; private set => field = Math.Clamp(value, 0, Most); }

    /// <summary>Since the last stage was cleared.</summary>
    public long StageGet { get; private set => field = Math.Clamp(value, 0, Most); }

    /// <summary>Earned by videos.</summary>
    public long RVGet { get; private set => field = Math.Clamp(value, 0, Most); }

    public long TotalUse { get; private set => field = Math.Clamp(value, 0, Most); }

    /// <summary>Adds an amount, or takes one below 0.</summary>
    public void Change(long amount, bool isByRV)
    {
        SetBalance(Balance + amount);
        if (amount < 0) TotalUse -= amount;
        if (amount <= 0) return;
        TotalGet += amount;
        StageGet += amount;
        if (isByRV) RVGet += amount;
    }

    public void SetBalance(long amount) => Balance = amount;

    public void BeginStage() => StageGet = 0;

    /// <summary>As if the balance was all that ever came.</summary>
    public void ForgetCourse() => (TotalGet, StageGet, RVGet, TotalUse) = (Balance, 0, 0, 0);

    public void Clear() => Balance = TotalGet = StageGet = RVGet = TotalUse = 0;

    public void Exchange(SaveText text)
    {
        Balance = text.Value(_key, Balance);
        TotalGet = text.Value($"total_{_key}_get", TotalGet);
        StageGet = text.Value($"stage_{_key}_get", StageGet);
        RVGet = text.Value($"rv_{_key}_get", RVGet);
        TotalUse = text.Value($"total_{_key}_spend", TotalUse);
    }

    /// <summary>Takes over what the first version had counted; it kept the balances elsewhere.</summary>
    public void Migrate(PlayerData playerData, long balance)
    {
        SetBalance(balance);
        TotalGet = playerData.Whole($"Total_{name}_Get");
        StageGet = playerData.Whole($"Stage_{name}_Get");
        RVGet = playerData.Whole($"RV_{name}_Get");
        TotalUse = playerData.Whole($"Total_{name}_Spend");
    }
}
