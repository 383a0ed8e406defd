/*
 * Runs a survey question that is answered by typing. InitQuestionVisuals ties the field to the
 * rule for the question's id, and each change of the text renews the counter and the outline.
 * IsQuestionComplete paints the outline with its verdict, and the next change paints it back to
 * normal.
 */
namespace Global.PlayerSurvey;

public sealed class TextQuestion : Question<TextQuestionConfig>
{
    private const float CountsFrom = 0.7f;

    private static readonly SKColor Normal = SKColor.Parse("#9799FF");
    private static readonly SKColor Refused = SKColor.Parse("#FF5CC6");

    public required TextField Field { get; init; }

    public required Text CharacterCount { get; init; }

    public required Panel Outline { get; init; }

    protected override string Answer => Field.Value;

    /// <summary>
    /// For the id "email", "a@b" fails for want of a dot, whatever its length; a rule without
    /// required characters leaves only the length to check.
    /// </summary>
    protected override bool IsAnswered =>
        Answer.Length >= Config.MinCharacters && Answer.Length <= Config.MaxCharacters && Rule.RequiredChars.All(Answer.Contains);

    private TextInputRule Rule => TextInputRule.GetInputRuleForQuestionId(Config.Id);

    public override bool IsQuestionComplete()
    {
        var isComplete = base.IsQuestionComplete();
        Outline.Border = isComplete ? Normal : Refused;
        return isComplete;
    }

    protected override void InitQuestionVisuals()
    {
        Field.Limit = Math.Max(0, Config.MaxCharacters);
        Field.Filter = (text, _, typed) => Rule.Admit(text, typed);
        Field.Changed += _ => UpdateCharacterCountText();
        UpdateCharacterCountText();
    }

    protected override void ShowAnswer(string answer)
    {
        // Stored text passes the same rule as typed text: as an email, "A@b@c" becomes "a@bc".
        Field.Value = Rule.TextValidator(answer);
        UpdateCharacterCountText();
    }

    private void UpdateCharacterCountText()
    {
        // With a maximum of 100, 60 characters show nothing and 80 show "80/100".
        CharacterCount.Content = Answer.Length > CountsFrom * Config.MaxCharacters ? $"{Answer.Length}/{Config.MaxCharacters}" : "";
        Outline.Border = Normal;
    }
}
