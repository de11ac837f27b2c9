using System.Diagnostics;
using System.Runtime.InteropServices;
using Engine;
using Engine.Device;
using Raylib_cs;

namespace Desktop;

/// <summary>The computer that the window stands on.</summary>
/// <param name="language">In place of the one that the computer is set to.</param>
internal sealed partial class Computer(ELanguage? language) : IMachine
{
    private const int UsualDotsPerInch = 96; // at a scale of 1

    public ELanguage Language { get; } = language ?? LanguageOf(SystemLanguage);

    public string Model => $"{Environment.OSVersion.Platform} {Environment.OSVersion.Version}";

    public string OperatingSystem => RuntimeInformation.OSDescription;

    public int Memory => (int)Math.Min(int.MaxValue, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public int ProcessorFrequency
    {
        get
        {
            const string File = "/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq"; // in kilohertz
            return System.IO.File.Exists(File) && int.TryParse(System.IO.File.ReadAllText(File), out int frequency) ? frequency / 1000 : 0;
        }
    }

    // The window doesn't say.
    public int GraphicsMemory => 0;

    public int DotsPerInch => (int)(UsualDotsPerInch * Raylib.GetWindowScaleDPI().X);

    public string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    // .NET knows no culture here, as it comes without their data.
    private static string SystemLanguage => System.OperatingSystem.IsWindows() ? FindWindowsLanguage() : FindUnixLanguage();

    /// <summary>A language by its short name ("ko", "zh-Hant"), or none.</summary>
    public static ELanguage? FindLanguage(string name)
    {
        var found = LanguageOf(name);
        return found == ELanguage.Unknown ? null : found;
    }

    public void Open(Uri address) =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    // The first variable that is set decides. A list of wishes goes before it, unless it asks for no language at all.
    private static string FindUnixLanguage()
    {
        string locale = Read("LC_ALL") ?? Read("LC_MESSAGES") ?? Read("LANG") ?? "";
        string[] wishes = locale.Split('.')[0] is "" or "C" or "POSIX" ? [] : [.. (Read("LANGUAGE") ?? "").Split(':'), locale];
        return Array.Find(wishes, static wish => LanguageOf(wish) != ELanguage.Unknown) ?? "";

        static string? Read(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
    }

    // The first of those that the player has put in order.
    private static unsafe string FindWindowsLanguage()
    {
        const uint ByName = 8;
        const int Room = 1024;
        char* names = stackalloc char[Room];
        int length = Room;
        return ListLanguages(ByName, out _, names, ref length) ? new string(names) : "";
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetUserPreferredUILanguages")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static unsafe partial bool ListLanguages(uint form, out uint count, char* names, ref int length);

    private static ELanguage LanguageOf(string name) => name.Split('-', '_', '.', '@')[0].ToLowerInvariant() switch
    {
        "ar" => ELanguage.Arabic,
        "en" => ELanguage.English,
        "nl" => ELanguage.Dutch,
        "fr" => ELanguage.French,
        "de" => ELanguage.German,
        "id" => ELanguage.Indonesian,
        "it" => ELanguage.Italian,
        "ja" => ELanguage.Japanese,
        "ko" => ELanguage.Korean,
        "pt" => ELanguage.Portuguese,
        "ru" => ELanguage.Russian,
        "es" => ELanguage.Spanish,
        "th" => ELanguage.Thai,
        "tr" => ELanguage.Turkish,
        "vi" => ELanguage.Vietnamese,
        "zh" => IsTraditional(name) ? ELanguage.ChineseTraditional : ELanguage.ChineseSimplified,
        _ => ELanguage.Unknown,
    };

    private static bool IsTraditional(string name) =>
        name.Contains("Hant") || name.Contains("TW") || name.Contains("HK") || name.Contains("MO");
}
