/*
 * Receives the game's events and books them by day and source, gains and uses in separate books.
 * Send handles three events by name and ignores the others. Day is set from outside, so it has to
 * be moved on before the events of a new day arrive. The remaining Send methods are empty because
 * nothing from them is booked.
 */
using System.Globalization;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Services.CustomEvents;

namespace Economy;

/// <summary>All coins, gems and skins that came and went, as the game itself reports them.</summary>
internal sealed class Ledger : ICustomEvents
{
    /// <summary>
    /// The highest number of skins reported so far.
    /// </summary>
    private long _skins;

    public bool IsInitialized { get; private set; }

    /// <summary>On which what comes now is booked, from 1.</summary>
    public int Day { get; set; } = 1;

    /// <summary>What came.</summary>
    public Book Gains { get; } = new();

    /// <summary>What went, also above 0.</summary>
    public Book Uses { get; } = new();

    public void Start() => IsInitialized = true;

    public void Send(string name, IReadOnlyDictionary<string, string> parameters)
    {
        switch (name)
        {
            case "Currency_Get":
                Gains.Add(Day, Source("GetType"), new Amounts(Number("GetCoins"), Number("GetGems"), 0));
                break;
            case "Currency_Use":
                Uses.Add(Day, Source("UseType"), new Amounts(Number("UseCoins"), Number("UseGems"), 0));
                // The event carries a total, not a difference, so only a total above the last one
                // books a skin: after 5, another 5 adds nothing and 6 adds one.
                break;
            // He may have had it before.
            case "Get_Skin" when Number("SkinCountSnake") > _skins:
                _skins = Number("SkinCountSnake");
                Gains.Add(Day, Source("GetType"), new Amounts(0, 0, 1));
                break;
        }

        // A missing key or a value that isn't a whole number throws, so a changed event shows at
        // once instead of being booked as 0.
        long Number(string key) => long.Parse(parameters[key], CultureInfo.InvariantCulture);

        // RVReward only says that a video paid, so the placement named in GetSubType decides then:
        // StepUp there is booked under StepUp, not under videos. Other sources are taken as they
        // are.
        ECurrencySource Source(string key) => (ECurrencySource)Number(key) is var source and not ECurrencySource.RVReward
            ? source : SourceOf(Enum.Parse<ERewardedPlacement>(parameters["GetSubType"]));
    }

    public void SendProgress(EProgressStatus status, string environment, string step, string? value = null)
    {
    }

    public void SendAdRevenue(string adType, string network, string unit, string placement, double revenue)
    {
    }

    public void SendPurchase(string store, string currency, float price, string productId, string category)
    {
    }

    // A video's coins count for what offered it.
    private static ECurrencySource SourceOf(ERewardedPlacement video) => video switch
    {
        ERewardedPlacement.Money_x2 => ECurrencySource.GameReward,
        ERewardedPlacement.Luckyspin => ECurrencySource.LuckySpin,
        ERewardedPlacement.StepUp => ECurrencySource.StepUp,
        ERewardedPlacement.AttendanceGetDouble => ECurrencySource.Attendance,
        ERewardedPlacement.Shop_Daily_Offer => ECurrencySource.Shop,
        ERewardedPlacement.Boost_Coins => ECurrencySource.LobbyCoin,
        >= ERewardedPlacement.PiggyBank_Gold => ECurrencySource.Piggybank,
        _ => ECurrencySource.Etc,
    };
}
