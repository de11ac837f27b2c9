using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.GlobalEvent;

/// <summary>Counts what players do, over all runs together, and tells whoever waits for it, such as a mission.</summary>
public static class GlobalEventManager
{
    private static readonly LogClassPrinter Printer = new("GlobalEventManager", "#120231");
    private static readonly SaveFile<Dictionary<EGlobalEventType, long>> Saved = new("gl_ev_sa_da", ESaveStyle.Plain);

    /// <summary>Off while all data is deleted.</summary>
    public static bool EnableSave { get => Current.IsKept; set => Current.IsKept = value; }

    private static Totals Current => Host.Current.Get<Totals>();

    public static void AddValue(EGlobalEventType type, long value)
    {
        var current = Current;
        current.Values[type] += value;
        current.IsDirty = true;
        // What is still booked while the program ends comes after the last pause.
        if (Host.Current.HasQuit) Save();
        if (!current.Listeners.TryGetValue(type, out var listeners)) return;
        foreach (var listener in listeners.Values) listener.Invoke(listener.IsAccum ? current.Values[type] : value);
    }

    public static void SetValue(EGlobalEventType type, long value) => AddValue(type, value - GetAccumValue(type));

    /// <summary>How often it happened since the first start.</summary>
    public static long GetAccumValue(EGlobalEventType type) => Current.Values.GetValueOrDefault(type);

    /// <param name="type">What to listen for.</param>
    /// <param name="key">By which it can be removed. While it is there, no other one can have the same key.</param>
    /// <param name="isAccum">Hears how often it happened since the first start, not how often just now.</param>
    /// <param name="listener">Called with that number.</param>
    public static void AddListner(EGlobalEventType type, string key, bool isAccum, Action<long> listener)
    {
        if (!Current.Listeners.TryGetValue(type, out var listeners)) Current.Listeners[type] = listeners = [];
        if (!listeners.TryAdd(key, new GlobalEventInst(isAccum, listener)))
            Printer.Error("AddListner", $"{type}타입의 {key} 키값을 가진 이벤트 인스턴스가 이미 있습니다.");
    }

    public static void RemoveListner(EGlobalEventType type, string key) => Current.Listeners.GetValueOrDefault(type)?.Remove(key);

    /// <summary>Writes the counts if one has changed. Pausing the game does it, too.</summary>
    public static void Save()
    {
        if (EnableSave && Current.IsDirty) Current.IsDirty = !Saved.Save(Current.Values);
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

        public Dictionary<EGlobalEventType, OrderedDictionary<string, GlobalEventInst>> Listeners { get; } = [];

        public bool IsDirty { get; set; }

        public bool IsKept { get; set; } = true;
    }
}
