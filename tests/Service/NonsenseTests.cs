/*
 * Sends made-up requests of the API's types to a running service and fails if one of them ends in
 * the general internal error. Make builds a request by reflection from awkward values, the client
 * signs it, and every second one is then damaged as JSON by Spoil. FindFault does this for one
 * type and returns the first text that broke the service, or null. The types run side by side on
 * one client.
 */
using System.Collections;
using System.Net;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;
using MorlenConnector;

namespace Service.Tests;

/// <summary>Whoever knows the secrets can send anything that reads like a request.</summary>
public sealed partial class NonsenseTests
{
    private const int Rounds = 60;

    /// <summary>
    /// The dictionary in Make picks from this array and from Numbers with their lengths, 14 and 8,
    /// written out. Keep those in step when entries are added or removed.
    /// </summary>
    private static readonly string?[] Texts =
        [null, "", "\0", "-1", "1", "99999999999999999999", "default", "totalscore:global", "daily", "utc", "user", "10", "product_gems_1", new('x', 3000)];

    private static readonly long[] Numbers = [0, 1, 2, -1, int.MaxValue, int.MinValue, long.MaxValue, long.MinValue];

    /// <summary>
    /// Pieces of raw JSON that are put in unquoted. Among them are a number too large for a double,
    /// one too large for a long, and half of a surrogate pair.
    /// </summary>
    private static readonly string[] Nonsense =
        ["null", "[]", "[null]", "{}", "true", "1e999", "-0.5", "12345678901234567890123", "\"\\ud800\"", "\"x\"", "[[[]]]"];

    [Fact]
    public async Task NoRequestIsMoreThanTheServiceCanAnswerOrRefuse()
    {
        await using var service = await TestService.Start();
        using var client = await service.Join("Anna");
        var key = service.Secrets.Key;
        var vector = new byte[Envelope.VectorLength];
        // push/listen is left out; the tests reach the push line through Listen and not by posting
        // a request.
        var types = typeof(Request).Assembly.GetTypes()
            .Where(type => type.GetCustomAttribute<APIAttribute>() is { } api && api.uri != "push/listen");
        // Nulls are dropped by OfType, so what remains are the paths and texts that failed, and a
        // failing Assert.Empty shows them.
        Assert.Empty((await Task.WhenAll(types.Select(FindFault))).OfType<string>());

        async Task<string?> FindFault(Type type, int place)
        {
            // Seeded with the place of the type, so a failure comes again in the next run as long
            // as the order of the types stays the same.
            var random = new Random(place);
            for (var i = 0; i < Rounds; i++)
            {
                var request = (Request)Make(type, random, depth: 0)!;
                // Drops the made-up ticket before signing, so that the request gets past the
                // signature and its content is really tried.
                request.ticket = null;
                var path = client.Sign(request);
                // Filled after Sign, so that nothing Sign does can replace the nonsense.
                request.applicationActivityStatus = (ApplicationActivityStatus?)Make(typeof(ApplicationActivityStatus), random, depth: 1);
                var text = i % 2 == 0 ? WireJson.Write(request) : Spoil(WireJson.Write(request), random);
                // Packed by hand instead of with Envelope.Seal, because a spoiled text is no
                // longer an object that could be sealed.
                var body = Encryption.Encrypt(Encryption.CompressWithGzip(Encoding.UTF8.GetBytes(text)), key, vector);
                using var answer = await client.Post(path, vector, body);
                // Status 500 alone isn't a fault, since refusals with a message of their own may
                // carry it. Only the general INTERNAL_ERROR counts.
                if (answer.StatusCode == HttpStatusCode.InternalServerError
                    && Envelope.Open<ServerError.ServerErrorResponse>(key, vector, await answer.Content.ReadAsByteArrayAsync())
                        .message == ServerError.INTERNAL_ERROR)
                {
                    return $"{path}: {text}";
                }
            }

            return null;
        }
    }

    /// <summary>Puts something of another kind in the place of one value.</summary>
    private static string Spoil(string text, Random random)
    {
        // Works on the text, so it can also hit what Sign has set. At least one value must match,
        // or the index fails.
        var values = Value().Matches(text);
        var value = values[random.Next(values.Count)];
        return text[..value.Index] + Nonsense[random.Next(Nonsense.Length)] + text[(value.Index + value.Length)..];
    }

    /// <summary>
    /// Finds plain values after a colon or an opening bracket. In {"a":1,"b":[2,3]} it matches 1
    /// and 2, but not 3 or the list itself. It expects JSON without spaces.
    /// </summary>
    [GeneratedRegex("""(?<=":|\[)("([^"\\]|\\.)*"|[\w.-]+)""")]
    private static partial Regex Value();

    /// <summary>
    /// Depth only keeps the request itself from being null. Nested types end by chance, through
    /// nulls and empty lists, and not at a fixed depth.
    /// </summary>
    private static object? Make(Type type, Random random, int depth)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
        {
            return Texts[random.Next(Texts.Length)];
        }

        if (type == typeof(object))
        {
            return Numbers[random.Next(Numbers.Length)];
        }

        if (type.IsPrimitive || type.IsEnum)
        {
            var number = Numbers[random.Next(Numbers.Length)];
            // A long keeps its full range. For the others the cast keeps the lower 32 bits, so
            // long.MaxValue becomes -1 and long.MinValue 0. ChangeType throws for types too narrow
            // for an int.
            return type == typeof(bool) ? number == 0
                : type == typeof(long) ? number
                : type.IsEnum ? Enum.ToObject(type, (int)number)
                : Convert.ChangeType((int)number, type);
        }

        if (depth > 0 && random.Next(4) == 0)
        {
            return null;
        }

        if (typeof(IList).IsAssignableFrom(type))
        {
            // Takes the element type from the list's own generic argument, so a property must be
            // declared as a generic list and not as an array.
            var list = (IList)Activator.CreateInstance(type)!;
            for (var i = random.Next(4); i > 0; i--)
            {
                list.Add(Make(type.GetGenericArguments()[0], random, depth + 1));
            }

            return list;
        }

        if (typeof(IDictionary).IsAssignableFrom(type))
        {
            return new Dictionary<string, object?> { ["userId"] = 1, ["email"] = Numbers[random.Next(8)], ["avatarId"] = Texts[random.Next(14)] };
        }

        // Runs no constructor, so types without an empty one can be made too, and properties
        // without a setter stay at their defaults.
        var made = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var property in type.GetProperties().Where(property => property.SetMethod != null))
        {
            property.SetValue(made, Make(property.PropertyType, random, depth + 1));
        }

        return made;
    }
}
