/*
 * Checks that a held FolderClaim shuts out a second one on the same folder, waits for a holder
 * that soon lets go, and gives way where no folder can be made; the tests work below a temporary
 * folder that Dispose deletes.
 */
using Engine.Storage;

namespace Engine.Tests.Storage;

public sealed class FolderClaimTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("claims").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void One_game_at_a_time_has_a_folder()
    {
        string data = Path.Combine(_folder, "new");
        using (new FolderClaim(data)) Assert.Throws<FolderInUseException>(() => new FolderClaim(data));
        // The file of an earlier run holds nobody up.
        new FolderClaim(data).Dispose();
    }

    [Fact]
    public void Who_has_it_only_for_a_moment_is_no_second_game()
    {
        var scanner = new FolderClaim(_folder);
        using var end = new Timer(_ => scanner.Dispose(), null, dueTime: 100, Timeout.Infinite);
        new FolderClaim(_folder).Dispose();
    }

    [Fact]
    public void A_folder_that_cannot_be_written_to_may_be_played_on()
    {
        string file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        // The parent is a plain file, so no folder can be made below it.
        new FolderClaim(Path.Combine(file, "data")).Dispose();
    }
}
