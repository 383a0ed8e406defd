namespace Global;

/// <summary>
/// Compares the records of people on cards with what the service has counted. This machine may have missed matches, or be a
/// new one. Each is asked about once.
/// </summary>
internal sealed class CheckedRecords
{
    private const int PeopleAtOnce = 10;

    private readonly HashSet<(long Player, long Rival)> asked = [];

    public event Action? Changed;

    public static CheckedRecords Current => World.Current.Get<CheckedRecords>();

    public void Check(IEnumerable<DisplayUser> people)
    {
        if (!ConnectionManager.HasConnection)
        {
            return;
        }

        // The answer would lack a match that is being booked.
        var me = MatchController.getInstance().MyUserId;
        var busy = SaveDataManager.Instance.UnbookedDuels.Select(duel => duel.OpponentId).ToHashSet();
        var others = people.Where(person => person.ID > 0 && !busy.Contains(person.ID) && asked.Add((me, person.ID)));
        foreach (var some in others.ToList().Chunk(PeopleAtOnce))
        {
            StatsManager.Instance.GetRivalStats(me, some.Select(person => person.ID), Take)
                .Catch(_ => asked.ExceptWith(some.Select(person => (me, person.ID))));

            void Take(IEnumerable<(RivalStats Yours, RivalStats Theirs)> sides)
            {
                var friends = FriendsListController.Instance.FriendUserIds;
                var records = some.Zip(sides, (person, side) =>
                    HeadToHead.Reconcile(person, friends.Contains(person.ID), side.Yours, side.Theirs)).ToList();
                if (records.Exists(record => record != null))
                {
                    Changed.Raise("[CheckedRecords] changed");
                }
            }
        }
    }
}
