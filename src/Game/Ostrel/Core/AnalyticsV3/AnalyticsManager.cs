using Engine;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core.AnalyticsV3;

/// <summary>The one entry to all reports: a sender for each kind, which tells every outside service that wants to know.</summary>
public sealed class AnalyticsManager : SingletonBase<AnalyticsManager>
{
    /// <summary>The short name of who chooses between ad networks.</summary>
    public const string ADS_SDK_NAME = "local";

    internal const string LOG_COLOR = "#5588ff";

    private const string KEY_FIRST_VERSION = "C_V";
    private const int VersionDimension = 1;

    private static readonly LogClassPrinter Printer = new("AnalyticsManager", LOG_COLOR);

    private readonly OrderedDictionary<string, Func<string?>> _userPropertyFuncSet = [];

    public bool IsInited { get; private set; }

    // None of them before the start.
    public IAdEventSender? AdEvent { get; private set; }

    public IPaymentEventSender? PaymentEvent { get; private set; }

    public IMeaningfulEventSender? MeaningfulEvent { get; private set; }

    public IFunnelEventSender? FunnelEvent { get; private set; }

    public IStageEventSender? StageEvent { get; private set; }

    public IVerboseEventSender? VerboseEvent { get; private set; }

    public IUserLevelEventSender? UserLevelEvent { get; private set; }

    public IAttributionEventSender? AttributionEvent { get; private set; }

    /// <summary>The player takes part in a test.</summary>
    public bool IsOnABTest { get; private set; }

    /// <summary>Which test, and in which group; empty without one.</summary>
    public string ABTestConfig { get; private set; } = "";

    internal IEnumerable<KeyValuePair<string, Func<string?>>> UserPropertyFuncs => _userPropertyFuncSet;

    public void Init()
    {
        if (IsInited) return;
        AdEvent = Started(new AdEventSender());
        PaymentEvent = Started(new PaymentEventSender());
        MeaningfulEvent = Started(new MeaningfulEventSender());
        FunnelEvent = Started(new FunnelEventSender());
        StageEvent = Started(new StageEventSender());
        VerboseEvent = Started(new VerboseEventSender());
        UserLevelEvent = Started(new UserLevelEventSender());
        AttributionEvent = new AttributionEventSender();
        App.Services.GameStats.Start(BuildSetting.Version, App.Services.Ads);
        AttributionEventHelper.AppFirstOpen();
        TellVersionCohort();
        IsInited = true;
    }

    public void SetABStatus(string abTestKey, string abTestValue)
    {
        Printer.GetFuncPrinter(nameof(SetABStatus)).Begin($"abTestKey: {abTestKey},  abTestValue: {abTestValue}");
        IsOnABTest = true;
        ABTestConfig = $"{abTestKey}_{abTestValue}";
    }

    /// <summary>Adds a property to what the analytics service knows of a player.</summary>
    /// <param name="userPropertyName">Nothing happens without one.</param>
    /// <param name="func">Tells its value; none takes the property back.</param>
    public void SetUserPropertyFunc(string userPropertyName, Func<string?>? func)
    {
        var printer = Printer.GetFuncPrinter(nameof(SetUserPropertyFunc));
        printer.Begin($"name: {userPropertyName}");
        if (string.IsNullOrEmpty(userPropertyName)) return;
        if (func is null) _userPropertyFuncSet.Remove(userPropertyName);
        else _userPropertyFuncSet[userPropertyName] = func;
        printer.Log(func is null ? "Unregister" : "Register");
    }

    public void InitAnalyticsUserProperties() => AnalyticsEventHelper.InitUserProperties();

    private static TSender Started<TSender>(TSender sender)
        where TSender : IEventSender
    {
        sender.Init();
        return sender;
    }

    // Whoever came with an earlier version stays an old player for good.
    private static void TellVersionCohort()
    {
        string version = BuildSetting.Version;
        bool isNew = Host.Current.Preferences.GetText(KEY_FIRST_VERSION, version) == version;
        App.Services.GameStats.SetDimension(VersionDimension, isNew ? "NEW" : "OLD");
        if (isNew) Host.Current.Preferences.Set(KEY_FIRST_VERSION, version);
    }
}
