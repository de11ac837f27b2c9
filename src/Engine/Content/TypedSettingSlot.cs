/*
 * Makes settings that write one property, either with a value known now or with one looked up in
 * each copy of a template; both use the slot's one setter delegate.
 */
using System.Reflection;

namespace Engine.Content;

/// <summary>Sets one property through a compiled delegate, without boxing: templates are copied by the thousand.</summary>
internal sealed class TypedSettingSlot<TOwner, TValue>(PropertyInfo property) : SettingSlot(property)
    where TOwner : class
{
    private readonly Action<TOwner, TValue> _set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

    /// <summary>
    /// The cast happens here, so a value of the wrong type fails when the setting is made, not when
    /// it is applied.
    /// </summary>
    public override Setting With(object value) => new Fixed(_set, (TValue)value);

    public override Setting With(Func<TemplateCopy, object?> find) => new Found(_set, find);

    private sealed class Fixed(Action<TOwner, TValue> set, TValue value) : Setting
    {
        public override void Apply(object owner, TemplateCopy copy) => set((TOwner)owner, value);
    }

    private sealed class Found(Action<TOwner, TValue> set, Func<TemplateCopy, object?> find) : Setting
    {
        public override void Apply(object owner, TemplateCopy copy)
        {
            // Null or a value of another type leaves the property as it was.
            if (find(copy) is TValue value) set((TOwner)owner, value);
        }
    }
}
