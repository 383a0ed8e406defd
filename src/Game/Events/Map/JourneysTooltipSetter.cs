/// <summary>Says in the map's header how the round that is on is won.</summary>
public sealed class JourneysTooltipSetter : SceneComponent
{
    public required Chip Pill { get; init; }

    public static string IconOf(GamePlayType type) => KindOf(type).Icon;

    public void Init(GamePlayType type) => (Pill.Icon, Pill.Text.Key) = KindOf(type);

    private static (string Icon, string Term) KindOf(GamePlayType type) => type switch
    {
        GamePlayType.ScoreTarget => ("objects/bullseye", "map_kind_scoretarget"),
        GamePlayType.Instant => ("objects/high-voltage", "map_kind_instant"),
        _ => ("objects/rabbit-face", "map_kind_bot"),
    };
}
