namespace Services.Consent;

/// <summary>What is known of the player's consent.</summary>
public enum EConsentStatus
{
    Unknown = 0,
    Required = 1,
    NotRequired = 2,
    Obtained = 3,
}
