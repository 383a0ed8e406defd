using Base;
using Global;

namespace Words;

/// <summary>A language as the game has it, for commands that ask about words.</summary>
static class LoadedLanguage
{
    /// <summary>Null when there is no such language, which the error output then tells.</summary>
    public static DictionaryManager? Open(string language)
    {
        var code = LocaleUtil.GetDictionaryCodeForString(language);
        if (LocaleUtil.GetDictionaryCodeAsString(code) != language)
        {
            Console.Error.WriteLine($"No language '{language}'. There are: {string.Join(' ', Enum.GetNames<DictionaryCode>())}");
            return null;
        }

        new World().Enter().Get<App>().DataFolder = Path.Combine(Path.GetTempPath(), "quintle-words");
        var dictionary = DictionaryManager.getInstance();
        dictionary.InitializeDictionary(code);
        while (!dictionary.DictionaryReady && !dictionary.DictionaryFailed)
        {
            Thread.Sleep(1);
            dictionary.Update();
        }

        return dictionary.DictionaryReady ? dictionary : null;
    }
}
