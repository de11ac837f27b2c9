/*
 * Writes a settings file, or none, into the folder above the content folder, starts a host there
 * and compares the values that BuildSetting gives.
 */
using Engine;
using Ostrel.BuildTools;

namespace Game.Tests.Ostrel.BuildTools;

public sealed class BuildSettingTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("settings").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The third file breaks off after a complete key, and still nothing of it is used.
    /// </summary>
    [Theory]
    [InlineData(null, "", false)]
    [InlineData("""{ "ADJUST_KEY": "abc", "IS_DEV": true }""", "abc", true)]
    [InlineData("""{ "ADJUST_KEY": "abc", """, "", false)]
    public void Keys_come_from_the_local_file_or_are_empty(string? file, string key, bool isDev)
    {
        if (file is not null) File.WriteAllText(Path.Combine(_folder, "settings.local.json"), file);
        using var host = new Host(new HostOptions { ContentFolder = Path.Combine(_folder, "content") });
        Assert.Equal((key, isDev), (BuildSetting.ADJUST_KEY, BuildSetting.IS_DEV));
        // The file is still there, but after this the values are empty again until something loads
        // them anew.
        BuildSetting.ForgetAll();
        Assert.Equal(("", false), (BuildSetting.ADJUST_KEY, BuildSetting.IS_DEV));
    }
}
