/*
 * Checks a reference that is stored in JSON as its id and its own fields, while the instance is
 * looked up in a dictionary on reading. An unknown id gives no instance and one warning, an empty
 * id no instance and no warning.
 */
using System.Text.Json;
using Kov.Core.Utils;

namespace Base.Tests;

public class SerializableReferenceTests
{
    [Theory]
    [InlineData("gold", "the gold one", 0)]
    [InlineData("lead", null, 1)]
    [InlineData("", null, 0)]
    public void A_reference_finds_its_instance_when_it_is_read(string id, string? instance, int warnings)
    {
        using var world = new World().Enter();
        var known = new Dictionary<string, string> { ["gold"] = "the gold one" };
        var options = new JsonSerializerOptions { Converters = { new SerializableReference<string>.JsonConverter(known, new()) } };
        var read = JsonSerializer.Deserialize<Prize>($$"""{ "Id": "{{id}}", "Amount": 3 }""", options)!;

        Assert.Equal((id, 3, instance), (read.Id, read.Amount, read.Instance));
        Assert.Equal(warnings, world.Get<Log>().Count);
        // The instance isn't written, and an unknown id survives being read and stored again.
        Assert.Equal($$"""{"Amount":3,"Id":"{{id}}"}""", JsonSerializer.Serialize(read, options));
    }

    private sealed class Prize : SerializableReference<string>
    {
        public int Amount { get; set; }
    }
}
