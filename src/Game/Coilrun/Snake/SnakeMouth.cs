using Engine;
using Engine.Contacts;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>A trigger on the head through which things get into the snake.</summary>
public abstract class SnakeMouth : BehaviourBase, IContactListener
{
    private Action<Collider>? _onTriggerEnter;

    public SphereCollider? Collider { get; set; }

    /// <summary>Shows how far the mouth reaches, for those who build the game.</summary>
    public SceneObject? Mesh { get; set; }

    public void Init(Action<Collider> onTriggerEnter)
    {
        _onTriggerEnter = onTriggerEnter;
        SetVisible(false);
        OnInit();
    }

    public void SetVisible(bool active) => Mesh?.SetActive(active);

    public void EnableCollider(bool enable)
    {
        if (Collider is not null) Collider.Enabled = enable;
    }

    void IContactListener.OnContactEnter(Collider mine, Collider other) => _onTriggerEnter?.Invoke(other);

    void IContactListener.OnContactExit(Collider mine, Collider other)
    {
    }

    protected virtual void OnInit()
    {
    }
}
