/*
 * Passes contacts on to two callbacks, so that an object without the collider can react to them.
 * OnCreated looks up the collider, and Init hands over the callbacks; contacts before that are
 * dropped.
 */
using Engine;
using Engine.Contacts;

namespace Coilrun.Util;

/// <summary>Tells somebody else what touches its collider.</summary>
public sealed class ColliderInvoker : Component, IContactListener
{
    private Collider? _collider;
    private Action<Collider, Collider>? _onEnter;
    private Action<Collider, Collider>? _onExit;

    /// <summary>
    /// Without a collider this reads false, and setting it does nothing.
    /// </summary>
    public bool Enable
    {
        get => _collider is { Enabled: true };
        set
        {
            if (_collider is not null) _collider.Enabled = value;
        }
    }

    /// <summary>
    /// Replaces both callbacks; null silences that side.
    /// </summary>
    public void Init(Action<Collider, Collider>? onEnter, Action<Collider, Collider>? onExit) =>
        (_onEnter, _onExit) = (onEnter, onExit);

    void IContactListener.OnContactEnter(Collider mine, Collider other) => _onEnter?.Invoke(mine, other);

    void IContactListener.OnContactExit(Collider mine, Collider other) => _onExit?.Invoke(mine, other);

    protected override void OnCreated()
    {
        _collider = Get<Collider>();
        if (_collider is null) Host.Log.Error($"{Name} element에 콜라이더가 없습니다.");
    }
}
