/*
 * Reads small JSON texts through the two list converters and writes them again, to show which
 * shapes are accepted and which single shape is sent.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace Wire.Tests;

public sealed class JsonTests
{
    /// <summary>
    /// A bare 5 becomes [5], an explicit null stays null, a missing list is null too, and unknown
    /// fields are dropped.
    /// </summary>
    [Theory]
    [InlineData("""{"numbers":[5,6],"pairs":[{"key":"a"}]}""", """{"numbers":[5,6],"pairs":[{"key":"a","value":null}]}""")]
    [InlineData("""{"numbers":5,"pairs":{"key":"a"}}""", """{"numbers":[5],"pairs":[{"key":"a","value":null}]}""")]
    [InlineData("""{"numbers":null,"unknown":{}}""", """{"numbers":null,"pairs":null}""")]
    public void A_list_may_arrive_as_its_only_element_and_leaves_as_an_array(string read, string written) =>
        Assert.Equal(written, WireJson.Write(WireJson.Read<Lists>(read)));

    private sealed class Lists
    {
        [JsonConverter(typeof(IntegerSingleOrArrayConverter))]
        public List<int>? numbers { get; set; }

        [JsonConverter(typeof(KeyValueSingleOrArrayConverter))]
        public List<KeyValue>? pairs { get; set; }
    }
}
