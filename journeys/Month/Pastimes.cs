/*
 * Holds the steps from which AMonth puts together a visit, each given the Sitting it acts on. Most
 * look for their door first and return quietly if it is missing, locked or too dear, so a plan may
 * name them on any day. Event games go through OpenEvent, which goes through OpenTab, and maps
 * also wait in AwaitMap. Start returns as soon as a match is on and leaves the playing to the
 * sitting. Deeds are counted after they are done, under names that AMonth looks for.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>What the month's players do from a free home screen. Each does nothing while the screen doesn't offer it.</summary>
internal static class Pastimes
{
    public static void SolveFirstPuzzles(this Sitting at)
    {
        at.Player.AcceptTermsAndLanguage(withPuzzle: true);
        // The words grow from three letters to seven and must come in this order, one for each
        // puzzle.
        Array.ForEach(["CAT", "DUCK", "WHALE", "ROCKET", "OCTOPUS"], at.Player.Spell);
        at.Player.Tap("PuzzleFinished");
    }

    public static void PlayAtOnce(Sitting at)
    {
        at.Player.Tap("Play");
        // Play leads either straight into a match or to a choice, so the wait ends at whichever
        // comes first, and only the choice needs another tap.
        at.GoOnUntil("a match is on or offered", () => at.IsInMatch || at.Can("RightNow"), staysOnPage: true);
        if (!at.IsInMatch)
        {
            at.Player.Wait(0.5f);
            at.Start("RightNow");
        }
    }

    public static void SolveChallenge(Sitting at)
    {
        if (at.Player.Sees("DailyChallenge") == null)
        {
            return;
        }

        at.Player.Tap("DailyChallenge");
        at.Player.Wait(0.6f);
        // The popup comes only when a streak can be recovered, so buying back is counted here and
        // not at each challenge.
        if (at.Player.Sees("RecoverStreakPopup") != null)
        {
            at.Player.Tap("Reclaim");
            at.Person.Diary.Count("streaks bought back");
        }

        at.Player.Wait(1);
    }

    public static void ClaimTasks(Sitting at)
    {
        // Both no toast and a toast without a number mean that there is nothing to claim.
        if (Find.First<DailyTasksToastController>() is not { Alert.Number: > 0 } toast)
        {
            return;
        }

        at.Player.Tap(toast.Object);
        at.Player.Wait(0.5f);
        at.Witness.OverlookPopups();
        // Searched anew in each round, since claiming changes the tasks. The wait for the new
        // state inside the loop keeps the same task from being found, tapped and counted twice.
        while (Find.All<DailyTasksTaskItem>().FirstOrDefault(task => task.State == DailyTaskState.Claimable) is { } task)
        {
            // Noted before the tap, while the task is still unclaimed.
            at.Witness.Note("Task", task.Object);
            at.Player.Tap(task.ClaimButton.Object);
            at.Player.Until("the task is done", () => task.State != DailyTaskState.Claimable);
            at.Person.Diary.Count("tasks");
        }

        at.Player.Wait(0.8f);
        // The prize for the whole day may not be on offer, so a failed tap is no error and simply
        // isn't counted.
        if (at.TryTap("ClaimDay"))
        {
            at.Person.Diary.Count("all tasks");
        }
    }

    public static void ClaimAchievements(Sitting at)
    {
        // With nothing to claim the tab isn't even opened, as the second test runs only if the
        // first is false.
        if (RewardManager.Instance.TotalRewardsClaimable == 0 || !at.OpenTab("RewardsTab"))
        {
            return;
        }

        // Ends when no claim button is active. Nothing waits for the button itself to go, so the
        // pause and the look around must give the card time to change, or it would be claimed
        // again.
        while (Find.All<TrackedStatRewardController>().FirstOrDefault(card => card.ClaimButton.Object.ActiveInScene) is { } card)
        {
            at.Witness.Note("Achievement", card.RewardItem.Object);
            at.Player.Tap(card.ClaimButton.Object);
            at.Player.Wait(1.5f);
            at.LookAround();
            at.Person.Diary.Count("achievements");
        }
    }

    public static void PlayCup(Sitting at) => at.PlayRanking(QVEventType.Highscore);

    public static void PlayLuckyWeek(Sitting at) => at.PlayRanking(QVEventType.Totaliser);

    public static void Travel(Sitting at)
    {
        // The order counts: the map can be awaited only once the slide is open, and a finished map
        // ends the trip without a match.
        if (at.OpenEvent(QVEventType.Journey) && at.AwaitMap())
        {
            at.Start("PlayRound");
        }
    }

    public static void TendGarden(Sitting at)
    {
        if (Find.First<MiniGameToastController>() is not { } toast)
        {
            return;
        }

        at.Player.Tap(toast.Object);
        if (at.AwaitMap())
        {
            var gardener = new Gardener(at.Player);
            at.Player.Tap("PlayRound");
            // The map's button only starts the loading. The garden's controller must exist before
            // the gardener looks for tiles.
            at.GoOnUntil("the garden opens", () => RuruVeze.RuruVezeController.Instance != null, staysOnPage: true);
            gardener.AwaitTiles();
            gardener.FollowLesson();
            gardener.Win();
            // Reached only after the win, so a garden that was merely opened doesn't count.
            at.Person.Diary.Count("garden");
        }
    }

    public static void OpenGift(Sitting at)
    {
        at.OpenTab("ShopTab");
        if (at.Player.Sees("LeftGift/Watch") != null)
        {
            at.Player.Tap("LeftGift/Watch");
            at.Player.Wait(1);
            at.LookAround();
            at.Person.Diary.Count("gift box");
        }
    }

    /// <summary>Spends what is plenty: coins on the plain pack, gems on the best.</summary>
    public static void BuyPacks(Sitting at)
    {
        // The third value is what the purse must hold before anything is bought. Both packs may be
        // bought in one visit, as each purse is judged by itself.
        foreach (var (pack, purse, plenty) in new[] { ("Pack1", Purse.Coins, 400), ("Pack3", Purse.Gems, 130) })
        {
            if (purse.CanPay(plenty))
            {
                at.OpenTab("ShopTab");
                at.Player.Tap(pack + "/Buy");
                at.LookAround();
                at.Person.Diary.Count("packs bought");
            }
        }
    }

    /// <summary>Every toast of the home screen, the tiles, the statistics and the road.</summary>
    public static void Browse(Sitting at)
    {
        // The toasts are asked for again at each step, because Look leaves the home screen and
        // comes back. The loop ends when the index passes the last one.
        for (var i = 0; ToastsContainer.Instance!.GetAllToasts().ElementAtOrDefault(i) is { } toast; i++)
        {
            Look(toast.Object);
        }

        foreach (var button in new[] { TutorialTerms.TAG_AREA_COLLECTIONS_BUTTON, TutorialTerms.TAG_AREA_STATS_BUTTON })
        {
            // Both buttons are reached through the profile, and Look ends at home, so the profile
            // is opened again for each.
            at.Player.Tap(TutorialTerms.TAG_AREA_HOME_PROFILE);
            at.Player.Wait(0.5f);
            Look(at.Player.Sees(button)!);
        }

        Look(at.Player.Sees("LevelBar")!);
        at.Person.Diary.Count("browsed");

        void Look(SceneObject door)
        {
            at.Player.Tap(door);
            // A door that opens neither a popup nor a slide fails here, with its name in the
            // message.
            at.Player.Until($"{door.Name} opens something", () => PopupManager.IsPopupOpen || SlidesScript.IsSlideOpen);
            at.Player.Wait(1);
            at.Witness.OverlookPopups();
            at.GoHome();
        }
    }

    public static void BuyCards(Sitting at)
    {
        if (Purse.Coins.CanPay(250))
        {
            at.OpenTab("ShopTab");
            if (at.Player.Sees("Stacks/Stack/Buy") == null)
            {
                return;
            }

            at.Player.Tap("Stacks/Stack/Buy");
            at.LookAround();
            at.Person.Diary.Count("cards bought");
        }
    }

    public static void BuyGems(Sitting at)
    {
        // Taken before the purchase, as the wait below asks for exactly 100 more: 30 must become
        // 130.
        var gems = Purse.Gems.Amount;
        at.OpenTab("ShopTab");
        at.Player.Tap("GemPack1/Buy");
        at.Player.BuyInStore();
        at.GoOnUntil("the gems have come", () => Purse.Gems.Amount == gems + 100);
        at.Person.Diary.Count("gems bought");
    }

    /// <summary>
    /// Tells whether the tab is usable: a locked one can be tapped too, but shows an overlay.
    /// Callers that ignore the answer, such as BuyPacks, count on the tab being open.
    /// </summary>
    public static bool OpenTab(this Sitting at, string tab)
    {
        at.Player.Tap(tab);
        at.LookAround();
        return Find.First<LockedTabOverlay>() == null;
    }

    public static bool OpenEvent(this Sitting at, QVEventType type) =>
        at.OpenEvent(card => EventUtil.GetEventType(card.EventConfig) == type);

    /// <summary>Of the events that are on, the first that fits.</summary>
    public static bool OpenEvent(this Sitting at, Func<EventCard, bool> fits)
    {
        // A locked tab gives an empty list, which ends in the same false as a tab without a
        // fitting event.
        var cards = at.OpenTab("EventsTab") ? at.Player.Sees("EventsView")!.FindAll<EventCard>() : [];
        if (cards.FirstOrDefault(card => card.Timer != null && fits(card)) is not { } card)
        {
            return false;
        }

        at.Player.Tap(card.Object);
        at.LookAround();
        // The tap may lead to something other than a slide, so the answer comes from the screen
        // and not from the card.
        return SlidesScript.IsSlideOpen;
    }

    private static void PlayRanking(this Sitting at, QVEventType type)
    {
        // An event whose entry can't be paid is left alone, and the visit goes on without a match.
        if (at.OpenEvent(type) && Find.First<LeaderboardEventSlide>() is { CanAffordEventEntry: true })
        {
            at.Start("PlayEvent");
        }
    }

    /// <summary>A map that is finished has no round to offer.</summary>
    public static bool AwaitMap(this Sitting at)
    {
        // Counts the looks at which no round could be played. After more than 60 the wait gives
        // up, so a finished map ends it without an error.
        var looks = 0;
        at.GoOnUntil("the map comes to rest", () => at.Can("PlayRound") || looks++ > 60, staysOnPage: true);
        // Asked again, since the wait ends in both cases and only this tells a playable map from a
        // finished one.
        return at.Can("PlayRound");
    }

    public static void Start(this Sitting at, string button)
    {
        at.Player.Tap(button);
        at.GoOnUntil("the match is on", () => at.IsInMatch, staysOnPage: true);
    }
}
