/// <summary>One player in a match's opening.</summary>
public sealed class IntroSide : SceneComponent
{
    public required Portrait Face { get; init; }

    public required Text Name { get; init; }

    public required Text Level { get; init; }

    /// <summary>The blossom with the level; beginners have none.</summary>
    public required SceneObject LevelBadge { get; init; }

    public Text? Wins { get; init; }

    /// <summary>Below the number of wins.</summary>
    public Text? WinsLabel { get; init; }

    /// <summary>The wins against the other player; hidden for those who meet for the first time.</summary>
    public SceneObject? WinsBlock { get; init; }

    protected override void Wake() => WinsBlock?.Active = false;

    public void Show(DisplayUser user, string name, int level)
    {
        Face.Show(user);
        Name.Content = name;
        Level.Content = $"{level}";
        LevelBadge.Active = level > 1;
    }

    public void ShowWins(int wins)
    {
        Wins?.Number = wins;
        WinsLabel?.Key = wins == 1 ? "intro_win" : "intro_wins";
        WinsBlock?.Active = true;
    }
}
