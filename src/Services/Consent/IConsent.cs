namespace Services.Consent;

/// <summary>Asks the player what may be known of him.</summary>
public interface IConsent
{
    /// <summary>Always calls back, whatever the answer.</summary>
    void Ask(Action done);
}
