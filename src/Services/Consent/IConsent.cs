namespace Services.Consent;

/// <summary>Asks the player what may be known of him.</summary>
public interface IConsent
{
    EConsentStatus Status { get; }

    /// <summary>Forgets what the player answered.</summary>
    void Reset();

    /// <summary>Learns whether there is anything to ask.</summary>
    /// <param name="test">For developers who want to see the question.</param>
    /// <param name="done">Always called, with the reason when that failed.</param>
    void Update(ConsentTest? test, Action<string?> done);

    /// <summary>Puts the question. Always calls back, with the reason when that failed.</summary>
    void ShowForm(Action<string?> done);
}
