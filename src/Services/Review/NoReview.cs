namespace Services.Review;

/// <summary>There is no store here that would ask.</summary>
public sealed class NoReview : IReview
{
    public void Ask(Action<bool> done) => done(false);
}
