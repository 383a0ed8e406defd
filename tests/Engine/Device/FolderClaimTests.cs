/*
 * Checks that FolderClaim lets one owner at a time hold a data folder, and that others can reach
 * that owner through files in it: a call to come forward, or notes with text. Taking, calling and
 * leaving notes are static and need only the path, while reading them needs the claim. Folder does
 * not exist when a test begins, so the first use has to create it.
 */
namespace Engine.Tests.Device;

public sealed class FolderClaimTests : IDisposable
{
    private readonly DirectoryInfo parent = Directory.CreateTempSubdirectory("claim-");

    private string Folder => Path.Combine(parent.FullName, "new");

    public void Dispose() => parent.Delete(recursive: true);

    [Fact]
    public void Only_one_program_plays_on_a_folder_and_the_second_calls_it_forward()
    {
        using (var first = FolderClaim.Take(Folder))
        {
            Assert.Null(FolderClaim.Take(Folder));
            Assert.False(first!.WasCalled());
            FolderClaim.CallOwner(Folder);
            Assert.True(first.WasCalled());
            Assert.False(first.WasCalled());
            // Left unread on purpose: the claim taken after this one is disposed must not find it.
            FolderClaim.CallOwner(Folder);
        }

        using var next = FolderClaim.Take(Folder);
        Assert.False(next!.WasCalled(), "A call to the program before is over with it.");
    }

    [Fact]
    public void A_note_reaches_the_running_program_or_else_the_next_and_only_once()
    {
        FolderClaim.LeaveNote(Folder, "before");
        using var claim = FolderClaim.Take(Folder)!;
        FolderClaim.LeaveNote(Folder, "meanwhile");

        // Sorted, since the test relies on no order among notes.
        Assert.Equal(["before", "meanwhile"], claim.TakeNotes().Order());
        Assert.Empty(claim.TakeNotes());
    }

    [Fact]
    public void A_note_that_another_program_holds_waits_for_the_next_time()
    {
        using var claim = FolderClaim.Take(Folder)!;
        FolderClaim.LeaveNote(Folder, "held");
        // Opened without sharing, the note can be neither read nor removed. TakeNotes passes over
        // it, still delivers the other, and finds it again once it is released.
        using (new FileStream(Directory.GetFiles(Folder, "*.note").Single(), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            FolderClaim.LeaveNote(Folder, "free");
            Assert.Equal(["free"], claim.TakeNotes());
        }

        Assert.Equal(["held"], claim.TakeNotes());
    }

    [Fact]
    public async Task Who_comes_while_the_window_closes_plays_on()
    {
        var closing = FolderClaim.Take(Folder);
        var next = Task.Run(() => FolderClaim.TakeOrCallOwner(Folder));
        // The file shows that the second program has met the owner and called it. Only then does
        // the owner leave, and the waiting call must end with a claim.
        SpinWait.SpinUntil(() => File.Exists(Path.Combine(Folder, "come-forward")), TimeSpan.FromSeconds(20));
        closing!.Dispose();
        using var claim = await next;
        Assert.NotNull(claim);
    }
}
