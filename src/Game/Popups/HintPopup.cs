/// <summary>Explains one thing about the game, with a picture.</summary>
[Awaits(Feature.Popups, "stands in for the paged popup and the daily challenge's own")]
public sealed class HintPopup : MessagePopup
{
    public required Button ContinueButton { get; init; }

    /// <summary>The term of the title; the text's has "_desc" after it.</summary>
    public required string Term { get; init; }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        // Only one of the texts has a place for it.
        var bonus = MatchMain.Model.getInstance().roldeeBonus;
        Show(Texts.Get(Term + "_desc", bonus), isError: false, Texts.Get(Term));
        ContinueButton.Clicked += DismissPopup;
    }
}
