namespace Global.PlayerSurvey;

/// <summary>The choices of a question: two to a row, or one where a label needs the room.</summary>
public sealed class SurveyQuestionToggles : SceneComponent
{
    private const string Between = ", ";

    private readonly List<SurveyToggle> toggles = [];

    public required Grid Grid { get; init; }

    public required ChoiceGroup Group { get; init; }

    public void Initialize(IEnumerable<string> labelKeys, bool multiToggle)
    {
        foreach (var key in labelKeys)
        {
            var toggle = new SurveyToggle(PlayerSurveyUtil.Words(key), isSquare: multiToggle);
            Object.Add(new SceneObject(key ?? "") { toggle });
            toggles.Add(toggle);
        }

        if (!multiToggle)
        {
            Group.Add(toggles);
        }

        if (toggles.Exists(toggle => toggle.WantedWidth > Grid.Cell.X))
        {
            Grid.Cell = Grid.Cell with { X = 2 * Grid.Cell.X + Grid.Spacing };
            Grid.Columns = 1;
        }
    }

    public bool IsAnyToggleOn() => toggles.Exists(toggle => toggle.IsToggled);

    public string GetActiveTogglesData() =>
        string.Join(Between, toggles.Where(toggle => toggle.IsToggled).Select(toggle => toggle.GetLabel()));

    /// <summary>Shows an answer that <see cref="GetActiveTogglesData"/> once gave. A label may hold a comma itself.</summary>
    public void Tick(string answer) => toggles.ForEach(toggle =>
        toggle.SetQuietly(toggle.GetLabel() != "" && (Between + answer + Between).Contains(Between + toggle.GetLabel() + Between)));
}
