/*
 * Rebuilds the word data below the words folder from the lists in its sources folder. Run empties
 * the output folders, then passes the lines of the letters list to Build, which makes a graph,
 * verifies it and writes it with two word lists. The lines that Build returns become
 * languages.txt, which ties a language to its graph file.
 */
using Base;
using Global;

namespace Words;

/// <summary>Makes the shipped word data from the plain lists.</summary>
static class BuildCommand
{
    private const int ShuffleSeed = 20210207;

    private static readonly string Folder = Path.Combine(Content.Folder, "words");

    public static int Run()
    {
        // Graph names change with their content, so old files would pile up beside the new ones if
        // the folders were not emptied first.
        foreach (var old in new[] { "dawg", "worddictionary" }.Select(name => Path.Combine(Folder, name)))
        {
            if (Directory.Exists(old))
            {
                Directory.Delete(old, recursive: true);
            }

            Directory.CreateDirectory(old);
        }

        // Lines that start with # are comments. The query is lazy: Build runs while the lines are
        // joined below, so a language that fails leaves languages.txt unwritten.
        var languages = ReadLines("letters").Where(line => line[0] != '#').Select(Build);
        File.WriteAllText(Path.Combine(Folder, "languages.txt"), string.Join('\n', languages) + "\n");
        return 0;
    }

    /// <summary>Makes the files of one language, and adds its graph's name to its line.</summary>
    private static string Build(string line)
    {
        var language = line[..2];
        var words = ReadLines(language);
        var everyday = ReadLines(language + "-ranked");
        var further = ReadLines(language + "-further");

        var nodes = GraphBuilder.Build(words);
        Verify(language, nodes, words, everyday.Concat(further));
        // The checksum, as eight hex digits, makes a changed graph get a new file name.
        var name = $"{language}-{DAWGDictionary.Checksum(nodes):x8}";
        File.WriteAllBytes(Path.Combine(Folder, "dawg", name + ".bytes"), DAWGDictionary.Write(nodes));

        // The fixed seed gives the same order on each run, and a fresh generator for each language
        // keeps a change in one list from reshuffling the others.
        var order = new SeededRandom(ShuffleSeed);
        WriteLines(language, everyday);
        WriteLines(
            language + "_DC_shuffled_cleaned",
            DailyWords([.. everyday.Union(further)]).OrderBy(_ => order.Range(0, int.MaxValue)));

        Console.WriteLine($"{language}: {words.Length} words, graph of {nodes.Length / 1024} KB, {everyday.Length} everyday words");
        // The name goes right after the two-letter code: "en abc" becomes "en en-0012abcd abc".
        return line.Insert(2, " " + name);
    }

    /// <summary>Looks every word up again, so that no faulty graph is ever shipped.</summary>
    private static void Verify(string language, byte[] nodes, string[] words, IEnumerable<string> common)
    {
        var graph = new DAWGDictionary();
        graph.SetDAWG(nodes);
        var listed = new HashSet<string>();
        var iterator = new WordIterator(graph);
        while (iterator.Next() is { } word)
        {
            listed.Add(word);
        }

        // Listing the graph finds words too many or too few, and looking them up tests the search
        // itself.
        if (!listed.SetEquals(words) || !words.All(graph.ContainsWord))
        {
            throw new InvalidDataException($"The graph of '{language}' does not hold exactly its words.");
        }

        if (common.FirstOrDefault(word => !graph.ContainsWord(word)) is { } unknown)
        {
            throw new InvalidDataException($"'{unknown}' is a common word of '{language}', yet no player may lay it.");
        }
    }

    /// <summary>
    /// Leaves out the words of seven letters that hide none of three or four: the game itself only makes sure of the
    /// longer ones.
    /// </summary>
    private static IEnumerable<string> DailyWords(string[] words)
    {
        var hidden = words.Where(word => word.Length is 3 or 4).Select(word => new WordCandidate(word)).ToList();
        // The candidates have three or four letters, so two distinct lengths mean a match of each:
        // matches of 3, 3 and 4 letters keep the word, 3 and 3 drop it.
        return words.Where(word => word.Length < 7
            || DictionaryUtil.FindDisplayAllMatchingWords(word, hidden).DistinctBy(one => one.Length).Count() == 2);
    }

    private static string[] ReadLines(string source) => File.ReadAllLines(Path.Combine(Folder, "sources", source + ".txt"));

    private static void WriteLines(string name, IEnumerable<string> words) =>
        File.WriteAllText(Path.Combine(Folder, "worddictionary", name + ".txt"), string.Join('\n', words) + "\n");
}
