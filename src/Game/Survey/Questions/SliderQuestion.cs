/*
 * Lets the player answer with a step on a scale, and labels its two ends and its middle. The
 * answer is the step's number as text, which ShowAnswer reads back.
 */
namespace Global.PlayerSurvey;

public sealed class SliderQuestion : Question<SliderQuestionConfig>
{
    public required SurveySlider Slider { get; init; }

    public required Text MinLabel { get; init; }

    public required Text CentralLabel { get; init; }

    public required Text MaxLabel { get; init; }

    protected override string Answer => Slider.GetValueString();

    /// <summary>
    /// The knob has a position from the start, so even a required slider never holds up the page.
    /// </summary>
    protected override bool IsAnswered => true;

    protected override void InitQuestionVisuals()
    {
        Slider.Initialize(Config.SliderSize);
        MinLabel.Content = PlayerSurveyUtil.Words(Config.MinLabel);
        CentralLabel.Content = PlayerSurveyUtil.Words(Config.CentralLabel);
        MaxLabel.Content = PlayerSurveyUtil.Words(Config.MaxLabel);
    }

    protected override void ShowAnswer(string answer)
    {
        // A saved text that isn't a whole number is passed over, and the knob stays where
        // Initialize put it.
        if (int.TryParse(answer, out var step))
        {
            Slider.SetQuietly(step);
        }
    }
}
