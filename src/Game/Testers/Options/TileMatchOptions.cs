/*
 * Lets testers clear, fill and move their progress in the RuruVeze mini game. Progress is looked
 * up by Name in the player's data at each use, and the level and chapter buttons do nothing while
 * no entry is stored there. Those buttons change the entry in place and then save it, whereas
 * tickets, boosters and loot boxes are handed out through the reward popups.
 */
using static Global.EventCurrencies;

namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class TileMatchOptions : OptionGroup
{
    private const string Name = "RuruVeze";
    private const int LevelsAChapter = 30;

    private static MiniGameProgressUserState? Progress => Data.MiniGamesProgressUserStates.GetValueOrDefault(Name);

    [Category("Tile Core")]
    public void ClearAllRuruVezeData()
    {
        ClearRuruVezeMapProgress();
        ClearRuruVezeBoosterInventory();
        ClearRuruVezeTickets();
    }

    public void ClearRuruVezeMapProgress() => MiniGameEventMethods.Get().DeleteAllProgress();

    public void ClearRuruVezeBoosterInventory() => Clear(MiniGameBooster);

    public void ClearRuruVezeTickets() => Clear(MiniGameTicket);

    public void Give1TestRuruVezeCurrency() => GiveTestRuruVezeCurrency(1);

    public void Give25TestRuruVezeCurrency() => GiveTestRuruVezeCurrency(25);

    public void SetNextLevelCompleted()
    {
        if (Progress is { } progress)
        {
            progress.WasLastRoundCompleted = true;
            // Adds the number of the round before raising it: with RoundsCompleted at 4, the list
            // gets 4 and the counter becomes 5.
            progress.EventRoundsPlayed.Add(progress.RoundsCompleted++);
            progress.Level++;
            Write();
        }
    }

    /// <summary>
    /// Chapters count from 0 in the data and from 1 on the buttons.
    /// </summary>
    public void SetToChapter1() => ResetToNewChapter(0);

    public void SetToChapter2() => ResetToNewChapter(1);

    public void SetToChapter10() => ResetToNewChapter(9);

    public void SetToChapter20() => ResetToNewChapter(19);

    public void SetToChapter33() => ResetToNewChapter(32);

    public void AwardRuruVezeLootBoxSmall() => AwardRuruVezeLootBox("Small");

    public void AwardRuruVezeLootBoxMedium() => AwardRuruVezeLootBox("Medium");

    public void AwardRuruVezeLootBoxLarge() => AwardRuruVezeLootBox("Large");

    public void AwardRuruVezeLootBoxExtraLarge() => AwardRuruVezeLootBox("ExtraLarge");

    /// <summary>
    /// Matches on the currency alone, so the Undo, Shuffle and Match boosters go together.
    /// </summary>
    private static void Clear(EventCurrencies currency) =>
        WriteToDisk(data => data.CurrencyInventory.RemoveAll(item => item.Currency == currency));

    private static void GiveTestRuruVezeCurrency(int amount) => AwardThroughPopups(
        new(MiniGameTicket, amount, Name),
        new(MiniGameBooster, amount, Name + "Undo"),
        new(MiniGameBooster, amount, Name + "Shuffle"),
        new(MiniGameBooster, amount, Name + "Match"));

    /// <summary>A chapter beyond the last is the last.</summary>
    private static void ResetToNewChapter(int wanted)
    {
        if (Progress is not { } progress)
        {
            return;
        }

        // Taking 1 from the count keeps a full last chapter from opening an empty one after it:
        // 300 levels give 299 / 30 = 9, so a wish for 32 ends at chapter 9, level 270. With no
        // levels at all, -1 / 30 rounds to 0.
        var chapter = Math.Min(wanted, (GameData.Instance.RuruVezeConfiguration.Settings.Levels.Count - 1) / LevelsAChapter);
        progress.ResetRounds();
        (progress.TotalMapCompletions, progress.Chapter, progress.Level) = (chapter, chapter, chapter * LevelsAChapter);
        (progress.SeenEventIntro, progress.LastEventEnteredId, progress.SeenInitialMapScroll) = (false, "", false);
        WriteToDisk();
        Log.Info($"DEBUG set ruruveze chapter to {chapter}!");
    }

    /// <summary>
    /// The reward id is "Ruruveze" and the size, as in "RuruvezeSmall". Its spelling differs from
    /// Name, so putting the constant here would change the id.
    /// </summary>
    private static void AwardRuruVezeLootBox(string size) => Watch(() => Rewards.AwardVarious(
        [new(Lootbox, 1, "Ruruveze" + size)], Location, NewLink, Data, triggerUiUpdate: false, transparentBackgrounds: true));
}
