using System.Globalization;
using System.Numerics;
using Engine;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>The small record of this installation, with the clock by which the game's days turn.</summary>
public static partial class User
{
    private const string FILE_NAME_BIG_COIN = "UserData_BigCoin";
    private const string DATE_FORMAT = "M/d/yyyy h:mm:ss tt";
    private const int SKIN_ID_MAX = 100;
    private const int BANNER_ID_MAX = 10;
    private const double MostTimeOffset = 14; // hours; no place on earth is further from UTC

    private static readonly SaveFile<UserData> Saved = new("UserData", ESaveStyle.Plain);

    public static event Action<int>? OnChangedCoinEvent
    {
        add => Current.CoinChanged += value;
        remove => Current.CoinChanged -= value;
    }

    public static event Action<BigInteger>? OnChangeBigCoinEvent
    {
        add => Current.BigCoinChanged += value;
        remove => Current.BigCoinChanged -= value;
    }

    public static bool IsInitialize => Current.Data is not null;

    public static DateTime UtcNow => Host.Current.Clock.UtcNow;

    /// <summary>The game's clock. It keeps the time zone of the first start, so that travelling moves no day.</summary>
    public static DateTime LocalNow => UtcNow.AddHours(Loaded.TimeOffset);

    /// <summary>When the game was started for the first time.</summary>
    public static DateTime CreateTime =>
        DateTime.TryParseExact(Data.createTime, DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time
            : default;

    private static State Current => Host.Current.Get<State>();

    private static State Loaded
    {
        get
        {
            if (Current.Data is null) Init(false);
            return Current;
        }
    }

    private static UserData Data => Loaded.Data!;

    /// <param name="dataClear">Reads the files again when they were read before.</param>
    public static void Init(bool dataClear)
    {
        var state = Current;
        if (!dataClear && state.Data is not null) return;
        state.Data = Saved.Load();
        bool isNew = state.Data.createTime.Length == 0;
        if (isNew) state.Data.createTime = Now();
        if (state.Data.banner_total_cnt.Length == 0)
        {
            state.Data.banner_total_cnt = new int[BANNER_ID_MAX + 1];
            state.Data.banner_daily_cnt = new int[BANNER_ID_MAX + 1];
            state.Data.banner_daily_time = new int[BANNER_ID_MAX + 1];
            isNew = true;
        }

        if (state.Data.timeOffsetStr is null or "" or "null" || Math.Abs(state.Data.timeOffsetStr.DoubleValue()) > MostTimeOffset)
        {
            double offset = (Host.Current.Clock.LocalNow - UtcNow).TotalHours;
            state.Data.timeOffsetStr = offset.ToString(CultureInfo.InvariantCulture);
            isNew = true;
        }

        state.TimeOffset = state.Data.timeOffsetStr.DoubleValue();
        if (isNew) Write();
        var bigCoin = BigInteger.Zero;
        FileSaveUtil.Load(FILE_NAME_BIG_COIN, true, true, text => BigInteger.TryParse(text, out bigCoin));
        state.BigCoin = bigCoin;
    }

    /// <summary>Writes the record when something changed.</summary>
    public static void Save()
    {
        var state = Current;
        if (!state.IsDirty || state.Data is null) return;
        // What could not be written is tried again with the next change.
        state.IsDirty = !(Write() & FileSaveUtil.Save(FILE_NAME_BIG_COIN, state.BigCoin.ToString(), true, true));
    }

    private static bool Write()
    {
        Data.updateTime = Now();
        return Saved.Save(Data);
    }

    private static string Now() => Host.Current.Clock.LocalNow.ToString(DATE_FORMAT, CultureInfo.InvariantCulture);

    private static void Set<T>(ref T field, T value)
    {
        field = value;
        Current.IsDirty = true;
    }

    private sealed class State
    {
        public event Action<int>? CoinChanged;

        public event Action<BigInteger>? BigCoinChanged;

        public UserData? Data { get; set; }

        public bool IsDirty { get; set; }

        public double TimeOffset { get; set; }

        public int LastLoseCoin { get; set; }

        public BigInteger BigCoin { get; set; }

        public Action? RefreshNoAds { get; set; }

        public DateTime LastAdTime { get; set; } = Host.Current.Clock.LocalNow;

        public void TellCoin(int coin) => CoinChanged?.Invoke(coin);

        public void TellBigCoin(BigInteger coin) => BigCoinChanged?.Invoke(coin);
    }
}
