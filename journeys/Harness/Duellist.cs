using Backend;
using BrastelApi;
using Global;
using MatchMain;
using MorlenMultiplayer;

namespace Journeys;

/// <summary>A player who meets other people: challenges, answers, plays rounds, and tells what the screen shows of it.</summary>
public sealed class Duellist(Player player)
{
    /// <summary>Far enough for challenges and for the chat.</summary>
    public static readonly Prepared Prepared = new() { Level = 3 };

    public Player Player => player;

    public long Id => Matches.MyUserId;

    public MatchController Matches => player.Enter().Game.World.Get<MatchController>();

    public MatchReport Report => player.Enter().Game.World.Get<GameModel>().currentMatchReport!;

    public QvBackend Rooms => player.Enter().Game.World.Find<QvBackend>()!;

    /// <summary>Bonus squares and the letters in the hand.</summary>
    public string Board =>
        string.Join(' ', Report.BoardRows!.Select(row => string.Concat(row.TileTypes))) + " " + string.Concat(Hand.Letters.Order());

    public bool HasTurn => player.Enter().Stage.Scenes.Active == SceneNames.Match && Hand.IsMyTurn;

    public bool IsWaiting => player.Enter().Game.World.Get<MatchModel>().amWaitingForOpponent;

    /// <summary>Seats somebody, and waits until others can know them.</summary>
    public static Duellist Join(Table table, string name, Prepared? prepared = null, string? dataFolder = null)
    {
        var duellist = new Duellist(table.Join(name, prepared ?? Prepared, dataFolder));
        duellist.Player.Until(
            "the player is logged in",
            () => duellist.Matches.Initialized && duellist.Player.Stage.Scenes.Active == (prepared ?? Prepared).Scene,
            60);
        duellist.Player.Wait(0.2f);
        return duellist;
    }

    /// <summary>Gives all the same past, which makes them suggestions for each other.</summary>
    public static void MakeAlike(params Duellist[] all)
    {
        foreach (var one in all)
        {
            one.Player.Enter();
            (UserStateUtil.Data.TotalClassicGamesPlayed, UserStateUtil.Data.TotalInstantGamesPlayed) = (2, 20);
            StatsManager.Instance.Send<MatchEndStatTransaction>(stats => stats.HighestWinstreak += StatisticEntry.Create(6));
        }

        // The first time round, those who come later can't be found yet.
        foreach (var one in all.Concat(all))
        {
            one.Player.Enter();
            JustForYouController.GetInstance().RefreshAll();
            one.Player.Wait(0.2f);
        }
    }

    public void Challenge(long opponentId)
    {
        Matches.SendChallenge(new UserIdParticipant(opponentId), StartLocation.SocialScreen, StartState.Regular);
        player.Until("the challenge has its room", () => Matches.GetCurrentRoom() != null);
    }

    /// <summary>Makes these people the player's friends, without a screen.</summary>
    public void Follow(params long[] ids)
    {
        player.Enter();
        Array.ForEach(ids, id => Brastel.Instance!.Get<FriendMethods>()!.Follow(id));
        FriendsListController.Instance.RefreshFriendsList();
        player.Until("they are friends", () => !ids.Except(FriendsListController.Instance.FriendUserIds).Any(), 60);
    }

    /// <summary>In the social tab, looks for a name with its number.</summary>
    public void Search(string username)
    {
        player.Tap("FindFriend");
        player.Tap("NameField");
        player.Type(username.Split('#')[0]);
        player.Tap("NumberField");
        player.Type(username.Split('#')[1]);
        player.Tap("Search");
    }

    public QvRoom AwaitInvite()
    {
        player.Until("an invitation comes", () => Rooms.GetAllReceivedInvites().Count > 0);
        return Rooms.GetAllReceivedInvites()[0];
    }

    public void Accept() => Matches.AcceptRoomInvite(AwaitInvite(), StartLocation.HomeScreen, StartState.Accept);

    /// <summary>Presses the card of a challenge ("ChallengeCard") or a match ("RoomMatch"), which has to say these words.</summary>
    public void TapCard(string card, string words)
    {
        AwaitCard(card, words);
        player.Tap(card + "/Chip");
    }

    public void AwaitCard(string card, string words, float seconds = 20) =>
        player.Until($"a card says '{words}'", () => player.Sees(card + "/Chip")?.Find<Engine.Text>()?.Content == words, seconds);

    /// <summary>Leaves a match that goes on.</summary>
    public void GoHome()
    {
        player.Tap("MenuButton");
        player.Tap("Leave");
        player.UntilScene(SceneNames.Home);
    }

    /// <summary>Opens the player's one match again.</summary>
    public void Rejoin() => Matches.RejoinRoom(Rooms.GetAllCurrentRooms().Single(), StartLocation.HomeScreen, StartState.Continue);

    public void AwaitTurn() => new WordRobot(player).Await("it is the player's turn", () => HasTurn);

    public void PlayRound(int longest = TileCanvasScript.RackSize) => new WordRobot(player).PlayRound(longest);

    public void PlayMatch() => new WordRobot(player).PlayMatch();

    /// <summary>Waits for the result, and says how many new badges were celebrated over it.</summary>
    public int AwaitResult()
    {
        new WordRobot(player).Await("the result comes", () => player.Sees("OutroNewGame") != null);
        var badges = 0;
        for (player.Wait(3.5f); player.Sees("RivalryBadgePopup") != null; player.Wait(1), badges++)
        {
            player.Tap("Great");
        }

        player.Until("the result is shown", () => player.Sees("OutroNewGame") is { } next && player.IsOpen(next), 60);
        return badges;
    }

    public void GiveUp()
    {
        player.Tap("MenuButton");
        player.Tap("Resign");
    }

    /// <summary>The words and points on the player's own card (1) or on the opponent's (2).</summary>
    public string Card(int playerNum)
    {
        var model = player.Enter().Game.World.Get<MatchModel>();
        var lines = playerNum == 1 ? model.scoreLines1 : model.scoreLines2;
        return string.Join(", ", lines.Select(line => line.IsUsed ? $"{line.word} {line.score}" : "-"));
    }
}
