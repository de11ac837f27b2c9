using Coilrun;
using Desktop;
using Engine;
using Ostrel.BuildTools;
using Services;
using Services.Analytics;
using Services.CrashLog;
using Services.RemoteConfiguration;

try
{
    var options = DeviceOptions.Parse(args);
    using var window = new Window("Coilrun", options.Size);
    using var host = new Host(new HostOptions
    {
        DeviceClock = new RealDeviceClock(options.Now),
        Machine = new Computer(options.Language),
        Seed = options.Seed ?? Environment.TickCount,
        DataFolder = options.Data,
    });
    bool saysAll = BuildSetting.IS_DEV || BuildSetting.IS_ON_DEBUGLOG_AT_RELEASEMODE;
    host.Log.Written += (kind, text) =>
    {
        if (kind == ELogKind.Error || saysAll) Console.Error.WriteLine($"{kind}: {text}");
    };
    using var speakers = new Speakers(host.Sounds);
    Boot.Start(new OutsideServices
    {
        Analytics = new LocalAnalytics(BuildSetting.IS_DEV ? host.Log.Info : null),
        RemoteConfiguration = new RemoteConfigurationFile(options.Remote, host.Log.Error),
        CrashLog = new CrashLogFile(Path.Combine(options.Data, "errors.log"), () => host.Clock.LocalNow),
    });
    window.Run(host);
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message}\n{DeviceOptions.Usage}");
    return 2;
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
