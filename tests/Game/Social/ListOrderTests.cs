/*
 * Checks three choices about the lists of matches: the order of the cards, who is offered a
 * rematch, and how many challenges of strangers are shown. The first test sorts bare Card objects
 * in a scene made for it. The other two let real opponents challenge the player and refresh the
 * backend, since the rules under test compare its rooms and invites with the records in the save
 * data.
 */
using Base;
using Engine;
using Global;
using static SortableItem;

namespace Game.Tests.Social;

public sealed class ListOrderTests
{
    /// <summary>
    /// Within a kind those online come first, then the earlier date, then the name without regard
    /// to case: Ola is online, Eve has day 1, and "ada" precedes "Bo".
    /// </summary>
    [Theory]
    [InlineData(StartLocation.HomeScreen, "Mia Zoe Ola Eve ada Bo Nobody")]
    [InlineData(StartLocation.SocialScreen, "Zoe Mia Nobody Ola Eve ada Bo")]
    public void CardsGoByKindThenOnlineThenTimeThenName(StartLocation location, string order)
    {
        using var game = new TestGame();
        // This order counts for Home, where Mia's move precedes Zoe's challenge. The social screen
        // keeps its own, with the challenge first and the vacant card third instead of last.
        GameModel.getInstance().HomeViewLayout.MatchListSortOrder = [SortType.yourMove, SortType.challenge];
        var list = new SceneObject("List");
        game.Stage.Root.Add(list);
        Add("Nobody", SortType.jfyGame, isOnline: true);
        Add("Bo", SortType.start);
        Add("ada", SortType.start);
        Add("Eve", SortType.start, day: 1);
        Add("Ola", SortType.start, isOnline: true);
        Add("Zoe", SortType.challenge);
        Add("Mia", SortType.yourMove);

        TileSorterUtil.SortItems(list, null, location);
        Assert.Equal(order, string.Join(' ', list.Children.Select(card => card.Name)));

        void Add(string name, SortType type, bool isOnline = false, int day = 2) =>
            list.Add(new SceneObject(name) { new Card(type) { WasOnline = isOnline, SortingDateTime = new DateTime(2027, 1, day) } });
    }

    [Fact]
    public void TheFiveLatestOpponentsOfTheWeekWithoutAMatchAreOfferedARematch()
    {
        using var game = new TestGame(prepared: Journeys.Duellist.Prepared);
        var kim = Journeys.Duellist.Join(game.Table, "Kim");
        var kimId = kim.Id;
        game.Steps();
        kim.Challenge(MatchController.getInstance().MyUserId);
        game.Wait(0.5f);
        var duels = Backend.QvBackend.getInstance()!;
        // Kim's challenge reaches the list of invites only through this refresh and the wait after
        // it, and the expectations below need it there.
        duels.Refresh();
        game.Wait(0.5f);

        // Kim played last but has a challenge open, and 104 is not wanted. 191 hours are still
        // recent enough, while 192, which is 8 × 24, are not. The rest come newest first.
        Assert.Equal([101, 102], Offered([Met(102, 191), Met(103, 192), Met(101, 1), Met(kimId, 0), Met(104, 1, isWanted: false)]));
        // Of seven candidates, 1 to 7 hours old, the five newest remain.
        Assert.Equal([101, 102, 103, 104, 105], Offered([Met(kimId, 0), .. Enumerable.Range(1, 7).Select(hours => Met(100 + hours, hours))]));

        IEnumerable<long> Offered(List<UserVersusInfo> records) => RematchUtil
            .GetRematchList(records.ToDictionary(record => record.UserID), duels.GetAllCurrentRooms(), duels.GetAllReceivedInvites())
            .Select(record => record.UserID);

        static UserVersusInfo Met(long id, int hoursAgo, bool isWanted = true) => new()
        {
            UserID = id,
            HasPlayedClassic = true,
            ShowRematchTile = isWanted,
            LastPlayedDate = new() { Date = Clock.Current.LocalNow.AddHours(-hoursAgo) },
        };
    }

    [Fact]
    public void ChallengesOfStrangersDoNotBuryWhatGoesOnWithPeopleWhomThePlayerKnows()
    {
        using var game = new TestGame(prepared: Journeys.Duellist.Prepared);
        var robin = MatchController.getInstance().MyUserId;
        // Two more than the limit, so that there is something to hold back.
        var all = Enumerable.Range(0, Duels.StrangersAtOnce + 2).Select(i => Journeys.Duellist.Join(game.Table, $"Kim{(char)('a' + i)}")).ToList();
        all.ForEach(kim => kim.Challenge(robin));
        game.Steps();
        Backend.QvBackend.getInstance()!.Refresh();
        game.Wait(0.5f);
        Assert.Equal((all.Count, Duels.StrangersAtOnce), (Duels.Invites.Count, Duels.ShownInvites.Count));

        var last = Duels.Invites[^1];
        // A record of this opponent, even an empty one, makes them someone the player knows. The
        // challenge is then shown beyond the limit, without another refresh.
        SaveDataManager.Instance.UserVersusInfos[last.GetOpponent()!.UserId] = new();
        Assert.Equal(last, Duels.ShownInvites[^1]);
    }

    /// <summary>
    /// The least that the sorter needs of a card: its kind, date, online state and a name taken
    /// from the scene object. Only the kind jfyGame counts as vacant.
    /// </summary>
    private sealed class Card : SortableItem, IPlayerTile
    {
        public Card(SortType type) => TileSortType = type;

        public override bool IsVacant => TileSortType == SortType.jfyGame;

        public long UserId => 0;

        public string DisplayName => Object.Name;

        public bool WasOnline { get; init; }

        public DateTime SortingDateTime { get; init; }

        public StartLocation StartLocation => StartLocation.SocialScreen;

        public SceneObject AvatarObject => Object;
    }
}
