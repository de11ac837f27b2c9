using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>A part of the snake in the skin shop, which swells when a bite passes through it.</summary>
public sealed class PreviewSnakeBody : BehaviourBase
{
    public Animator Animator { get; init; } = null!;

    public void PlayBounce() => Animator.Play("Bounce");
}
