using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>
/// What the game says while it has no window of its own: on the console, and in a box where there is none, as on Windows for
/// everybody who doesn't build the game himself.
/// </summary>
internal static partial class StartMessage
{
    private const uint ErrorSign = 0x10;
    private const uint InformationSign = 0x40;

    public static void Tell(string text)
    {
        Console.WriteLine(text);
        ShowBox(text, InformationSign);
    }

    public static void TellError(string text)
    {
        Console.Error.WriteLine(text);
        ShowBox(text, ErrorSign);
    }

    /// <summary>For what the runtime itself prints on a console, and more of it.</summary>
    public static void TellFailure(Exception failure) => ShowBox($"The game can't go on: {failure.Message}", ErrorSign);

    // Returns when it has been read.
    private static void ShowBox(string text, uint sign)
    {
        if (!OperatingSystem.IsWindows() || ConsoleWindow() != 0) return;
        // Its letters differ in width: what stands in a column on a console goes on a line of its own.
        _ = MessageBox(0, ColumnStart().Replace(text, "\n      "), "Coilrun", sign);
    }

    [GeneratedRegex("\n? {3,}")]
    private static partial Regex ColumnStart();

    [LibraryImport("kernel32.dll", EntryPoint = "GetConsoleWindow")]
    private static partial nint ConsoleWindow();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint sign);
}
