using Engine;
using Global;
using static SortableItem;

namespace Journeys;

/// <summary>What the month's players do with each other.</summary>
internal static class Company
{
    /// <summary>Finds somebody by name, and says yes to a match right away.</summary>
    public static Action<Sitting> Befriend(Person friend) => at =>
    {
        at.OpenTab("SocialTab");
        new Duellist(at.Player).Search(friend.FullName);
        at.Player.Wait(0.5f);
        at.Player.Tap("Found/Add");
        at.Start("Confirm");
        at.Person.Diary.Count("friends made");
    };

    /// <summary>Both are there at once, and play a duel from the first word to the result.</summary>
    public static void Meet(Person one, Person other)
    {
        Sitting[] both = [one.Arrive(), other.Arrive()];
        Array.ForEach(both, at => at.IsLive = true);
        Befriend(other)(both[0]);
        both[1].Player.Until("the challenge comes", () => both[1].Player.Sees("ChallengeCard/Chip") != null);
        both[1].Start("ChallengeCard/Chip");
        both[0].GoOnUntil("the duel is over", () =>
        {
            both[1].GoOn();
            return !both[1].IsInMatch && !both[0].IsInMatch;
        });
        foreach (var at in both)
        {
            at.IsLive = false;
            at.Person.Diary.Count("live duels");
            at.Person.Leave(at);
        }
    }

    /// <summary>Takes every challenge, turn and result that waits at home.</summary>
    public static void AnswerFriends(Sitting at)
    {
        while (Card(card => card.TileSortType is SortType.challenge or SortType.yourMove or SortType.viewResult) is { } card)
        {
            at.Person.Diary.Count($"{card.TileSortType} cards");
            Open(at, card);
            at.GoHome();
        }
    }

    public static Action<Sitting> Challenge(Person other) => at =>
    {
        at.OpenTab("SocialTab");
        var friend = Card(card => card.DisplayName == other.Name);
        if (friend is FriendTileItem { TileSortType: SortType.start or SortType.rematch })
        {
            Open(at, friend);
        }
    };

    /// <summary>A new game has to get through its first steps before the code of the old one can be typed into it.</summary>
    public static void LinkNewMachine(Person person)
    {
        var old = person.Arrive();
        var level = UserStateUtil.Data.CurrentLevel;
        var stranger = new Person(old.Player.Table, "Nobody", person.Wit, TextWriter.Null).Arrive().Player;
        old.Player.OpenLinking("ShowCode");
        stranger.OpenLinking("TypeCode");
        stranger.EnterCode(old.Player.ReadCode());
        stranger.Tap("Confirm");
        stranger.Until("a restart is asked for", () => PopupManager.Instance!.CurrentPopupType == PopupTypes.QuitRestartPopup);
        stranger.Table.Leave(stranger);
        person.Leave(old);

        person.Folder = stranger.DataFolder;
        person.Visit(at => at.Player.Expect("the level has come along", UserStateUtil.Data.CurrentLevel == level));
    }

    private static DynamicItem? Card(Func<DynamicItem, bool> fits) => Find.All<DynamicItem>().FirstOrDefault(fits);

    private static void Open(Sitting at, DynamicItem card)
    {
        at.Player.Tap(card.Card.Action.Object);
        at.GoOnUntil("the match opens", () => at.IsInMatch, staysOnPage: true);
    }
}
