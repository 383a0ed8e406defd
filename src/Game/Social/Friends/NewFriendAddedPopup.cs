/// <summary>Greets a new friend, and offers a match against them.</summary>
public sealed class NewFriendAddedPopup : PopUp
{
    /// <summary>
    /// Kept for the click on YesButton. Initialize has to run before that, or the challenge would
    /// go to id 0.
    /// </summary>
    private long userID;

    public required Portrait Friend { get; init; }

    public required Text Description { get; init; }

    public required Button YesButton { get; init; }

    public required Particles Confetti { get; init; }

    public void Initialize(DisplayUser friend)
    {
        userID = friend.ID;
        Friend.Show(friend);
        Description.Translate("added_favourite_play_now_desc", Text.AsTyped(friend.Username));
    }

    /// <summary>
    /// The challenge starts in the callback of BeforeMatch.Advertise and not in the click itself,
    /// so the popup stays until that callback has run.
    /// </summary>
    protected override void Wake() => YesButton.Clicked += () => BeforeMatch.Advertise(InterstitialGameType.Classic, _ =>
    {
        Duels.Challenge(userID, StartLocation.AddedFriendPopup, StartState.Regular);
        DismissPopup();
    });

    protected override void FirstShown() => Confetti.Burst(36);
}
