/*
 * Reports indexing as unsupported and remembers no choice: HasAgreed stays null whatever was
 * called before.
 */
namespace Services.WebIndexing;

/// <summary>Nobody looks at anything through this computer.</summary>
public sealed class NoWebIndexing : IWebIndexing
{
    public bool IsSupported => false;

    public bool? HasAgreed => null;

    public void Start()
    {
    }

    public void NotifyConsentShown()
    {
    }

    public bool OptIn() => false;

    public bool OptOut() => false;
}
