namespace Game.Tutorial;

/// <summary>A hint's count and tier in the player's document, with the settings that say when it comes.</summary>
internal sealed record HintCounter(HandyHintSettings Settings, QvPrivateUserStateData Data)
{
    private const string ValueKey = TutorialTerms.COUNTER_VALUE;
    private const string LevelKey = TutorialTerms.COUNTER_LEVEL;
    private const int Done = -1;

    public bool IsCompleted => Level < 0;

    /// <summary>It never comes again.</summary>
    public bool IsOver => IsCompleted && !Settings.LoopLastTier;

    public int Tier => IsCompleted ? LastTier : Level;

    public int Value => IsCompleted ? 0 : Data.GetHandyHintData(Settings.HintName, ValueKey);

    /// <summary>The settings have lost tiers since the last count.</summary>
    public bool IsBeyondItsTiers => Level > LastTier;

    public bool IsDue => Value >= Settings.Tiers[Tier];

    private int Level => Data.GetHandyHintData(Settings.HintName, LevelKey);

    private int LastTier => Settings.Tiers.Length - 1;

    /// <summary>Null unless both the settings and the document know the hint.</summary>
    public static HintCounter? Of(string hintName, QvPrivateUserStateData data) =>
        data.HandyHints.ContainsKey(hintName)
        && GameData.Instance.ProgressionSettings.HandyHintSettingsList.Find(hint => hint.HintName == hintName)
            is { Tiers.Length: > 0 } settings
            ? new HintCounter(settings, data)
            : null;

    public void Count(int modifier, bool setsValue) => Store(setsValue ? modifier : Value + modifier, Tier);

    public void Advance()
    {
        if (Tier < LastTier || Settings.LoopLastTier)
        {
            Store(0, Math.Min(Tier + 1, LastTier));
        }
        else
        {
            Complete();
        }
    }

    public void Complete() => Store(Done, Done);

    private void Store(int value, int level)
    {
        Data.SetHandyHintData(Settings.HintName, ValueKey, value);
        Data.SetHandyHintData(Settings.HintName, LevelKey, level);
    }
}
