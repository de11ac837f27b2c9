using System.Collections;
using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Shows how to go through the events of a movement: it attacks, and its blows fall at their moments.</summary>
public sealed class Human : BehaviourBase
{
    private const string AttackState = "Attack";

    private Routine? _coAttack;

    public Animator Animator { get; init; } = null!;

    /// <summary>How many blows of the last attack have fallen.</summary>
    public int Blows { get; private set; }

    public void TryAttack() => this.SwapCoroutine(
        ref _coAttack, Co_Attack(AnimationEventManager.Instance.GetAnimationEvents(EAnimationClipType.A) ?? []));

    private IEnumerator Co_Attack(IReadOnlyList<ClipEvent> aniEvents)
    {
        Blows = 0;
        Animator.Play(AttackState);
        foreach (var aniEvent in aniEvents)
        {
            while (Animator.Clip is { } clip && Animator.NormalizedTime * clip.Length < aniEvent.Time) yield return null;
            Blows++;
        }
    }
}
