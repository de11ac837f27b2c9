namespace Engine.Motion;

/// <summary>What has one colour of its own: tweens and clips change it, and fade it by its alpha.</summary>
public interface IColored : IFaded
{
    Color Color { get; set; }

    float IFaded.Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }
}
