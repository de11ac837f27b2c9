namespace Services.Consent;

/// <summary>Asks the player what may be known of him.</summary>
public interface IConsent
{
    EConsentStatus Status { get; }

    /// <summary>Learns whether there is anything to ask. Always calls back, with the reason when that failed.</summary>
    void Update(Action<string?> done);

    /// <summary>Puts the question. Always calls back, with the reason when that failed.</summary>
    void ShowForm(Action<string?> done);
}
