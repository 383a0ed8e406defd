/// <summary>Shows the trees that came with a purchase.</summary>
public sealed class TreePlantedPopup : PopUp
{
    public required Text Description { get; init; }

    public required Text Trees { get; init; }

    public required Button ContinueButton { get; init; }

    public void Initialise(int treesCount)
    {
        // Picks the ending of both keys: 1 gives "p4p_trees_planted_badge_singular", 5 gives
        // "p4p_trees_planted_badge_plural".
        var number = treesCount > 1 ? "plural" : "singular";
        Description.Key = $"p4p_trees_planted_popup_{number}";
        // Only the badge gets the number; the description is the plain text of its key.
        Trees.Translate($"p4p_trees_planted_badge_{number}", treesCount);
    }

    public override void EscapeClicked() => DismissPopup();

    protected override void Wake() => ContinueButton.Clicked += DismissPopup;
}
