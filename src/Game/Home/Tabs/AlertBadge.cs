/// <summary>Shows how many things of a kind wait for the player.</summary>
public sealed class AlertBadge : SceneComponent
{
    public required BadgeType View { get; init; }

    public required Badge Bubble { get; init; }

    public static SceneObject Make(BadgeType kind, Box box)
    {
        // The same Badge goes into the scene and into the component, so a number set through
        // Bubble is the one on display.
        var bubble = new Badge { Number = 0 };
        return new SceneObject("Alert", box)
        {
            new SceneObject("Bubble") { bubble },
            new AlertBadge { View = kind, Bubble = bubble },
        };
    }

    protected override void Start()
    {
        // Shown once by hand, as the event only tells of later refreshes.
        ShowLevel();
        GameShell.getInstance().BadgeAlertsRefreshed += WhileAlive(ShowLevel);
    }

    private void ShowLevel() => Bubble.Number = GameShell.getInstance().GetBadgeAlertLevel(View);
}
