/// <summary>Explains the full card in two pictures.</summary>
public sealed class RoldoTutorialPopup : PopUp
{
    private bool continuedTutorial;

    public required BlossomMeter Meter { get; init; }

    public required Text Description { get; init; }

    public required Button ContinueButton { get; init; }

    public void ContinueTutorial()
    {
        continuedTutorial = true;
        Meter.Filled = 5;
        Description.Key = "full_card_lesson_all";
    }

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
