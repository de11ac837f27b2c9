using Engine;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Util;
using Services.Consent;

namespace Ostrel.Ads;

/// <summary>Asks for the player's consent before any other service starts. Whatever comes of it, the game opens.</summary>
public static class ConsentHelper
{
    private const string FILE_NAME = "sa_umph";
    private const string NOT_FIRST = "notfirst";

    // The service says so until somebody has written the question.
    private const string NothingWritten = "Failed to read publisher's account configuration";

    private static readonly LogClassPrinter Printer = new("ConsentHelper", "#88aaff");

    /// <summary>It is known whether there is anything to ask.</summary>
    public static bool IsInited => Current.IsInited;

    /// <summary>Consent was given, or isn't needed.</summary>
    public static bool CanRequestAds
    {
        get
        {
            if (IsInited) return Consent.Status is EConsentStatus.NotRequired or EConsentStatus.Obtained;
            Printer.Error("CanRequestAds", "ConsentHelper must be initialized first.");
            return false;
        }
    }

    public static bool IsNotRequiredStatus => Consent.Status == EConsentStatus.NotRequired;

    private static IConsent Consent => App.Services.Consent;

    private static State Current => Host.Current.Get<State>();

    /// <param name="done">Always called, once.</param>
    public static void RunConsentProc(Action done) => Init(isKnown =>
    {
        if (isKnown && !CanRequestAds) LoadAndShowConsentFormIfRequired(_ => Finish());
        else Finish();

        void Finish()
        {
            MarkedAsNotFirst();
            done();
        }
    });

    /// <param name="done">Told whether it is known now.</param>
    public static void Init(Action<bool> done)
    {
        if (IsInited)
        {
            done(true);
            return;
        }

        Current.IsFirst = !FileSaveUtil.Load(FILE_NAME, true, true, text => text == NOT_FIRST);
        if (BuildSetting.IS_DEV) Consent.Reset();
        Consent.Update(BuildSetting.IS_DEV ? new ConsentTest(BuildSetting.CONSENT_TEST_DEVICES) : null, error =>
        {
            if (error?.Contains(NothingWritten, StringComparison.Ordinal) == false) Printer.Error("Init", error);
            Current.IsInited = error is null;
            done(error is null);
        });
    }

    /// <param name="onDismissed">Told why the question couldn't be put, or nothing.</param>
    public static void LoadAndShowConsentFormIfRequired(Action<string?> onDismissed)
    {
        if (CanRequestAds)
        {
            onDismissed(null);
            return;
        }

        Consent.ShowForm(error =>
        {
            if (error is not null) Printer.Error("LoadAndShowConsentFormIfRequired", "Failed to load or show consent form");
            else Printer.Log("LoadAndShowConsentFormIfRequired", $"consentStatus: {Consent.Status}");
            onDismissed(error);
        });
    }

    /// <summary>Keeps that the first start is over.</summary>
    public static void MarkedAsNotFirst()
    {
        if (!Current.IsFirst) return;
        Current.IsFirst = false;
        FileSaveUtil.Save(FILE_NAME, NOT_FIRST, true, true);
    }

    private sealed class State
    {
        public bool IsInited { get; set; }

        public bool IsFirst { get; set; }
    }
}
