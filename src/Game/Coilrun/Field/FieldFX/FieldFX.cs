using Engine.Particles;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>A visual effect on the arena. The effect pool owns it.</summary>
public class FieldFX : BehaviourBase, IPoolObject
{
    /// <summary>Set by the template like the settings below.</summary>
    public EFieldFXType Type { get; set; }

    public IReadOnlyList<ParticleEffect> Particles { get; set; } = [];

    /// <summary>Seconds after which a one-shot effect goes back to its pool.</summary>
    public float LifeTime { get; set; } = 1;

    public IPoolBase? OwnPool { get; set; }

    /// <summary>Counts its uses: a timer that was set in one must not end the next.</summary>
    public int Life { get; private set; }

    public void ChangeStartColor(Gradient gradient)
    {
        foreach (var particle in Particles) particle.StartColor = gradient;
    }

    public void ChangeColorOverLifetime(Gradient gradient)
    {
        foreach (var particle in Particles) particle.ColorOverLife = gradient;
    }

    public void OnGenerate()
    {
    }

    public void OnGet()
    {
        Life++;
        SceneObject.SetActive(true);
    }

    public void OnReturn() => SceneObject.SetActive(false);

    public void OnTerminate()
    {
    }
}
