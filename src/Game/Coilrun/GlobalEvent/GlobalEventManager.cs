using System.Text.Json;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.GlobalEvent;

/// <summary>Counts what players do, over all runs together.</summary>
public static class GlobalEventManager
{
    private const string PATH_GLOBAL_EVENT_SAVE_DATA = "gl_ev_sa_da";

    private static Totals Current => Host.Current.Get<Totals>();

    public static void AddValue(EGlobalEventType type, long value)
    {
        Current.Values[type] += value;
        Current.IsDirty = true;
        // What is still booked while the program ends comes after the last pause.
        if (Host.Current.HasQuit) Save();
    }

    /// <summary>How often it happened since the first start.</summary>
    public static long GetAccumValue(EGlobalEventType type) => Current.Values.GetValueOrDefault(type);

    private static void Save()
    {
        if (!Current.IsDirty) return;
        string text = JsonSerializer.Serialize(
            Current.Values.ToDictionary(static total => total.Key.ToString(), static total => total.Value));
        Current.IsDirty = !FileSaveUtil.Save(PATH_GLOBAL_EVENT_SAVE_DATA, text, true, true);
    }

    private sealed class Totals
    {
        public Totals()
        {
            FileSaveUtil.Load(PATH_GLOBAL_EVENT_SAVE_DATA, true, true, Read);
            foreach (var type in Enum.GetValues<EGlobalEventType>())
                if (type != EGlobalEventType.Unknown) Values.TryAdd(type, 0);
            Host.Current.PauseChanged += static _ => Save();
        }

        public Dictionary<EGlobalEventType, long> Values { get; } = [];

        public bool IsDirty { get; set; }

        private bool Read(string text)
        {
            var saved = JsonSerializer.Deserialize<Dictionary<string, long>>(text);
            foreach (var (name, total) in saved ?? [])
                if (Enum.TryParse<EGlobalEventType>(name, out var type) && Enum.IsDefined(type)) Values[type] = total;
            Values.Remove(EGlobalEventType.Unknown);
            return saved is not null;
        }
    }
}
