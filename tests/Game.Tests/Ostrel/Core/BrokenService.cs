/*
 * Throws an InvalidOperationException with the same Reason from nearly every member, so that a
 * test can break off the start at the service it replaces and find that text among the errors.
 */
using Services.Consent;
using Services.Notifications;

namespace Game.Tests.Ostrel.Core;

/// <summary>Fails as soon as anybody needs it.</summary>
internal sealed class BrokenService : IConsent, INotifications
{
    public const string Reason = "Nobody thought of this";

    public EConsentStatus Status => throw new InvalidOperationException(Reason);

    /// <summary>
    /// Answers instead of throwing, as RequestPermission returns quietly, so that code which asks
    /// for permission goes on to the calls that fail.
    /// </summary>
    public bool IsAllowed => true;

    public void Reset() => throw new InvalidOperationException(Reason);

    public void Update(ConsentTest? test, Action<string?> done) => throw new InvalidOperationException(Reason);

    public void ShowForm(Action<string?> done) => throw new InvalidOperationException(Reason);

    public void RequestPermission()
    {
    }

    public void CancelAll() => throw new InvalidOperationException(Reason);

    public void Cancel(int id) => throw new InvalidOperationException(Reason);

    public void Schedule(Notification notification, NotificationChannel channel) => throw new InvalidOperationException(Reason);
}
