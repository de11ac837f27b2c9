using Engine;
using Engine.Drawing;
using Engine.Motion;
using Engine.Particles;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>The balance that tips towards the winner. Its movements tell when something happens.</summary>
public sealed class BalanceScale : BehaviourBase
{
    private const string BossWin = "BossFightBalanceBossWin";
    private const string PlayerWin = "BossFightBalancePlayerWin";
    private const string AtOnce = "AtOnce";

    private static readonly Color LampsOff = Color.Parse("#A08878");

    private int _triggerIndex;

    /// <summary>It has made up its mind.</summary>
    public event Action? Tipped;

    /// <summary>Play when the balance lights up. Set by the template like the settings below.</summary>
    public IReadOnlyList<ParticleEffect> EffectObjects { get; init; } = [];

    /// <summary>They go on with it.</summary>
    public Model Lamps { get; init; } = null!;

    /// <summary>What they throw on the floor.</summary>
    public SceneObject Shine { get; init; } = null!;

    public Animator Animator { get; init; } = null!;

    public AnimationTrigger AnimationTrigger { get; init; } = null!;

    public Transform Beam { get; init; } = null!;

    /// <summary>They hang from the ends of the beam.</summary>
    public IReadOnlyList<Transform> Pans { get; init; } = [];

    /// <summary>How far below the beam they hang.</summary>
    public float PanDepth { get; init; }

    /// <param name="playerWin">Whose side goes down.</param>
    /// <param name="isClose">It sways for long before it tips.</param>
    public void PlayAnimation(bool playerWin, bool isClose) =>
        Animator.Play((playerWin ? PlayerWin : BossWin) + (isClose ? "" : AtOnce));

    /// <summary>Each further action waits for the next event of the movement.</summary>
    public void AddTrigger(Action action) => AnimationTrigger.AddAction(_triggerIndex++, action);

    protected override void OnCreated()
    {
        Lamps.Material.Color = LampsOff;
        AddTrigger(EnableEmissive);
    }

    protected override void LateUpdate()
    {
        foreach (var pan in Pans)
        {
            var place = pan.LocalPosition;
            pan.LocalPosition = place with { Y = Beam.LocalPosition.Y + (place.X * Beam.Right.Y) - PanDepth };
        }
    }

    private void EnableEmissive()
    {
        foreach (var effect in EffectObjects) effect.Restart();
        (Lamps.Material.Color, Lamps.Material.Glow) = (Color.White, 1);
        Shine.SetActive(true);
        Tipped?.Invoke();
    }
}
