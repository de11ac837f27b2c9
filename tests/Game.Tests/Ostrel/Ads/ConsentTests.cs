/*
 * Starts the game with a consent service that answers at once as each row prescribes, then checks
 * that the opening is reached, how often the form was shown and whether ads may be requested.
 */
using Coilrun;
using Ostrel.Ads;
using Services;
using Services.Consent;

namespace Game.Tests.Ostrel.Ads;

/// <summary>Whatever becomes of the question for the player's consent, the game opens.</summary>
public class ConsentTests
{
    /// <summary>
    /// In the second row the form is shown once but fails and the status stays Required, so no ads
    /// may be requested.
    /// </summary>
    [Theory]
    [InlineData(null, null, EConsentStatus.Obtained, 1, true)]
    [InlineData(null, "no form", EConsentStatus.Required, 1, false)]
    [InlineData(null, null, EConsentStatus.NotRequired, 0, true)]
    [InlineData("no connection", null, EConsentStatus.Unknown, 0, false)]
    public void It_is_asked_for_once_where_it_is_needed(
        string? updateError, string? formError, EConsentStatus end, int questions, bool isGiven)
    {
        using var host = TestHost.Start();
        var service = new Service(updateError, formError, end);
        Boot.Start(new OutsideServices { Consent = service });
        host.AwaitOpening();
        Assert.Equal((questions, isGiven), (service.Questions, ConsentHelper.CanRequestAds));
    }

    private sealed class Service(string? updateError, string? formError, EConsentStatus end) : IConsent
    {
        public int Questions { get; private set; }

        public EConsentStatus Status { get; private set; }

        public void Reset()
        {
        }

        public void Update(ConsentTest? test, Action<string?> done)
        {
            // A successful update reports Required unless no consent is needed, which makes the
            // game ask; only ShowForm then moves on to the final status. After a failed update the
            // status is left untouched.
            if (updateError is null) Status = end == EConsentStatus.NotRequired ? end : EConsentStatus.Required;
            done(updateError);
        }

        public void ShowForm(Action<string?> done)
        {
            Questions++;
            Status = end;
            done(formError);
        }
    }
}
