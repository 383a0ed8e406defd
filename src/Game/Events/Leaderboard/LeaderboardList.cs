/*
 * Shows who holds which place, with the first places on the podium and the others in rows that are
 * made on demand. Prepare has to run first, since it sets the configuration that the bands and the
 * number of places come from. DisplayLeaderboard stores the standings and starts ShowScores, which
 * fills one row a frame; if the list is off at that time, Enable starts it later. Rows are kept
 * and filled again at the next refresh.
 */
namespace Game.Events;

/// <summary>The podium of a ranking event and the rows below it, with a band of prizes before each range of places.</summary>
public sealed class LeaderboardList : SceneComponent
{
    /// <summary>
    /// Names the running fill, so that newer standings can stop it.
    /// </summary>
    private const string Filling = "Filling";
    private const float ScrollSeconds = 0.8f;

    /// <summary>
    /// The index is the place less the podium and one: with three steps, rows[0] is the fourth
    /// place.
    /// </summary>
    private readonly List<LeaderboardItem> rows = [];
    private LeaderboardEventConfiguration config = null!;
    private Standings? standings;
    private bool mayInvite;
    private bool isFilled;
    private bool hasScrolled;

    public required ScrollList List { get; init; }

    /// <summary>First, second, third.</summary>
    public required IReadOnlyList<LeaderboardPodiumItem> Podium { get; init; }

    public required SceneObject Rows { get; init; }

    /// <summary>Takes the bands of prizes while there are no rows. It invites the player in, or others.</summary>
    public required SceneObject NoLeaderboard { get; init; }

    public required SceneObject PodiumIsWaiting { get; init; }

    public required SceneObject FirstHere { get; init; }

    public required SceneObject LoadingSpinner { get; init; }

    /// <summary>Keeps the balances apart from the rows that pass below them.</summary>
    public required SceneObject TopShade { get; init; }

    /// <summary>
    /// Only bands that start below the podium and within the ranking count. With three steps and 50
    /// places, starts at 4 and 50 stay, while 3 and 51 fall out.
    /// </summary>
    private IEnumerable<LeaderboardBucket> Bands => (config.LeaderboardConfigs ?? [])
        .Where(band => band.PayoutBestPosition > Podium.Count && band.PayoutBestPosition <= config.MaxPeopleInLeaderboard);

    /// <summary>Sets up what doesn't depend on who takes part.</summary>
    /// <param name="mayInvite">Off for a ranking that is over.</param>
    public void Prepare(LeaderboardEventConfiguration leaderboard, bool mayInvite)
    {
        (config, this.mayInvite) = (leaderboard, mayInvite);
        foreach (var (index, step) in Podium.Index())
        {
            step.Configure(index, EventUtil.GetLeaderboardRewardForPosition(index + 1, config.LeaderboardConfigs));
        }

        // Adds the bands at each call, so a second call would show them twice.
        NoLeaderboard.Add(Bands.Select(band => LeaderboardRewardPanel.Make(band, isAlone: true)));
        NoLeaderboard.Active = Rows.Active = false;
    }

    public void DisplayNoLeaderboard()
    {
        // Once standings have been shown, a refresh without a room leaves them as they are.
        if (standings == null)
        {
            ShowInvitation(PodiumIsWaiting);
            RaisePodium();
        }
    }

    public void DisplayLeaderboard(Standings shown)
    {
        Log.Info($"LeaderboardSlide ShowScores slotInfoList.Count: {shown.Players.Count}");
        (standings, isFilled) = (shown, false);
        if (IsOn)
        {
            // An older fill has to stop first, or two would write to the same rows in turn.
            Stop(Filling);
            Run(ShowScores(shown), Filling);
        }
    }

    /// <summary>
    /// The shade grows with the first 40 units of scrolling: 10 give an opacity of 0.25, and from
    /// 40 on it is full.
    /// </summary>
    protected override void Wake() => List.View.Moved += _ => TopShade.Opacity = Math.Clamp(List.View.Scrolled.Y / 40, 0, 1);

    /// <summary>Another page may have come over it before it was filled.</summary>
    protected override void Enable()
    {
        if (standings != null && !isFilled)
        {
            Run(ShowScores(standings), Filling);
        }
    }

    private void RaisePodium()
    {
        foreach (var (index, step) in Podium.Index())
        {
            // The last step starts first. With three, the third place waits 0, the second 0.12 and
            // the first 0.24 seconds.
            step.Rise(delay: 0.12f * (Podium.Count - 1 - index));
        }
    }

    private void ShowInvitation(SceneObject shown)
    {
        (PodiumIsWaiting.Active, FirstHere.Active) = (shown == PodiumIsWaiting, shown == FirstHere);
        (LoadingSpinner.Active, NoLeaderboard.Active, Rows.Active) = (false, true, false);
    }

    /// <summary>A row a frame, so that a long ranking holds nothing up.</summary>
    private IEnumerable<Wait?> ShowScores(Standings shown)
    {
        var isAlone = shown.IsMineAlone && mayInvite;
        if (isAlone)
        {
            ShowInvitation(FirstHere);
        }
        else
        {
            (LoadingSpinner.Active, NoLeaderboard.Active, Rows.Active) = (false, false, true);
        }

        RaisePodium();
        // A player who is alone only gets the podium. Otherwise the loop runs to the last place of
        // the configuration, and places without a player are shown as free.
        for (var place = 1; place <= (isAlone ? Podium.Count : config.MaxPeopleInLeaderboard); place++)
        {
            var item = ItemAt(place);
            if (shown.At(place) is { } player)
            {
                item.ShowScore(place, player.Score, place == shown.MyPlace, player.DisplayUser);
            }
            else
            {
                item.UpdatePosition(place);
            }

            // The podium fills within one frame, and only the rows wait.
            if (place > Podium.Count)
            {
                yield return null;
            }
        }

        isFilled = true;
        // Glides to the player's own row once, after the rows exist, and not when the podium holds
        // it or the player has already scrolled.
        if (!hasScrolled && shown.MyPlace > Podium.Count && shown.MyPlace <= config.MaxPeopleInLeaderboard && List.View.Scrolled.Y < 1)
        {
            hasScrolled = true;
            List.View.GlideTo(
                LeaderboardEventSlide.GetSnapToPositionToBringChildIntoView(List.View, ItemAt(shown.MyPlace).Object),
                ScrollSeconds);
        }
    }

    private LeaderboardItem ItemAt(int place)
    {
        if (place <= Podium.Count)
        {
            return Podium[place - 1];
        }

        // Makes at most one row a call, so new places have to be asked for in order. Place 4 with
        // no rows yet gives 1 > 0, so the band that starts there is added, then the row, and index
        // 0 is returned.
        if (place - Podium.Count > rows.Count)
        {
            Rows.Add(
                Bands.Where(band => band.PayoutBestPosition == place)
                    .Select(band => LeaderboardRewardPanel.Make(band, isAlone: false)));
            rows.Add(LeaderboardLook.Row());
            Rows.Add(rows[^1].Object);
        }

        return rows[place - Podium.Count - 1];
    }
}
