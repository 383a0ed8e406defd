/*
 * Offers a list whose entry 0, a dash, means that nothing is chosen, so the question counts as
 * answered from entry 1 on.
 */
namespace Global.PlayerSurvey;

public sealed class DropdownQuestion : Question<DropDownQuestionConfig>
{
    public required DropDown Field { get; init; }

    protected override string Answer => Field.Options[Field.Chosen];

    protected override bool IsAnswered => Field.Chosen > 0;

    protected override void InitQuestionVisuals()
    {
        Field.Options = ["-", .. Config.DropDownOptions.Select(PlayerSurveyUtil.Words)];
        Field.Chosen = 0;
    }

    /// <summary>
    /// IndexOf gives -1 for an answer that is no longer offered, which becomes 0, the dash.
    /// </summary>
    protected override void ShowAnswer(string answer) => Field.Chosen = Math.Max(0, Field.Options.ToList().IndexOf(answer));
}
