/*
 * Calls the frame methods of components in the order in which they joined. Add sorts a component
 * into lists by what its type overrides and notes its index there in the component; Remove only
 * empties that slot, so indices hold while a pass runs. In each frame Host calls Start and Update,
 * later Start and LateUpdate, and at the end CloseGaps, which packs the lists.
 */
using System.Reflection;

namespace Engine;

/// <summary>Who wants to hear of a frame. Only components that override a frame method are listed.</summary>
internal sealed class FrameLists(Host host)
{
    [Flags]
    private enum EWants
    {
        Nothing = 0,
        Start = 1,
        Update = 2,
        LateUpdate = 4,
    }

    /// <summary>
    /// Kept per type, Nothing included, so that reflection runs once for each.
    /// </summary>
    private readonly Dictionary<Type, EWants> _wants = [];
    private readonly List<Component> _starts = [];
    private readonly List<Component?> _updates = [];
    private readonly List<Component?> _lateUpdates = [];

    public void Add(Component component)
    {
        var wants = WantsOf(component.GetType());
        if (wants == EWants.Nothing) return;
        if (wants.HasFlag(EWants.Start) && !component.IsStarted) _starts.Add(component);
        if (wants.HasFlag(EWants.Update))
        {
            // The index that the next line fills, so it must be read before adding.
            component.UpdateSlot = _updates.Count;
            _updates.Add(component);
        }

        if (wants.HasFlag(EWants.LateUpdate))
        {
            component.LateUpdateSlot = _lateUpdates.Count;
            _lateUpdates.Add(component);
        }
    }

    public void Remove(Component component)
    {
        if (component.UpdateSlot >= 0) _updates[component.UpdateSlot] = null;
        if (component.LateUpdateSlot >= 0) _lateUpdates[component.LateUpdateSlot] = null;
        // With -1 a second Remove touches no slot that now belongs to another.
        component.UpdateSlot = component.LateUpdateSlot = -1;
    }

    /// <summary>Starts what has been enabled since the last call, and what those starts bring with them.</summary>
    public void Start()
    {
        // Count is read anew each time, so components added by a start are started in this same
        // loop.
        for (int i = 0; i < _starts.Count; i++)
        {
            var component = _starts[i];
            // Remove leaves this list alone, so a component disabled meanwhile is still met here;
            // once cleared away, it needs another Add to start.
            if (!component.IsActiveAndEnabled) continue;
            try
            {
                component.RunStart();
            }
            catch (Exception e) when (host.Survives(e, component))
            {
            }
        }

        _starts.Clear();
    }

    public void Update()
    {
        // Whoever joins during the pass has its first frame next time.
        for (int i = 0, count = _updates.Count; i < count; i++)
        {
            if (_updates[i] is not { } component) continue;
            try
            {
                component.RunUpdate();
            }
            catch (Exception e) when (host.Survives(e, component))
            {
            }
        }
    }

    public void LateUpdate()
    {
        for (int i = 0, count = _lateUpdates.Count; i < count; i++)
        {
            if (_lateUpdates[i] is not { } component) continue;
            try
            {
                component.RunLateUpdate();
            }
            catch (Exception e) when (host.Survives(e, component))
            {
            }
        }
    }

    /// <summary>
    /// Must not run within a pass: moving components down would make the loop skip some.
    /// </summary>
    public void CloseGaps()
    {
        CloseGaps(_updates, static (component, slot) => component.UpdateSlot = slot);
        CloseGaps(_lateUpdates, static (component, slot) => component.LateUpdateSlot = slot);
    }

    private static void CloseGaps(List<Component?> list, Action<Component, int> setSlot)
    {
        int kept = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (list[i] is not { } component) continue;
            // From [A, null, B], B moves from 2 to 1 and learns its new slot; then the list is cut
            // to two.
            if (kept != i)
            {
                list[kept] = component;
                setSlot(component, kept);
            }

            kept++;
        }

        list.RemoveRange(kept, list.Count - kept);
    }

    /// <summary>
    /// An override in a class between the type and Component counts too. Component itself must
    /// declare the method, non-public and without parameters, or the lookup gives null and this
    /// throws.
    /// </summary>
    private static bool Overrides(Type type, string method) =>
        type.GetMethod(
            method, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);

    private EWants WantsOf(Type type)
    {
        // A miss leaves wants at Nothing, from which the flags below are gathered.
        if (_wants.TryGetValue(type, out var wants)) return wants;
        if (Overrides(type, "Start") || Overrides(type, "Co_Start")) wants |= EWants.Start;
        if (Overrides(type, "Update")) wants |= EWants.Update;
        if (Overrides(type, "LateUpdate")) wants |= EWants.LateUpdate;
        _wants[type] = wants;
        return wants;
    }
}
