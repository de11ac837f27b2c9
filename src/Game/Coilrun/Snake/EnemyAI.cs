/*
 * Passes what touches the watched ground, and each frame's wall check, to the callbacks given to
 * Init. It decides nothing itself, and before Init both are simply dropped.
 */
using System.Numerics;
using Engine.Contacts;
using Ostrel.Util;

namespace Coilrun;

/// <summary>What a snake sees ahead of its head.</summary>
public sealed class EnemyAI : BehaviourBase, IContactListener
{
    /// <summary>
    /// Relative to its parent, a little ahead along Z.
    /// </summary>
    private static readonly Vector3 Place = new(0, 0, 0.36f);

    private Action<Collider>? _onTriggerEnter;
    private Action? _detectWall;

    /// <summary>The ground that it watches, set by the template.</summary>
    public Collider? Collider { get; set; }

    /// <summary>
    /// Without a collider it reads as false, and setting it does nothing.
    /// </summary>
    public bool EnableCollider
    {
        get => Collider is { Enabled: true };
        set
        {
            if (Collider is not null) Collider.Enabled = value;
        }
    }

    public void Init(Action<Collider> onTriggerEnter, Action? detectWall)
    {
        Transform.LocalPosition = Place;
        _onTriggerEnter = onTriggerEnter;
        _detectWall = detectWall;
    }

    void IContactListener.OnContactEnter(Collider mine, Collider other) => _onTriggerEnter?.Invoke(other);

    void IContactListener.OnContactExit(Collider mine, Collider other)
    {
    }

    protected override void Update() => _detectWall?.Invoke();
}
