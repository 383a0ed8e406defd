namespace MatchMain;

/// <summary>Covers the ground of a match, or of its intro, with the picture of the match's event, if that has one.</summary>
public sealed class MatchGround : SceneComponent
{
    public static EventDisplaySettings Settings =>
        GameData.Instance.EventDisplayConfig.GetEventDisplaySettings(GameModel.getInstance().CurrentEventConfig);

    protected override void Wake()
    {
        if (Settings.EventBackgroundSprite is { } picture)
        {
            Object.Add(new Picture { Name = picture, TakesHits = false });
        }
    }
}
