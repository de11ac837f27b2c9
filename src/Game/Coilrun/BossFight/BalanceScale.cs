using Engine.Motion;
using Engine.Particles;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>The balance that tips towards the winner. Its movements tell when something happens.</summary>
public sealed class BalanceScale : BehaviourBase
{
    private const string BossWin = "BossFightBalanceBossWin";
    private const string PlayerWin = "BossFightBalancePlayerWin";

    private int _triggerIndex;

    /// <summary>Play when the balance lights up. Set by the template like the settings below.</summary>
    public IReadOnlyList<ParticleEffect> EffectObjects { get; init; } = [];

    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    public void PlayAnimation(bool playerWin) => Animator.Play(playerWin ? PlayerWin : BossWin);

    /// <summary>Each further action waits for the next event of the movement.</summary>
    public void AddTrigger(Action action) => AnimationTrigger.AddAction(_triggerIndex++, action);

    protected override void OnCreated() => AddTrigger(EnableEmissive);

    private void EnableEmissive()
    {
        foreach (var effect in EffectObjects) effect.Restart();
    }
}
