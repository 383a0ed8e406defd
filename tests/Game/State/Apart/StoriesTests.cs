/*
 * Checks that an account played on several computers ends with exactly what was played, however
 * often a game is killed or a request is lost. Each Computer has its own documents on its own
 * Disk, while the shared Account keeps what the service holds and, beside it, a reckoning of what
 * is due. SitDown or Restart has to come before a computer is used, as they make its documents the
 * ones that UserStateUtil reads. Tell makes up a story from a seed, and Tally puts both sides into
 * words to compare them.
 */
using Base;
using Global;
using MorlenConnector;

namespace Game.Tests.State.Apart;

/// <summary>An account on up to three computers, whose games are killed and whose line comes and goes.</summary>
public sealed class StoriesTests : IDisposable
{
    private const int Stories = 200;
    private const string Goal = "achievement_pointsscored";

    private readonly World world = new World().Enter();
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public StoriesTests()
    {
        // The store keeps this folder. Those of the computers exist in name only.
        (App.Current.Headless, App.Current.DataFolder) = (true, folder);
        _ = LocalStore.Current;

        // To look through the cards at each login takes longer than all else.
        GameData.Instance.RewardTable.Unlockables.RemoveAll(tile => tile.ShardsToUnlock.Count > 0);
        GameData.Instance.RewardTable.Shards.Clear();
    }

    public void Dispose()
    {
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whatever_happens_all_that_was_played_and_won_counts_once()
    {
        // The number of a story is its seed, so a failed one can be told again by that number. A
        // story that ends well gives null, which OfType drops.
        var wrong = Enumerable.Range(0, Stories).Select(Tell).OfType<string>().ToList();
        Assert.True(wrong.Count == 0, $"{wrong.Count} of {Stories} stories end wrong:\n{string.Join("\n", wrong)}");
    }

    [Fact]
    public void An_account_may_have_been_on_dozens_of_computers()
    {
        var account = new Account();
        var home = new Computer(account, "home", new Disk()).SitDown();
        home.LogInAndDeliverAll();
        for (var number = 1; number <= 30; number++)
        {
            // Every other time the one at home has played on meanwhile.
            if (number % 2 == 0)
            {
                Play(home);
            }

            var next = new Computer(account, $"{number}", new Disk()).SitDown();
            next.LogInAndDeliverAll();
            Play(next);
            next.LogInAndDeliverAll();
            home.SitDown().LogInAndDeliverAll();
        }

        // 30 matches on the visited computers and 15 at home. Home's matches are still undelivered
        // when the next computer logs in, so they must survive the merge at home's own login.
        Assert.Equal(45, UserStateUtil.Data.TotalGamesPlayed);
    }

    [Fact]
    public void What_lies_on_a_disk_from_before_is_read()
    {
        var account = new Account();
        var (home, other) = (new Computer(account, "home", new Disk()), new Computer(account, "other", new Disk()));
        home.SitDown().LogInAndDeliverAll();
        other.SitDown().LogInAndDeliverAll();
        Play(other);
        other.LogInAndDeliverAll();

        var copy = WireJson.Write(home.Disk.Get<SharedCopies>("userstate_private_shared")!.Copies.Single());
        // Rewrites home's one stored copy as plain JSON with a machine name. Restart must follow,
        // as only new documents read the disk again. One match from each computer then makes 2.
        home.Disk.Put("userstate_private_shared", WireJson.Read<SharedCopies>($$"""{"Machine":"0a1b2c3d","Copies":[{{copy}}]}"""));
        home.Restart();
        Play(home);
        home.LogInAndDeliverAll();
        Assert.Equal(2, UserStateUtil.Data.TotalGamesPlayed);
    }

    /// <returns>What is wrong at its end.</returns>
    private static string? Tell(int seed)
    {
        var random = new Random(seed);
        var account = new Account();
        var computers = new List<Computer> { new(account, "first", new Disk()) };
        computers[0].SitDown().LogIn();
        // This also puts Goal into account.Due; Tally would throw without it.
        Play(computers[0]);
        computers[0].LogInAndDeliverAll();

        for (var steps = random.Next(10, 60); steps > 0; steps--)
        {
            var computer = computers[random.Next(computers.Count)].SitDown();
            try
            {
                Step(computer);
            }
            catch (Killed)
            {
                computer.Restart();
            }
        }

        // Twice round: the first brings what each computer still holds to the account, the second
        // gives the earlier computers what the later ones added. Restart also calls off a kill
        // that is still to come.
        foreach (var computer in computers.Concat(computers))
        {
            computer.Restart();
            computer.LogInAndDeliverAll();
        }

        var (has, due) = (Tally(UserStateUtil.Data, UserStateUtil.PublicData), Tally(account.Due, account.PublicDue));
        return has == due ? null : $"{seed}: {has} instead of {due}";

        void Step(Computer computer)
        {
            // Cases are tried in order: with three computers, 0 and 1 fail their guards and end at
            // < 8, as a login.
            switch (random.Next(20))
            {
                case 0 when computers.Count < 3:
                    computers.Add(new(account, $"{computers.Count}", new Disk()));
                    break;
                case 1 when computers.Count < 3:
                    // Of somebody who is about to travel, and has a line at home.
                    computer.LogInAndDeliverAll();
                    computers.Add(new(account, $"{computers.Count}", computer.Disk.Copy()));
                    break;
                case 2 or 3:
                    // With 2, two more writes succeed and the third throws Killed.
                    computer.Disk.WritesLeft = random.Next(6);
                    break;
                case 4:
                    computer.Restart();
                    break;
                case < 8:
                    computer.LogIn();
                    break;
                case < 12:
                    computer.Deliver(isHeard: random.Next(3) > 0);
                    break;
                case 12 when computer.CanPlay:
                    // Drawn outside the deed, because Do runs it twice, on the document and on
                    // what is due, and both need the same medal.
                    var place = random.Next(3);
                    computer.Do(data => data.CollectionEventMedals[place]++);
                    break;
                case > 12 when computer.CanPlay:
                    Play(computer);
                    break;
            }
        }
    }

    /// <summary>
    /// Do runs this on the document and on the account's reckoning, so it may change nothing but
    /// data.
    /// </summary>
    private static void Play(Computer computer) => computer.Do((QvPrivateUserStateData data) =>
    {
        data.TotalGamesPlayed++;
        data.TotalExp += 30;
        ProgressionManager.Climb(30, data);
        data.TrackedStatsUserstates.TryAdd(Goal, new());
        data.TrackedStatsUserstates[Goal].CurrentValue += 100;
    });

    private static string Tally(QvPrivateUserStateData data, QvPublicUserStateData publicData) =>
        $"{data.TotalGamesPlayed} matches, level {data.CurrentLevel} and {data.CurrentExp}, {data.TrackedStatsUserstates[Goal].CurrentValue} points, "
        + $"medals {string.Join(' ', publicData.CollectionEventMedals)}";
}
