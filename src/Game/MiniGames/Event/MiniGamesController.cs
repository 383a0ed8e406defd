/*
 * Takes the player from the map into a level and books the result. StartMatch picks the active
 * happening, checks that its level can be loaded, takes the entry cost, remembers the level and
 * loads the scene; SetNextLevelComplete later writes the outcome to the progress of that same
 * happening. The field entered ties the two together: Progress, Rounds and LevelNumber read it, so
 * it has to be set before they are used.
 */
using System.Globalization;
using BrastelApi.Happenings;
using BrastelApi.Singleton;
using RuruVeze;
using Kov.Core.Tracking;

/// <summary>The way from the event's map into a level, and the level's result back into the player's progress.</summary>
public sealed class MiniGamesController : Singleton<MiniGamesController>
{
    private const string TicketUnit = "minigameTickets";

    // A level that has begun counts, also when its happening ends meanwhile.
    private HappeningData? entered;
    /// <summary>
    /// The progress level at the start of the match, against which SetNextLevelComplete checks a
    /// win.
    /// </summary>
    private int? enteredLevel;
    private bool isLoading;

    /// <summary>In the happening whose level was entered last.</summary>
    public MiniGameProgressUserState? Progress => Methods.GetCreateMiniGamesProgressUserState(entered, writeMissingToServer: false);

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    /// <summary>
    /// The last configuration is not counted as a round, so 8 configurations give 7 rounds. Without
    /// a map the subtraction yields null, and the result is 0.
    /// </summary>
    private int Rounds => Methods.GetEventContent<MapEventConfiguration>(entered)?.RoundConfigurations.Count - 1 ?? 0;

    /// <summary>
    /// Without progress, -1 is looked up; StartMatch takes a negative number to mean that there is
    /// no level.
    /// </summary>
    private int LevelNumber => GameData.Instance.RuruVezeConfiguration.GetBricklowLevelNumberFromLevelIndex(Progress?.Level ?? -1);

    /// <summary>False when no level begins: nothing is spent then, and a popup says why.</summary>
    public bool StartMatch(EventConfigurationBase eventConfig, StartLocation startLocation, EventEntryCost entryCost)
    {
        // A second tap while the scene loads would otherwise pay the entry again.
        if (isLoading)
        {
            return false;
        }

        // Has to precede LevelNumber, which reads the progress of the entered happening.
        entered = Methods.GetActiveHappening();
        if (LevelNumber is var number && (number < 0 || LevelProvider.LoadLevelFromLevelIndex(number) == null))
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("trio_no_level"), showError: false);
            return false;
        }

        // Paying comes after the level check, so that a missing level costs nothing.
        if (!ProcessEntryAndEvents(eventConfig, startLocation, entryCost))
        {
            return false;
        }

        enteredLevel = Progress!.Level;
        LoadRuruVeze(eventConfig, Progress, number);
        return true;
    }

    /// <summary>A level that was won on another machine meanwhile leads no further.</summary>
    public void SetNextLevelComplete(bool won)
    {
        if (Progress is not { } progress)
        {
            return;
        }

        // Logs the count from before this game: a win with 3 rounds completed adds 3 to the list,
        // and only then does the count become 4.
        progress.EventRoundsPlayed.Add(progress.RoundsCompleted);
        progress.WasLastRoundCompleted = won;
        // If level 5 was entered and the progress already stands at 6, a win still sets
        // WasLastRoundCompleted, but neither counter moves.
        if (won && progress.Level == enteredLevel)
        {
            progress.RoundsCompleted++;
            progress.Level++;
        }

        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        TrackingApi.Trackgame_round_finished("", false, false, "", "", "", "", round_number: 1, "", "", 0, 0, "", 0, "");
        TrackingApi.Trackgame_finished("", 0, 0, false, false, game_is_victory: won, 0, 0, "", "", "");
        AnalyticsInterface.Instance.OnMiniGameFinished(won, progress.RoundsCompleted + 1, Rounds);
    }

    private bool ProcessEntryAndEvents(EventConfigurationBase eventConfig, StartLocation startLocation, EventEntryCost cost)
    {
        // A free entry skips the spending and its tracking, but is still reported as a started
        // game.
        if (cost.Amount > 0)
        {
            if (!InventoryController.Instance.TrySpendAmount(cost.Currency, cost.Amount, cost.ItemId))
            {
                PopupManager.Instance?.ShowMiniGamesOutOfTicketsPopup();
                return false;
            }

            AnalyticsInterface.Instance.OnPurchaseMiniGameEntry(entered, eventConfig, TicketUnit, cost.Amount);
            TrackingApi.Trackeconomy_engagement(
                null, "ruruveze_entry", "1", "entry", cost.Amount.ToString(CultureInfo.InvariantCulture),
                TicketUnit, AnalyticsInterface.GetNewLinkID());
        }

        TrackingApi.Trackgame_started("", game_is_friend: false, game_is_recorded: false, "", "", $"{startLocation}");
        AnalyticsInterface.Instance.OnMiniGameStart(startLocation, StartState.Regular, Progress!.RoundsCompleted + 1, Rounds);
        return true;
    }

    private void LoadRuruVeze(EventConfigurationBase eventConfig, MiniGameProgressUserState progress, int number)
    {
        Log.Info($"Chapter index is {progress.Chapter}, rounds Complete is {progress.RoundsCompleted}, "
            + $"we now have a level of {progress.Level}, actual level that has been returned is {number}");
        Methods.MakeCurrent(entered!, eventConfig);
        Run(Load());

        IEnumerable<Wait?> Load()
        {
            isLoading = true;
            // Kept from before the load, as the wait below knows the new scene by its root being
            // another one. Init has to come after that wait, since the new scene brings its own
            // RuruVezeController.
            var left = Stage.Scenes.Root;
            Stage.Scenes.Load(SceneNames.TileMatch);
            yield return Wait.Until(() => Stage.Scenes.Root != left);
            isLoading = false;
            RuruVezeController.Instance?.Init(progress.Level, number);
            SlidesScript.getInstance().CloseAllSlides();
        }
    }
}
