/*
 * Fills the card above a map from one MapVisit, in a single pass through Init. MapLook builds the
 * parts and joins them in one tree; Init then sets them one after another, and switches off the
 * prize, the tooltip chip and the currency counter where they have nothing to show. The round
 * count comes from the visit's Current, which is fixed when the map is opened.
 */
using Game.Maps;

/// <summary>Above a map: its name, the rounds won, the time left, and what the next round asks for.</summary>
public sealed class MapEventSlideHeader : SceneComponent
{
    public required Text Title { get; init; }

    public required Bar Rounds { get; init; }

    /// <summary>What waits at the goal, at the end of the bar.</summary>
    public required PrizePicture Prize { get; init; }

    public required EventTimer Timer { get; init; }

    public required JourneysTooltipSetter TooltipSetter { get; init; }

    public required InventoryCurrencyItem Currency { get; init; }

    public void Init(MapVisit visit)
    {
        ConfigureTitle(visit);
        ConfigureRoundText(visit);
        ConfigureTooltipIcons(visit);
        ConfigureCurrencyCounter(visit.Config.MapEventCurrencyType);
        Timer.Countdown.End = visit.Happening.EndTimeUtc;

        // Whoever comes back from a match that outlasted the event still gets what it won.
        if (Timer.Countdown.Left > TimeSpan.Zero)
        {
            Timer.Countdown.Ended += visit.ShowEventOver;
        }
    }

    private void ConfigureTitle(MapVisit visit)
    {
        var name = EventUtil.GetName(visit.Config);
        Title.Content = visit.Config.DisplayMapCompletionCountInTitle
            ? Texts.Get("map_title_chapter", name, visit.Progress.TotalMapCompletions + 1)
            : name;
    }

    private void ConfigureRoundText(MapVisit visit)
    {
        // The last configuration is the goal and not a round to win: with 11 configurations and 4
        // rounds won the count reads 4/10, and the bar is set to 0.4.
        Rounds.Label = $"{Texts.Get(visit.IsMiniGame ? "trio_rounds" : "round_text")} {visit.Current}/{visit.Plan.GoalIndex}";
        var prize = visit.IsMiniGame ? null : MapPrize.Among(visit.Config.GetEventCompletionRewards());
        Prize.Object.Active = prize != null;
        if (prize != null)
        {
            Prize.Show(prize);
            Rounds.Label += " · " + RewardWords.NameOf(prize);
            Rounds.Text.Box.CopyFrom(Box.Inset(16, 0, 58, 0));
        }
        // Without the cast, dividing two ints would give 0 all the way to the goal.
        Rounds.Jump((float)visit.Current / visit.Plan.GoalIndex);
    }

    private void ConfigureTooltipIcons(MapVisit visit)
    {
        TooltipSetter.Object.Active = visit.Config.DisplayHeaderTooltip && !visit.IsAtGoal;
        TooltipSetter.Init(visit.CurrentRound.GamePlayType);
    }

    private void ConfigureCurrencyCounter(MapEventCurrencyType? counted)
    {
        // A missing type and one whose currency is None both hide the counter.
        Currency.Object.Active = counted is { Currency: not EventCurrencies.None };
        if (Currency.Object.Active)
        {
            Currency.Init(counted!.Currency, counted.ItemId);
        }
    }
}
