/*
 * Escapes text for a query byte by byte, and tells whether a text is an absolute http or https
 * address.
 */
using System.Text;

namespace Kov.Core.Utils;

public static class StringExtensions
{
    private const string Escaped = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    /// <summary>Escapes a text for the query of an address.</summary>
    public static string Escape(this string source)
    {
        var escaped = new StringBuilder(source.Length);
        foreach (var letter in Encoding.UTF8.GetBytes(source))
        {
            // Works on UTF-8 bytes, so one letter may give several escapes: a space becomes %20
            // and é becomes %c3%a9. The percent sign is escaped too, so escaping twice turns %20
            // into %2520.
            if (letter is <= 32 or > 126 || Escaped.Contains((char)letter))
            {
                escaped.Append('%').Append(letter.ToString("x2"));
            }
            else
            {
                escaped.Append((char)letter);
            }
        }

        return escaped.ToString();
    }

    /// <summary>Whether this is a whole web address.</summary>
    public static bool IsValidUri(this string source) =>
        Uri.TryCreate(source, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);
}
