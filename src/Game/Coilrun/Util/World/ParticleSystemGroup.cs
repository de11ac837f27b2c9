using Engine;
using Engine.Particles;

namespace Coilrun.Util;

/// <summary>All effects of an object, run at one speed.</summary>
public sealed class ParticleSystemGroup : Component
{
    private List<ParticleEffect> _psArr = [];

    public void SetSimulateSpeed(float speed)
    {
        foreach (var effect in _psArr) effect.Speed = speed;
    }

    protected override void OnCreated() => _psArr = SceneObject.GetAllInChildren<ParticleEffect>();
}
