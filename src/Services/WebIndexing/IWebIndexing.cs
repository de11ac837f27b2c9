namespace Services.WebIndexing;

/// <summary>Lets others look at public web pages through the player's device, if he agrees.</summary>
public interface IWebIndexing
{
    bool IsSupported { get; }

    /// <summary>None as long as he hasn't chosen.</summary>
    bool? HasAgreed { get; }

    /// <summary>Must come before he chooses.</summary>
    void Start();

    /// <summary>The player was shown what it is about.</summary>
    void NotifyConsentShown();

    /// <returns>Whether he takes part now.</returns>
    bool OptIn();

    /// <returns>Whether he is out of it now.</returns>
    bool OptOut();
}
