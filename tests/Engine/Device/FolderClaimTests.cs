namespace Engine.Tests.Device;

public class FolderClaimTests
{
    [Fact]
    public void Only_one_program_plays_on_a_folder_and_the_second_calls_it_forward()
    {
        var parent = Directory.CreateTempSubdirectory("claim-");
        var folder = Path.Combine(parent.FullName, "new");
        using (var first = FolderClaim.Take(folder))
        {
            Assert.Null(FolderClaim.Take(folder));
            Assert.False(first!.WasCalled());
            FolderClaim.CallOwner(folder);
            Assert.True(first.WasCalled());
            Assert.False(first.WasCalled());
            FolderClaim.CallOwner(folder);
        }

        using (var next = FolderClaim.Take(folder))
        {
            Assert.False(next!.WasCalled(), "A call to the program before is over with it.");
        }

        parent.Delete(recursive: true);
    }

    [Fact]
    public async Task Who_comes_while_the_window_closes_plays_on()
    {
        var folder = Directory.CreateTempSubdirectory("claim-").FullName;
        var closing = FolderClaim.Take(folder);
        var next = Task.Run(() => FolderClaim.TakeOrCallOwner(folder));
        SpinWait.SpinUntil(() => File.Exists(Path.Combine(folder, "come-forward")), TimeSpan.FromSeconds(20));
        closing!.Dispose();
        using var claim = await next;
        Assert.NotNull(claim);
    }
}
