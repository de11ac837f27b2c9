using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>How often the wheels can be turned.</summary>
public static class ConstVariables
{
    /// <summary>The hour of the device's day at which the spins are counted anew.</summary>
    public static int PivotHour => RemoteConfig.DC_RESET_HOUR.RemoteConfigAsInt();

    public static TimeSpan NormalRouletteCooltime => TimeSpan.FromMinutes(RemoteConfig.LS_RL_N_COOLTIME.RemoteConfigAsInt());

    /// <summary>How often the usual wheel can be turned a day.</summary>
    public static int NormalRouletteCount => RemoteConfig.LS_RL_N_COUNT.RemoteConfigAsInt();

    public static TimeSpan SpecialRouletteCooltime => TimeSpan.FromMinutes(RemoteConfig.LS_RL_S_COOLTIME.RemoteConfigAsInt());

    public static int SpecialRouletteCount => RemoteConfig.LS_RL_S_COUNT.RemoteConfigAsInt();
}
