/// <summary>Leads to the page of the pledge for the planet.</summary>
public sealed class DUZEPledgePopup : PopUp
{
    public required Text Description { get; init; }

    public required Button SignPledgeButton { get; init; }

    public required Button MaybeLaterButton { get; init; }

    public void SignPledgeClick()
    {
        ServicePages.Open(ServicePages.Pledge);
        DismissPopup();
    }

    /// <summary>
    /// Leaving this way equals pressing the later button: the popup closes and no page opens.
    /// </summary>
    public override void EscapeClicked() => DismissPopup();

    protected override void Wake()
    {
        // Joins the texts whose keys end in 1, 2 and 3, with a blank line between. A fourth part
        // needs a longer range.
        Description.Content = string.Join("\n\n", Enumerable.Range(1, 3).Select(part => Texts.Get($"pledge_popup_desc_part_{part}")));
        SignPledgeButton.Clicked += SignPledgeClick;
        MaybeLaterButton.Clicked += DismissPopup;
    }
}
