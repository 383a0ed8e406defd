/*
 * Decides whether the results offer another match, what the button says and what a click starts.
 * All of it hangs on Rival, which asks the room anew at each use, so term, offer and start follow
 * the opponent's present state. Callers check IsMade first, as Start doesn't check it again.
 */
using Backend;
using MorlenMultiplayer;

namespace Game.Match.Overlays;

/// <summary>The remote setting "RandomMatchSettings".</summary>
public sealed class RandomMatchSettings
{
    public bool HasReMatchButton { get; set; } = true;

    public bool HasRandomMatchButton { get; set; } = true;
}

/// <summary>What the results offer next: a rematch against a person, else another match of the same kind.</summary>
internal sealed class NextMatchOffer(MatchReport report, QvRoom? room)
{
    private RoomParticipant? Rival => room?.LiveOpponent();

    public string Term => Rival == null ? "random_match" : "rematch_button";

    public bool NeedsService => !report.IsOfflineMatch;

    public bool IsMade
    {
        get
        {
            var settings = ClientProperties.Get("RandomMatchSettings", new RandomMatchSettings());
            // A person needs the rematch setting and must not be blocked; without one, only the
            // random match setting counts. Event matches never offer another.
            return UserStateUtil.Data.CompletedMenuMatchTutorial
                && !report.IsMatchTypeEvent
                && (Rival == null ? settings.HasRandomMatchButton : settings.HasReMatchButton && !Complaints.HasBlocked(Rival.UserId));
        }
    }

    public void Start()
    {
        var matches = MatchController.getInstance();
        if (Rival is { } rival)
        {
            AnalyticsInterface.Instance.OnRematchClick();
            // A rival who has already sent an invite is joined through it; only otherwise does a
            // new challenge go out.
            if (matches.GetReceivedInvite(rival) is { } invite)
            {
                matches.AcceptRoomInvite(invite, StartLocation.OutroScreen, StartState.Rematch);
            }
            else
            {
                matches.SendChallenge(new UserIdParticipant(rival.UserId), StartLocation.OutroScreen, StartState.Rematch, report);
            }

            return;
        }

        AnalyticsInterface.Instance.OnFindNewRandomMatch();
        if (report.IsOfflineMatch)
        {
            matches.StartBotMatch(report.DictionaryCode, StartLocation.OutroScreen, StartState.Random);
        }
        else
        {
            matches.StartRandomInstantMatch(StartLocation.OutroScreen, StartState.Random);
        }
    }
}
