namespace Words;

/// <summary>Reads words, one a line, and prints those that a player may lay.</summary>
static class CheckCommand
{
    public static int Run(string language)
    {
        if (LoadedLanguage.Open(language) is not { } dictionary)
        {
            return 1;
        }

        while (Console.ReadLine()?.Trim() is { } word)
        {
            var hasTiles = word.All(letter => dictionary.GetLetterValue(letter.ToString(), 1) > 0);
            if (hasTiles && dictionary.InPrimaryDictionary(word))
            {
                Console.WriteLine(word);
            }
        }

        return 0;
    }
}
