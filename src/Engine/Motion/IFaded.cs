namespace Engine.Motion;

/// <summary>What can be seen through: tweens and clips fade it.</summary>
public interface IFaded
{
    /// <summary>0 is invisible.</summary>
    float Alpha { get; set; }
}
