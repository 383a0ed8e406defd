/*
 * Leads three players through numbered days on one table with one hand-moved clock, then judges
 * the month. Live calls Robin, Kim and Sam in the order of their hours, 8, 13 and 21, and each
 * first moves the clock by At and then pays a visit. The visits fill each person's Diary, and
 * Judge reads only those diaries, the prize counts and the nightly memory. The seed feeds the
 * table's Fate and names the picture folder.
 */
using Base;
using Global;
using static Journeys.Company;
using static Journeys.Pastimes;

namespace Journeys;

/// <summary>
/// A month in the life of three who begin with empty folders and touch only what is on the screen. Robin comes almost
/// daily for the events and never ends the game; Kim comes for friends and tiles; Sam drops in, and stays away for weeks.
/// </summary>
public sealed class AMonth : IDisposable
{
    /// <summary>
    /// The shortest run that is judged. A shorter one only writes its diary, as some deeds come
    /// late: Sam buys gems on day 21.
    /// </summary>
    public const int Days = 31;

    private static readonly DateTime FirstDay = new(2027, 3, 8, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Each name must be spelled just as it is passed to Diary.Count, or as Diary.Played and
    /// AnswerFriends compose it; otherwise it stays undone and fails the month. It is enough that
    /// one of the three has done it.
    /// </summary>
    private static readonly string[] Deeds =
    [
        "Tutorial", "Bot", "Recording", "Duel", "DailyChallenge", "Leaderboard", "Journey", "garden",
        "tasks", "all tasks", "achievements", "streaks bought back", "adverts", "browsed",
        "gift box", "free offers", "packs bought", "cards bought", "gems bought",
        "friends made", "challenge cards", "yourMove cards", "viewResult cards",
    ];

    private static readonly PopupTypes[] Sights =
    [
        PopupTypes.SuggestNameChangePopup, PopupTypes.DailyRewardPopup, PopupTypes.CurrencyChestPopup, PopupTypes.TileUnlockedPopup,
        PopupTypes.FrameUnlockedPopup, PopupTypes.CampaignPopup, PopupTypes.LeaderboardRewardPopup, PopupTypes.CollectionRewardPopup,
        PopupTypes.GlobalLeaderboardEndedPopup, PopupTypes.SeasonalRewards, PopupTypes.PlayerSurveyIntroPopup,
    ];

    private readonly ManualClock time = new(FirstDay);
    private readonly QuickTable table;
    private readonly TextWriter pages;
    private readonly Person robin;
    private readonly Person kim;
    private readonly Person sam;
    /// <summary>
    /// The folder of the machine that Kim isn't using: null until day 10, then exchanged with Kim's
    /// own.
    /// </summary>
    private string? otherMachine;

    public AMonth(int seed, TextWriter diary)
    {
        pages = diary;
        table = new QuickTable(time)
        {
            Fate = new Random(seed),
            PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures", $"{seed}"),
            ShowsInterstitials = true,
            ShowsOffers = true,
            AnnouncesEvents = true,
        };
        robin = new Person(table, "Robin", wit: 7, diary) { LeavesItOpen = true };
        kim = new Person(table, "Kim", wit: 6, diary);
        sam = new Person(table, "Sam", wit: 5, diary);
    }

    public void Live(int days)
    {
        List<long> memory = [];
        for (var day = 1; day <= days; day++)
        {
            Robin(day);
            Kim(day);
            Sam(day);
            // The full collection comes first, so the figure, in units of 1024 bytes, counts what
            // is still held and not what merely awaits collection.
            memory.Add(GC.GetTotalMemory(forceFullCollection: true) >> 10);
        }

        Person[] all = [robin, kim, sam];
        Array.ForEach(all, person => person.Diary.SumUp());
        pages.WriteLine($"\n{all.Sum(person => person.PrizesChecked)} announced sums were found at the service");
        pages.WriteLine($"KB of memory each night: {string.Join(' ', memory)}");
        if (days >= Days)
        {
            Judge(all, memory);
        }
    }

    public void Dispose() => table.Dispose();

    private static void Expect(string what, bool isSo)
    {
        if (!isSo)
        {
            throw new JourneyException($"Not so: {what}. See the diary.");
        }
    }

    private void Judge(Person[] all, List<long> memory)
    {
        var runs = all.SelectMany(person => person.Diary.AllRuns).ToList();
        var undone = Deeds.Except(all.SelectMany(person => person.Diary.Deeds.Keys)).ToList();
        var unseen = Sights.Except(runs.SelectMany(run => run)).ToList();
        Expect($"everything was done, also {string.Join(", ", undone)}", undone.Count == 0);
        Expect($"everything was seen, also {string.Join(", ", unseen)}", unseen.Count == 0);
        Expect("prizes were read off the screen", all.All(person => person.PrizesChecked > 5));

        Expect("people can be played after two matches", all.All(person => person.Diary.MatchesToLevel[2] == 2));
        Expect("all is open after some twenty", robin.Diary.MatchesToLevel[Gardener.OpenAtLevel] <= 22);
        Expect("offers come alone", runs.TrueForAll(run => run.Count(popup => popup == PopupTypes.CampaignPopup) <= 1));
        // Whole-number division: of 100 runs at most 11 may hold an offer, as 100 / 8 gives 12.
        // Returns home without a popup are no runs and don't count.
        Expect("and seldom", runs.Count(run => run.Contains(PopupTypes.CampaignPopup)) < runs.Count / 8);

        // Robin has opened everything within two weeks, in a game that has run ever since. Only the events of the last five
        // weeks still gather.
        var sizes = robin.Diary.DocumentSizes;
        // Robin misses three days, so in a month of 31 days the fourteenth visit from the end is
        // that of day 17, while memory, noted nightly, is compared with day 18. Both may grow by
        // less than a fifth.
        Expect("the document stays level", sizes[^1] < sizes[^14] * 1.2);
        Expect("memory stays level", memory[^1] < memory[^14] * 1.2);
    }

    private void Robin(int day)
    {
        // Only Robin solves the daily challenge, and the month asks for a streak bought back, so
        // these missed days matter.
        if (day is 13 or 14 or 24)
        {
            return;
        }

        At(day, hour: 8);
        // The first arm must stay first, since it catches days 1 to 3 whatever their remainder.
        // Day 4 then brings cups, day 5 the journey, day 6 the lucky week and day 7 two journeys.
        Action<Sitting>[] ofTheDay = (day % 4) switch
        {
            _ when day < 4 => [PlayAtOnce, PlayAtOnce],
            0 => [PlayCup, PlayCup, TendGarden],
            1 => [PlayAtOnce, Travel],
            2 => [PlayLuckyWeek, TendGarden, Browse],
            _ => [Travel, Travel],
        };
        robin.Visit([SolveChallenge, AnswerFriends, .. ofTheDay, ClaimTasks, ClaimAchievements, BuyPacks]);
    }

    private void Kim(int day)
    {
        At(day, hour: 13);
        if (day == 2)
        {
            Meet(kim, robin);
        }
        else if (day == 10)
        {
            // Kept before the linking, which puts the new machine's folder in its place.
            otherMachine = kim.Folder;
            LinkNewMachine(kim);
        }
        else if (day % 2 == 1)
        {
            // Day 17 goes back to the old machine and day 19 returns to the new one, so each must
            // catch up with what the other has done.
            if (day is 17 or 19)
            {
                (kim.Folder, otherMachine) = (otherMachine, kim.Folder);
            }

            // Cups fall on days 9, 17 and 25; day 1 is left out.
            Action<Sitting> match = day % 8 == 1 && day > 1 ? PlayCup : PlayAtOnce;
            kim.Visit(AnswerFriends, Challenge(robin), match, ClaimTasks, ClaimAchievements, OpenGift, day % 4 == 1 ? BuyCards : BuyPacks);
        }
    }

    private void Sam(int day)
    {
        At(day, hour: 21);
        if (day is 2 or 3 or 6 or 21 or 27)
        {
            sam.Visit(AnswerFriends, PlayAtOnce, day == 6 ? Befriend(kim) : PlayAtOnce, day == 21 ? BuyGems : ClaimTasks);
        }
    }

    /// <summary>
    /// Skips the difference to the wanted hour, so time spent in earlier visits doesn't add up. Day
    /// 2 at 13 is 9 March, 13:00; if the clock says 8:05 that day, it skips 4:55.
    /// </summary>
    private void At(int day, int hour) => table.Skip(FirstDay.AddDays(day - 1).AddHours(hour) - time.UtcNow);
}
