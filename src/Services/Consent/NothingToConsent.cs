namespace Services.Consent;

/// <summary>Nothing is collected, so there is nothing to ask.</summary>
public sealed class NothingToConsent : IConsent
{
    public EConsentStatus Status => EConsentStatus.NotRequired;

    public void Reset()
    {
    }

    public void Update(ConsentTest? test, Action<string?> done) => done(null);

    public void ShowForm(Action<string?> done) => done(null);
}
