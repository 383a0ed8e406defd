namespace MatchMain;

/// <summary>Finds the word that a hint reveals, once a round.</summary>
internal sealed class HintWords(MatchModel model)
{
    private (int Round, string? Word) hintWord;

    /// <summary>A word of everyday use that fills the line, else any that does.</summary>
    public string? For(ScoreLineData line)
    {
        if (hintWord.Round != model.currentRound)
        {
            var dictionary = DictionaryManager.getInstance();
            var letters = dictionary.DailyChallengeLetters ?? "";
            var daily = dictionary.FindDisplayAllMatchingWords(letters, WordListType.dailyChallenge);
            var everyday = dictionary.FindDisplayAllMatchingWords(letters, WordListType.bot).Where(daily.ToHashSet().Contains);
            var played = model.GetPlayedWords(1);
            var found = everyday.Concat(daily)
                .FirstOrDefault(word => word.Length == line.maxLetterCount && !played.Contains(word));
            hintWord = (model.currentRound, found);
            Log.Info($"[{nameof(HintWords)}]: hint for line {model.scoreLines1.IndexOf(line)}: '{found}'");
        }

        return hintWord.Word;
    }
}
