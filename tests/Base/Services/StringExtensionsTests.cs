/*
 * Checks escaping for queries and the test for web addresses, which need a scheme and won't pass
 * with ftp.
 */
using Kov.Core.Utils;

namespace Base.Tests.Services;

public class StringExtensionsTests
{
    /// <summary>
    /// Escapes are UTF-8 bytes in small hex letters, so é becomes two of them.
    /// </summary>
    [Theory]
    [InlineData("a b", "a%20b")]
    [InlineData("1+1=é", "1%2b1%3d%c3%a9")]
    [InlineData("az-_~.09", "az-_~.09")]
    public void Text_is_escaped_for_a_query(string text, string escaped) => Assert.Equal(escaped, text.Escape());

    [Theory]
    [InlineData("https://example.org/a", true)]
    [InlineData("example.org", false)]
    [InlineData("ftp://example.org", false)]
    public void Only_whole_web_addresses_are_valid(string text, bool valid) => Assert.Equal(valid, text.IsValidUri());
}
