/// <summary>Explains the full card in two pictures.</summary>
public sealed class RoldoTutorialPopup : PopUp
{
    /// <summary>
    /// False on the first page, true on the second; it decides what the next press does.
    /// </summary>
    private bool continuedTutorial;

    public required Picture Picture { get; init; }

    public required SceneObject Word { get; init; }

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Button ContinueButton { get; init; }

    public void ContinueTutorial()
    {
        continuedTutorial = true;
        Picture.Name = "own/head-quintle";
        // The tiles were laid out for the first picture, so they go when it is replaced.
        Word.Active = false;
        Title.Key = "hint_quintle";
        Description.Key = "full_card_lesson_all";
    }

    /// <summary>
    /// The first press turns to the second page, the next one closes. The button and the escape key
    /// share this, so both go through the two pages.
    /// </summary>
    public override void EscapeClicked()
    {
        if (continuedTutorial)
        {
            DismissPopup();
        }
        else
        {
            ContinueTutorial();
        }
    }

    protected override void Wake() => ContinueButton.Clicked += EscapeClicked;
}
