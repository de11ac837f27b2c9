/*
 * Measures the time between Start and Stop by the diary's clock and writes it as one entry
 * together with the notes gathered on the way.
 */
using Services.Diary;

namespace Services.Traces;

/// <summary>Writes how long things took into the diary.</summary>
/// <param name="diary">Without one nothing is measured.</param>
public sealed class LocalTraces(EventDiary? diary) : ITraces
{
    public ITrace Create(string name) => new Stretch(name, diary);

    private sealed class Stretch(string name, EventDiary? diary) : ITrace
    {
        private readonly OrderedDictionary<string, object> _notes = [];
        private double _start;

        public void Start() => _start = diary?.Now ?? 0;

        public void Stop()
        {
            if (diary is null) return;
            // Put in front, so that the time leads the entry. Insert throws if the key is there
            // already, so a stretch can be stopped only once.
            _notes.Insert(0, "seconds", Math.Round(diary.Now - _start, 2));
            diary.Write("traces", name, _notes);
        }

        public void PutAttribute(string key, string value) => _notes[key] = value;

        /// <summary>
        /// Amounts add up: 2 and then 3 give 5. A text under the same name counts as 0 and is
        /// replaced.
        /// </summary>
        public void IncrementMetric(string name, int amount) => _notes[name] = amount + (_notes.GetValueOrDefault(name) as int? ?? 0);
    }
}
