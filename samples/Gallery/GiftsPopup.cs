/*
 * Shows a complete popup, from its layout to its payout. GiftsLook.Show makes the object, puts it
 * in the popup container, fills it through Initialise and then queues it. GiftsLook.Make creates
 * the countdown, list and button once and gives the same instances to the builder and to
 * GiftsPopup, so the popup controls what is on screen. The gifts kept by Initialise are what
 * PayOut later adds up.
 */
namespace Game.Gallery;

/// <summary>A popup with a list, a countdown and something to claim: all that the shell offers, in one place.</summary>
internal sealed class GiftsPopup : PopUp
{
    /// <summary>
    /// Starts empty, so a payout before Initialise would add up to 0.
    /// </summary>
    private IReadOnlyList<int> gifts = [];

    public required Countdown Ends { get; init; }

    public required ScrollList List { get; init; }

    public required Button Claim { get; init; }

    /// <summary>
    /// Keeps the list itself, not a copy: the caller shouldn't change it afterwards, or the payout
    /// would differ from the rows shown.
    /// </summary>
    public void Initialise(IReadOnlyList<int> coins, DateTime end)
    {
        gifts = coins;
        List.Show(gifts, GiftsLook.Row);
        Ends.End = end;
    }

    protected override void Wake()
    {
        // Running out of time and claiming both end in DismissPopup; neither handler pays out
        // itself.
        Ends.Ended += DismissPopup;
        Claim.Clicked += DismissPopup;
    }

    /// <summary>
    /// Gives one sum under one label. The sample's six gifts make 4400.
    /// </summary>
    protected override void PayOut() => Purse.Coins.Give(gifts.Sum(), "Gifts");
}

internal static class GiftsLook
{
    [Sample("PopupWithEverything")]
    public static void Show()
    {
        var popups = PopupManager.Instance!;
        var made = Make();
        popups.PopupContainer.Add(made);
        made.Get<GiftsPopup>()!.Initialise([50, 100, 250, 500, 1000, 2500], ServerTimeUtil.GetServerTime().AddHours(7.2));
        popups.EnqueuePopup(made, PopupTypes.SeasonalRewards);
    }

    public static SceneObject Make()
    {
        var ends = new CountdownChip(TimeBy.Server, "time_ends_in");
        var list = new ScrollList { MostHeight = 440 };
        var claim = Buttons.Claim();
        return new PopupBuilder()
            .Close()
            .Art("own/message-glad", 216)
            .Title("popup_info_title")
            .Add(new SceneObject("Ends", Box.Sized(0, 44)) { ends }, gap: 8)
            .Add(new SceneObject("Gifts", Box.Sized(PopupBuilder.TextWidth, 0)) { list })
            .Button(claim, "Claim")
            .Build(new GiftsPopup { Ends = ends.Countdown, List = list, Claim = claim });
    }

    public static SceneObject Row(int coins) => new("Gift", Box.Sized(PopupBuilder.TextWidth, 90))
    {
        House.QuietRow(),
        House.Picture("objects/wrapped-gift", Box.At(24, 15, 60, 60)),
        new SceneObject("Coins", Box.At(340, 0, 200, 90)) { new IconAmount { Icon = "own/coin", Amount = coins, Along = Place.End } },
    };
}
