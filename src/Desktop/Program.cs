/*
 * Reads the command line, builds the host, window, speakers and services around one data folder,
 * and then runs the window's loop until the game ends. The exit code tells how it went: 0 after
 * help or a normal end, 2 for arguments that can't be parsed, 1 for the start failures named in
 * the last catch. What the game needs is held by using declarations, so leaving the block takes it
 * down in reverse order.
 */
using Coilrun;
using Desktop;
using Engine;
using Engine.Storage;
using Ostrel.BuildTools;
using Ostrel.Core;
using Ostrel.Statics;
using Services;
using Services.Ads;
using Services.CrashLog;
using Services.Diary;
using Services.Notifications;
using Services.RemoteConfiguration;
using Services.Store;

// The keys under which a file of remote settings says how ads and store behave.
const string AdsKey = "ADS";
const string StoreKey = "STORE";

DeviceOptions options;
try
{
    options = DeviceOptions.Parse(args);
}
catch (FormatException e)
{
    StartMessage.TellError(e.Message);
    return 2;
}

if (options.WantsHelp)
{
    StartMessage.Tell(DeviceOptions.Help);
    return 0;
}

try
{
    // The order of these declarations matters. Speakers and window go before the host they take
    // sound and pictures from, then the rehearsal's threads are joined, and the claim on the
    // folder is given up only after the host is gone.
    using var end = new EndRequest();
    using var claim = new FolderClaim(options.Data);
    using var rehearsal = new Rehearsal();
    using var host = new Host(new HostOptions
    {
        DeviceClock = new RealDeviceClock(options.Now),
        Machine = new Computer(options.Language),
        Seed = options.Seed ?? Environment.TickCount,
        DataFolder = options.Data,
    });
    var errors = new CrashLogFile(host.Files, () => host.Clock.LocalNow);
    // What the game doesn't survive, on any thread.
    AppDomain.CurrentDomain.UnhandledException += (_, failure) =>
    {
        // Recorded first, because the box that follows may hold this thread until somebody closes
        // it.
        errors.Record($"{failure.ExceptionObject}");
        StartMessage.TellFailure((Exception)failure.ExceptionObject);
    };
    if (BuildSetting.IS_DEV || BuildSetting.IS_ON_DEBUGLOG_AT_RELEASEMODE)
        host.Log.Written += static (kind, text) => Console.Error.WriteLine($"{kind}: {text}");
    else
        host.Log.ErrorWritten += static text => Console.Error.WriteLine($"{ELogKind.Error}: {text}");
    using var window = new Window("Coilrun", options.Size);
    // Without a wished size the pattern doesn't match and nothing is said. A wish for 3840x2160 on
    // a 1920x1080 monitor is shrunk by half and reported.
    if (options.Size is var (width, height) && window.Size != (width, height))
        Console.Error.WriteLine($"The screen has no room for {width}x{height}: the window is {window.Size.Width}x{window.Size.Height}");
    using var speakers = new Speakers(host.Sounds);
    var diary = new EventDiary(host.Files, host.Clock, host.SlowWork);
    Boot.Start(new OutsideServices(diary)
    {
        Ads = new LocalAdNetwork(AdFaults.Parse(FindWish(AdsKey, options.Remote), host.Log.Error)),
        Store = new LocalStore(LocalStore.Parse(FindWish(StoreKey, options.Remote), host.Log.Error)),
        RemoteConfiguration = new DailyConfiguration(
            new RemoteConfigurationFile(options.Remote, host.Log.Error)
            {
                FindFault = static (key, value) => key is AdsKey or StoreKey ? null : RemoteConfig.FindFault(key, value),
            },
            host.Clock.LocalNow),
        Notifications = new ReminderList(host.Files, host.SlowWork),
        CrashLog = errors,
    });
    window.Run(host, end);
    return 0;
}
catch (Exception e) when (e is NoDisplayException or FolderInUseException or UnreadableSaveException or DamagedGameException)
{
    // By now the using declarations have been undone, so the window is closed and the folder free
    // while the message shows.
    StartMessage.TellError(e.Message);
    return 1;
}

// How a service should behave. The game asks its remote settings only for what it has a row for, and of these it knows nothing.
static string FindWish(string service, string? remote)
{
    string wish = Environment.GetEnvironmentVariable($"COILRUN_{service}") ?? "";
    // The file wins over the environment: for ADS, COILRUN_ADS only counts if the file has no such
    // row. Errors in reading are dropped here.
    new RemoteConfigurationFile(remote, static _ => { }).Fetch(values => wish = values.GetValueOrDefault(service, wish));
    return wish;
}
