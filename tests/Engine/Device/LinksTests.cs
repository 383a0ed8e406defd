/*
 * Checks that Links opens only web and mail addresses: an allowed one is kept in Opened, while any
 * other, even an empty one, returns false, leaves Opened null and writes one log entry.
 */
using Base;

namespace Engine.Tests.Device;

public class LinksTests
{
    [Theory]
    [InlineData("https://quintle.example/download?a=1", true)]
    [InlineData("mailto:help@quintle.example?subject=Hi", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/xterm", false)]
    [InlineData("ssh://somewhere", false)]
    [InlineData("", false)]
    public void Only_pages_and_mails_open(string address, bool opens)
    {
        using var world = new World().Enter();
        Assert.Equal(opens, Links.Current.Open(address));
        Assert.Equal(opens ? address : null, Links.Current.Opened);
        Assert.Equal(opens ? 0 : 1, world.Get<Log>().Count);
    }
}
