using System.Numerics;

namespace Coilrun.Snake;

/// <summary>The wide mouth: pulls feed in from a distance that abilities and the magnet stretch.</summary>
public sealed class SnakeMouth_Dynamic : SnakeMouth
{
    private const float DEFAULT_MOUTH_SIZE = 3;
    private const float MAGNET_MOUTH_SIZE = 10;

    private float _mouthSize_Bonus_Pecent;
    private float _mouthSize_Buff_Percent;

    public bool IsEnableMagnet => Radius > DEFAULT_MOUTH_SIZE * _mouthSize_Bonus_Pecent + DEFAULT_MOUTH_SIZE;

    public float Radius => Collider?.Radius ?? 0;

    public Vector3 Position => Transform.Position;

    /// <summary>Takes the reach with or without the magnet, with the bonuses as they are now.</summary>
    public void EnableMagnet(bool active)
    {
        float size = active ? MAGNET_MOUTH_SIZE : DEFAULT_MOUTH_SIZE;
        float bonus = active ? _mouthSize_Bonus_Pecent + _mouthSize_Buff_Percent : _mouthSize_Bonus_Pecent;
        float radius = active ? size * (1 + bonus) : size * bonus + size;
        if (Collider is not null) Collider.Radius = radius;
        if (Mesh is not null) Mesh.Transform.LocalScale = new Vector3(radius * 2);
    }

    /// <summary>The share that abilities add; counts from the next <see cref="EnableMagnet"/> on.</summary>
    public void SetMouthBonusSize(float amount) => _mouthSize_Bonus_Pecent = amount;

    /// <summary>The share that boosts add to the magnet.</summary>
    public void SetMouthBuffSize(float amount) => _mouthSize_Buff_Percent = amount;

    protected override void OnInit() => EnableMagnet(false);
}
