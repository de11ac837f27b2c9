namespace Services.Review;

/// <summary>Asks the player what he thinks of the game.</summary>
public interface IReview
{
    /// <param name="done">Told whether the question could be put; never what the player answered.</param>
    void Ask(Action<bool> done);
}
