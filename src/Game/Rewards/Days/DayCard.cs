namespace Game.Rewards;

/// <summary>What a day of the streak looks like, in the popup and on the tab: its own colour, and a heap that grows.</summary>
public sealed class DayCard
{
    private const float PaleOpacity = 0.6f;

    private static readonly (Fill Ground, int Heap)[] Days =
    [
        (Fill.Down("#E1F5FF", "#AADDF9"), 0),
        (Fill.Down("#E3F8E3", "#B5E8BA"), 1),
        (Fill.Down("#FFE3F0", "#FBBDDB"), 1),
        (Fill.Down("#F1E6FB", "#D3B8F0"), 2),
        (Fill.Down("#FFF3D0", "#FFD473"), 3),
    ];

    public Panel Face { get; } = new() { Radius = Radii.MatchCard };

    public PrizePicture Prize { get; } = new();

    public required Text Name { get; init; }

    public required Text Amount { get; init; }

    public required SceneObject Tick { get; init; }

    /// <summary>Holds the amount, and steps aside for the tick.</summary>
    public required SceneObject AmountHolder { get; init; }

    public void Show(int day, EventReward reward, bool completed, bool isPale)
    {
        var (ground, heap) = Days[Math.Clamp(day, 1, Days.Length) - 1];
        Face.Fill = isPale ? Colours.Page : ground;
        Prize.Show(reward, reward.Amount > 1 ? heap : 0);
        Prize.Object.Opacity = isPale ? PaleOpacity : 1;
        Name.Content = $"{Texts.Get("daily_login_day")} {day}";
        Name.Colour = Amount.Colour = isPale ? Colours.TextSoft : Colours.Text;
        Amount.Content = $"{reward.Amount}";
        Tick.Active = completed;
        AmountHolder.Box.Shift = new(completed ? -Tick.Box.Width * 0.6f : 0, 0);
        AmountHolder.Get<Panel>()?.Enabled = !isPale;
    }
}
