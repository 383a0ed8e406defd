/*
 * Checks that BusyFile.Insist repeats a refused action until it succeeds, here on the third try,
 * and finally lets the exception out.
 */
namespace Base.Tests;

public class BusyFileTests
{
    [Fact]
    public void A_change_that_is_refused_for_a_moment_is_made_all_the_same_and_one_that_always_is_fails()
    {
        var tries = 0;
        BusyFile.Insist(() => _ = ++tries < 3 ? throw new UnauthorizedAccessException() : tries);
        Assert.Equal(3, tries);
        Assert.Throws<IOException>(() => BusyFile.Insist(() => throw new IOException()));
    }
}
