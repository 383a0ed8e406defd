/// <summary>One place of a ranking event.</summary>
public class LeaderboardItem : SceneComponent
{
    /// <summary>
    /// Stays in place when the row becomes free, so it doesn't tell whether the place is taken;
    /// Holder does.
    /// </summary>
    private DisplayUser? displayUser;

    public required Text Place { get; init; }

    public required Text Name { get; init; }

    public required Text Score { get; init; }

    public required Avatar Avatar { get; init; }

    /// <summary>Lit for the player's own place.</summary>
    public required Panel Plate { get; init; }

    /// <summary>All that a free place lacks.</summary>
    public required SceneObject Holder { get; init; }

    public required Clickable Button { get; init; }

    public bool IsMine { get; private set; }

    public void ShowScore(int place, long score, bool isMine, DisplayUser user)
    {
        (displayUser, IsMine, Holder.Active) = (user, isMine, true);
        // The holder was switched on just above, and ignoreContent keeps it on. A plain call would
        // clear the row again.
        UpdatePosition(place, ignoreContent: true);
        Avatar.ResetAvatarAndSetProfileFromDisplayUser(user);
        (Name.Content, Score.Number) = (user.DisplayName, score);
        Plate.Fill = isMine ? Colours.OwnRow : Colours.Surface;
    }

    /// <summary>Shows the place as free, unless its holder is to stay.</summary>
    public void UpdatePosition(int place, bool ignoreContent = false)
    {
        // This can only switch the holder off or leave it as it is: true keeps its state, false
        // frees the place. Only ShowScore switches it on.
        Holder.Active &= ignoreContent;
        // A free place has no profile to open, so its button follows the holder.
        Button.Interactable = Holder.Active;
        Place.Content = place + EventUtil.GetNumberSuffix(place, forLeaderboard: true);
    }

    public void ViewProfile()
    {
        // The last user is still remembered after the place became free, hence the second test.
        if (displayUser != null && Holder.Active)
        {
            Log.Info("[LeaderboardBaseItem]: View profile clicked, opening stats slide for DisplayUser: " + displayUser.Username);
            SlidesScript.getInstance().ShowStats(displayUser, "Leaderboard");
        }
    }

    protected override void Wake() => Button.Clicked += ViewProfile;
}
