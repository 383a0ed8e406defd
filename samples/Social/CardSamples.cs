/*
 * Sets up matches, invitations and past opponents, and shows how the home screen and match screens
 * present them. Duellist acts for a player: Join seats one who can act, while Register merely
 * yields an id that can be challenged. Steps follow the order of a real match, with awaits between
 * them because moves travel through the service. Met and Challenged supply shared setup; Met also
 * serves the friend samples.
 */
namespace Samples;

/// <summary>Robin among people who sit at the same table.</summary>
internal static class CardSamples
{
    [Sample("HomeWithPeople", Level = 3, Ready = 1.5f)]
    public static void Home(Player robin)
    {
        var me = new Duellist(robin);
        var (maya, noor) = (Duellist.Join(robin.Table, "Maya"), Duellist.Join(robin.Table, "Noor"));
        // A complete round by both sides, after which it is Robin's turn again.
        maya.Challenge(me.Id);
        me.Accept();
        me.PlayRound();
        maya.PlayRound();
        me.AwaitTurn();
        // Ages the match with Maya by 6 days and 19 hours; the matches that start below stay
        // fresh.
        robin.Table.Skip(TimeSpan.FromHours(163));
        me.Challenge(Duellist.Join(robin.Table, "Wilhelmina Frederike").Id);
        robin.Wait(1);
        me.PlayRound();
        // Robin's round must have arrived before the next step, so that this match is listed as
        // waiting for the opponent.
        robin.Until("Wilhelmina is awaited", () => me.IsWaiting);
        noor.Challenge(me.Id);
        me.AwaitInvite();
        Met(robin, ("Max", 0, 1), ("Ingrid", 12, 30));
        UserStateUtil.Data.TotalClassicGamesPlayed = 1;
        // Home is loaded last, when matches, invitation and past opponents are in place.
        GameModel.getInstance().FreshStart = false;
        robin.Stage.Scenes.Load(SceneNames.Home);
    }

    [Sample("HomeWithSuggestions", Level = 3, Scene = SceneNames.Home, Ready = 1.5f)]
    public static void Suggestions(Player robin) =>
        Duellist.MakeAlike(new Duellist(robin), Duellist.Join(robin.Table, "Zoë"), Duellist.Join(robin.Table, "Aiko"));

    /// <summary>Two players have one name, and a word is still on its way.</summary>
    [Sample("HomeWithNamesakes", Level = 3, Scene = SceneNames.Home, Ready = 1.5f)]
    public static void Namesakes(Player robin)
    {
        var me = new Duellist(robin);
        // The first Christopher is just an id that Robin challenges; the second is seated, because
        // he has to send a challenge himself.
        me.Challenge(robin.Table.Register("Christopher"));
        me.AwaitTurn();
        Duellist.Join(robin.Table, "Christopher").Challenge(me.Id);
        me.AwaitInvite();
        // Stopped before the round is played, so that Robin's word cannot be delivered and stays
        // on its way.
        robin.Table.StopService();
        me.PlayRound();
        robin.Tap("HomeButton");
        robin.UntilScene(SceneNames.Home);
    }

    [Sample("HomeWithoutOpponents", Level = 3, Scene = SceneNames.Home, Ready = 1.5f)]
    public static void NobodyPlays(Player robin)
    {
        var me = new Duellist(robin);
        // Maya is registered but never seated, so she cannot answer Robin's round.
        me.Challenge(robin.Table.Register("Maya"));
        me.PlayRound();
        robin.Tap("HomeButton");
        robin.UntilScene(SceneNames.Home);
        // A second match, against a random opponent who does not turn up either.
        me.Matches.StartRandomAsyncMatch(StartLocation.CreateGameSlide, StartState.Random);
        me.AwaitTurn();
        me.PlayRound();
        robin.Tap("HomeButton");
        robin.UntilScene(SceneNames.Home);
        // Ten days without an answer let both matches run out.
        robin.Table.Skip(TimeSpan.FromDays(10));
        // Both must show: Maya's name on the screen, and at least one room that nobody joined.
        robin.Until("both are over", () => robin.Reads("Maya") && me.Rooms.GetAllUnjoinedRooms().Count > 0);
    }

    [Sample("MatchMoreGames", Level = 3, Scene = SceneNames.Home, Ready = 2)]
    public static void MoreGames(Player robin)
    {
        // Reuses the two similar players as suggestions, and then starts a match that waits for
        // Maya.
        Suggestions(robin);
        var me = new Duellist(robin);
        me.Challenge(robin.Table.Register("Maya"));
        me.PlayRound();
        robin.Until("Maya is awaited", () => me.IsWaiting);
    }

    [Sample("PopupDeclineChallenge", Level = 3, Scene = SceneNames.Home)]
    public static void Decline(Player robin)
    {
        Challenged(robin);
        robin.Tap("ChallengeCard/Reject");
    }

    [Sample("PopupOtherLanguage", Level = 3, Scene = SceneNames.Home)]
    public static void OtherLanguage(Player robin)
    {
        // Noor plays in Swedish while Robin does not, which gives the card its language chip.
        Challenged(robin, LocaleUtil.LOCALE.sv);
        robin.Tap("ChallengeCard/Chip");
    }

    /// <summary>Opponents of the last days.</summary>
    public static void Met(Player robin, params (string Name, int Won, int Lost)[] people)
    {
        foreach (var (name, won, lost) in people)
        {
            var id = robin.Table.Register(name);
            // Robin's game is made current again after registering, so that the record goes into
            // Robin's save data and not somebody else's.
            robin.Enter();
            // Wins are seen from Robin's side: ("Ingrid", 12, 30) means that Robin won 12 and lost
            // 30. A second entry for the same id replaces the first.
            SaveDataManager.Instance.UserVersusInfos[id] =
                new() { UserID = id, Username = name + "#1234", YourWins = won, TheirWins = lost, HasPlayedClassic = true, ShowRematchTile = true };
        }
    }

    /// <summary>
    /// Seats Noor before the challenge is sent to Robin's id. The with expression makes a copy, so
    /// Duellist.Prepared keeps its own language.
    /// </summary>
    private static void Challenged(Player robin, LocaleUtil.LOCALE language = LocaleUtil.LOCALE.en_GB) =>
        Duellist.Join(robin.Table, "Noor", Duellist.Prepared with { Language = language }).Challenge(new Duellist(robin).Id);
}
