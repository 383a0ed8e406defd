/*
 * Checks the compact word graph on five hand-made nodes: telling words from beginnings, listing
 * the words and refusing damaged data. Write turns nodes into the stored form and Read turns that
 * back into a graph, or into null if it does not hold up. SetDAWG takes the bare nodes without
 * that detour.
 */
namespace Rules.Tests.Words;

public class WordGraphTests
{
    /// <summary>A, AB and CAB; the second and the third share their ending.</summary>
    private static readonly byte[] Nodes = Convert.FromHexString("00200000" + "41100003" + "43200004" + "42300000" + "41200003");

    [Theory]
    [InlineData("A", true, true)]
    [InlineData("cab", true, true)]
    [InlineData("CA", false, true)]
    [InlineData("ABC", false, false)]
    [InlineData("B", false, false)]
    [InlineData("ĀB", false, false)]
    [InlineData("", false, false)]
    public void Tells_words_from_beginnings(string text, bool isWord, bool isBeginning)
    {
        // Going through Write and Read makes each case a test of the stored form too.
        var graph = DAWGDictionary.Read(DAWGDictionary.Write(Nodes))!;
        Assert.Equal(isWord, graph.ContainsWord(text));
        Assert.Equal(isBeginning, graph.ContainsPrefix(text));
    }

    [Fact]
    public void Lists_every_word_once()
    {
        var graph = new DAWGDictionary();
        graph.SetDAWG(Nodes);
        var words = new WordIterator(graph);
        // Longer words come before the shorter one they contain, so AB precedes A. The fourth call
        // returns null, which Join writes as nothing, and that explains the blank at the end.
        Assert.Equal("AB A CAB ", string.Join(" ", Enumerable.Range(0, 4).Select(_ => words.Next())));
    }

    [Fact]
    public void A_damaged_file_is_no_graph()
    {
        var asset = DAWGDictionary.Write(Nodes);
        Assert.Null(DAWGDictionary.Read(asset[..^1]));
        Assert.Null(DAWGDictionary.Read([]));
        Assert.Null(DAWGDictionary.Read(new byte[100]));

        // This child would lead round in a circle for ever.
        asset[^1] = 1;
        // The length is still right, so Read must look beyond it and check where the nodes lead
        // before it hands out a graph.
        Assert.Null(DAWGDictionary.Read(asset));
    }
}
