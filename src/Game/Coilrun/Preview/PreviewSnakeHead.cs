using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>The head of the snake in the skin shop. It bites whatever lies in its way.</summary>
public sealed class PreviewSnakeHead : BehaviourBase, IContactListener
{
    private Action? _onEatFeed;

    public Animator Animator { get; init; } = null!;

    public Transform MouthTF { get; init; } = null!;

    public void Init(Action onEatFeed) => _onEatFeed = onEatFeed;

    public void EatFeed()
    {
        Animator.Play("Eat");
        _onEatFeed?.Invoke();
    }

    void IContactListener.OnContactEnter(Collider mine, Collider other)
    {
        if (other.SceneObject.Layer == ObjectLayer.Item) EatFeed();
    }

    void IContactListener.OnContactExit(Collider mine, Collider other)
    {
    }
}
