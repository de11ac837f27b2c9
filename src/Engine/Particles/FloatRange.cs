namespace Engine.Particles;

/// <summary>Each particle draws its own value between two borders.</summary>
public readonly record struct FloatRange(float Low, float High)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public float Draw(Chance chance) => Low == High ? Low : chance.Range(Low, High);
}
