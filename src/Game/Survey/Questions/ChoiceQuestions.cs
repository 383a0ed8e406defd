/*
 * Connects the two kinds of ticked question to SurveyQuestionToggles, which holds the choices and
 * turns them into one answer text and back. The subclasses only decide which labels are shown, in
 * what order, and whether several may be ticked.
 */
namespace Global.PlayerSurvey;

/// <summary>A question that is answered by ticking.</summary>
public abstract class ChoiceQuestion<TConfig> : Question<TConfig> where TConfig : QuestionConfig
{
    public required SurveyQuestionToggles Toggles { get; init; }

    protected override string Answer => Toggles.GetActiveTogglesData();

    protected override bool IsAnswered => Toggles.IsAnyToggleOn();

    protected override void ShowAnswer(string answer) => Toggles.Tick(answer);
}

public sealed class BinaryQuestion : ChoiceQuestion<BinaryQuestionConfig>
{
    protected override void InitQuestionVisuals() =>
        Toggles.Initialize([Config.LeftOptionLabel, Config.RightOptionLabel], multiToggle: false);
}

public sealed class MultipleChoiceQuestion : ChoiceQuestion<MultipleChoiceQuestionConfig>
{
    protected override void InitQuestionVisuals() =>
        Toggles.Initialize(SortOptions(), Config.MultipleChoiceSelectionType == MultipleChoiceSelectionType.Multiple);

    private List<string> SortOptions()
    {
        // A copy, because the shuffle would otherwise reorder the list in the shared settings.
        List<string> options = [.. Config.Options];
        // With fewer than two options there is nothing to shuffle, so they are treated as Off,
        // which has no case and keeps the order.
        switch (options.Count > 1 ? Config.MultipleChoiceOptionShuffleType : MultipleChoiceOptionShuffleType.Off)
        {
            case MultipleChoiceOptionShuffleType.All:
                options.Shuffle();
                break;
            case MultipleChoiceOptionShuffleType.AllExceptFirst:
                options.ShuffleAllExceptFirst();
                break;
            case MultipleChoiceOptionShuffleType.AllExceptLast:
                options.ShuffleAllExceptLast();
                break;
        }

        return options;
    }
}
