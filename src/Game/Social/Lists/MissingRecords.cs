namespace Global;

/// <summary>
/// Fetches the history with people of whom this machine has no record, as after a move to a new one. Each is asked about
/// once.
/// </summary>
internal sealed class MissingRecords
{
    private const int PeopleAtOnce = 10;

    private readonly HashSet<(long Player, long Rival)> asked = [];

    public event Action? Found;

    public static MissingRecords Current => World.Current.Get<MissingRecords>();

    public void Fetch(IEnumerable<DisplayUser> people)
    {
        var me = MatchController.getInstance().MyUserId;
        var unknown = ConnectionManager.HasConnection ? people.Where(person => person.ID > 0 && asked.Add((me, person.ID))) : [];
        foreach (var some in unknown.ToList().Chunk(PeopleAtOnce))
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
                    Found.Raise("[MissingRecords] found");
                }
            }
        }
    }
}
