using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.GlobalEvent;

/// <summary>Counts what players do, over all runs together.</summary>
public static class GlobalEventManager
{
    private static readonly SaveFile<Dictionary<EGlobalEventType, long>> Saved = new("gl_ev_sa_da", ESaveStyle.Plain);

    private static Totals Current => Host.Current.Get<Totals>();

    public static void AddValue(EGlobalEventType type, long value)
    {
        Current.Values[type] += value;
        Current.IsDirty = true;
        // What is still booked while the program ends comes after the last pause.
        if (Host.Current.HasQuit) Save();
    }

    public static void SetValue(EGlobalEventType type, long value) => AddValue(type, value - GetAccumValue(type));

    /// <summary>How often it happened since the first start.</summary>
    public static long GetAccumValue(EGlobalEventType type) => Current.Values.GetValueOrDefault(type);

    private static void Save()
    {
        if (Current.IsDirty) Current.IsDirty = !Saved.Save(Current.Values);
    }

    private sealed class Totals
    {
        public Totals()
        {
            foreach (var type in Enum.GetValues<EGlobalEventType>()) Values.TryAdd(type, 0);
            // Also what only another version of the game counts.
            Values.Remove(EGlobalEventType.Unknown);
            Host.Current.PauseChanged += static _ => Save();
        }

        public Dictionary<EGlobalEventType, long> Values { get; } = Saved.Load();

        public bool IsDirty { get; set; }
    }
}
