using BrastelApi.Singleton;
using Game.Match.Overlays;
using MatchMain;

/// <summary>
/// Owns what opens and closes a match, and what tells of goals reached in it. It outlives the scenes, so an intro plays
/// on over the match that loads under it.
/// </summary>
public sealed class MatchOverlayController : Singleton<MatchOverlayController>
{
    private readonly Queue<TrackedStatNotification> statNotifications = new();

    /// <summary>The outro of the match on the screen, or null.</summary>
    public SceneObject? Outro { get; private set; }

    public bool IsOutroActive => Outro.Alive();

    /// <summary>How the match ended, and then rewards on their way to the balances, which a message would cover.</summary>
    private bool IsHandingOver =>
        (IsOutroActive && CurrentMatch.Report is { UnseenResult: not null })
        || ((IsOutroActive || Stage.Scenes.Active != SceneNames.Match)
            && (UserStateUtil.Data.UnclaimedMatchRewards.Exists(reward => reward.Currency != EventCurrencies.Collectable)
                || RaisedTargets.Current.AreUp
                || TargetParticlesManager.Instance is { IsFlying: true }));

    public void SpawnMultiplayerIntro() => Spawn(OverlayNames.MultiplayerIntro);

    public void SpawnTutorialIntro() => Spawn(OverlayNames.TutorialIntro);

    public void SpawnGuessTheWordIntro() => Spawn(OverlayNames.GuessTheWordIntro);

    public void SpawnSingleplayerIntro() => Spawn(OverlayNames.EventIntro);

    public void SpawnJourneysIntro() => Spawn(OverlayNames.JourneyIntro);

    public void SpawnDailyChallengeIntro() => Spawn(OverlayNames.DailyChallengeIntro);

    /// <summary>Shows how the match ended, once a match.</summary>
    public void SpawnOutro(Action? whenSeen = null)
    {
        if (Outro.Alive())
        {
            return;
        }

        if (!UserStateUtil.Data.CompletedGameTutorial || !UserStateUtil.Data.CompletedTobiroChallengeTutorial)
        {
            TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_OUTRO_SHOWN);
        }

        Outro = Spawn(OutroFor(CurrentMatch.Report!));
        if (Outro?.Get<NewOutroScreenBase>() is { } screen)
        {
            screen.Seen += whenSeen;
            screen.Initialize();
        }
    }

    /// <summary>Brings the outro back after a look at the board.</summary>
    public void RestoreOutro()
    {
        if (Outro.Alive())
        {
            Outro.Active = true;
            Outro.FadeTo(1, Motion.PopupOut);
        }
    }

    /// <summary>Tells of a goal that was reached: one after the other, when all that a match has brought was seen.</summary>
    public void ShowTrackedStatNotification(string statName, float fromValue, float toValue)
    {
        if (!GameData.Instance.TrackedStatsTable.CompletedNotificationsEnabled
            || Spawn(OverlayNames.TrackedStatCompleted)?.Get<TrackedStatNotification>() is not { } notification)
        {
            return;
        }

        notification.Initialise(statName, fromValue, toValue);
        statNotifications.Enqueue(notification);
        if (statNotifications.Count == 1)
        {
            Run(ShowNotifications());
        }
    }

    private static string OutroFor(MatchReport report) => report switch
    {
        { Opponent: not OpponentType.None } => OverlayNames.MultiplayerOutro,
        { IsDailyChallenge: true } => OverlayNames.DailyChallengeOutro,
        { EventGameType: EventGameType.Leaderboard } => OverlayNames.LeaderboardOutro,
        _ => OverlayNames.SingleplayerOutro,
    };

    private IEnumerable<Wait?> ShowNotifications()
    {
        // A match counts for them just before its result is shown.
        yield return null;
        while (statNotifications.TryPeek(out var first))
        {
            yield return Wait.While(() => IsHandingOver || PopupManager.IsPopupOpen);
            first.Activate();
            yield return Wait.While(() => first.Alive() && !IsHandingOver);
            first.Leave();
            yield return Wait.While(() => first.Alive());
            statNotifications.Dequeue();
        }
    }

    private SceneObject? Spawn(string file) => Templates.Make(OverlayNames.Folder + file, Object);
}
