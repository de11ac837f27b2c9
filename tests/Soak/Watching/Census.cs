using System.Reflection;
using Engine;

namespace Soak.Watching;

/// <summary>
/// Everything that a run still holds on to, counted by the fields that hold it. So it finds forgotten listeners, views, routines
/// and tweens without knowing any of them.
/// </summary>
internal sealed class Census
{
    private readonly Dictionary<FieldInfo, Holding> _holdings = [];
    private readonly Dictionary<Type, int> _counts = [];

    private Census()
    {
    }

    /// <summary>In an order that each run repeats.</summary>
    public IReadOnlyDictionary<FieldInfo, Holding> Holdings => _holdings;

    public static Census Of(Host host)
    {
        var census = new Census();
        new Walk(census).Begin(host);
        return census;
    }

    public int Count<T>() => _counts.Where(static type => type.Key.IsAssignableTo(typeof(T))).Sum(static type => type.Value);

    /// <summary>From one thing to the next, the nearest first. Whoever keeps a census doesn't keep what was seen on it.</summary>
    private sealed class Walk(Census census)
    {
        private readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
        private readonly Queue<(object Thing, FieldInfo? Holder)> _ahead = [];
        private readonly Queue<(object Thing, FieldInfo Holder)> _removed = [];

        // By which the walk came among things that are no longer in the scene.
        private Holding? _keeper;

        /// <summary>What was removed from the scene comes last: by then all is known that the game holds anyway.</summary>
        public void Begin(object thing)
        {
            _ahead.Enqueue((thing, null));
            GoOn();
            while (_removed.TryDequeue(out var removed))
            {
                if (!_seen.Add(removed.Thing)) continue;
                _keeper = HoldingOf(removed.Holder);
                _ahead.Enqueue(removed);
                GoOn();
            }
        }

        private void GoOn()
        {
            while (_ahead.TryDequeue(out var next)) LookInto(next.Thing, next.Holder);
        }

        private void Meet(object? thing, FieldInfo? holder)
        {
            // A type is a part of the program and was there before.
            if (thing is null or Type) return;
            if (thing is Delegate call)
            {
                foreach (var listener in call.GetInvocationList())
                {
                    Count(holder, listener.Method);
                    if (listener.Target is { } target) Enter(target, holder);
                }

                return;
            }

            var layout = TypeLayout.Of(thing.GetType());
            // A list is no more than a part of the field that holds it: what counts is what stands in it.
            if (layout.IsOurs || !layout.LeadsOn) Count(holder, thing.GetType());
            Enter(thing, holder);
        }

        private void Enter(object thing, FieldInfo? holder)
        {
            if (_keeper is null && holder is not null && thing is SceneItem { IsDestroyed: true }) _removed.Enqueue((thing, holder));
            else if (thing is ValueType || _seen.Add(thing)) _ahead.Enqueue((thing, holder));
        }

        private void Count(FieldInfo? holder, MemberInfo kind)
        {
            if (holder is not null) HoldingOf(holder).Add(kind);
        }

        private Holding HoldingOf(FieldInfo field) =>
            census._holdings.TryGetValue(field, out var holding) ? holding : census._holdings[field] = new Holding(field);

        private void LookInto(object thing, FieldInfo? holder)
        {
            var type = thing.GetType();
            var layout = TypeLayout.Of(type);
            if (thing is not ValueType)
            {
                census._counts[type] = census._counts.GetValueOrDefault(type) + 1;
                long elements = (thing as Array)?.Length ?? (thing as string)?.Length ?? 0;
                if (holder is not null) HoldingOf(holder).Bytes += layout.Bytes + (elements * layout.ElementBytes);
                if (_keeper is not null && thing is SceneObject) _keeper.Kept++;
            }

            if (!layout.LeadsOn) return;
            if (thing is Array array)
            {
                foreach (object? one in array) Meet(one, holder);
                return;
            }

            foreach (var field in layout.Fields)
            {
                if (layout.IsOurs) HoldingOf(field).Holders++;
                Meet(field.GetValue(thing), layout.IsOurs ? field : holder);
            }
        }
    }
}
