/// <summary>A match against whoever wants one too.</summary>
public sealed class RandomOpponentItem : SortableItem
{
    public RandomOpponentItem() => TileSortType = SortType.asyncGame;

    public required MatchCard Card { get; init; }

    public static void Dress(MatchCard card)
    {
        (card.Mood, card.Portrait.Name) = (MatchMood.Suggestion, "game-die");
        (card.Name.Key, card.Action.Text.Key) = ("jfy_match_card_random_opponent", "start_play");
        card.ShowNote(Texts.Get("match_card_any_player"));
    }

    protected override void Added() => Card.Clicked += () =>
        Duels.Begin(() => MatchController.getInstance().StartRandomAsyncMatch(StartLocation.HomeScreen, StartState.Random));

    protected override void Wake()
    {
        Dress(Card);
        Texts.Current.LanguageChanged += WhileAlive(() => Dress(Card));
    }
}
