namespace Game.Widgets;

/// <summary>Of several switches at most one is on. It can start with none.</summary>
public sealed class ChoiceGroup : SceneComponent
{
    private readonly List<ToggleSwitch> choices = [];
    private bool isChoosing;

    /// <summary>Pressing the chosen one again takes it back.</summary>
    public bool AllowsNone { get; init; }

    /// <summary>The number of the chosen switch, or -1.</summary>
    public int Chosen => choices.FindIndex(choice => choice.IsToggled);

    public event Action<int>? Changed;

    public void Add(params IEnumerable<ToggleSwitch> more)
    {
        foreach (var choice in more)
        {
            choices.Add(choice);
            choice.Changed += on => Settle(choice, on);
        }
    }

    /// <summary>Chooses without raising the event; -1 chooses none.</summary>
    public void SetQuietly(int chosen)
    {
        for (var i = 0; i < choices.Count; i++)
        {
            choices[i].SetQuietly(i == chosen);
        }
    }

    private void Settle(ToggleSwitch changed, bool on)
    {
        if (isChoosing)
        {
            return;
        }

        isChoosing = true;
        if (on)
        {
            choices.FindAll(choice => choice != changed && choice.IsToggled).ForEach(choice => choice.IsToggled = false);
        }
        else if (!AllowsNone)
        {
            changed.SetQuietly(true);
            isChoosing = false;
            return;
        }

        isChoosing = false;
        Changed?.Invoke(Chosen);
    }
}
