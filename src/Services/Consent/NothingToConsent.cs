namespace Services.Consent;

/// <summary>Nothing is collected, so there is nothing to ask.</summary>
public sealed class NothingToConsent : IConsent
{
    public void Ask(Action done) => done();
}
