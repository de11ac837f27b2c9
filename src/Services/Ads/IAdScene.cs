namespace Services.Ads;

/// <summary>What a card plays on its television.</summary>
public interface IAdScene
{
    /// <summary>Plays it from the start.</summary>
    /// <param name="seconds">How long somebody looks.</param>
    void Begin(float seconds);
}
