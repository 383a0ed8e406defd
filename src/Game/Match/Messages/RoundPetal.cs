namespace MatchMain;

/// <summary>A round's multiplier on a petal of the opening: pale while it is to come, then gold.</summary>
public sealed class RoundPetal : SceneComponent
{
    public required Text Later { get; init; }

    public required Text Gold { get; init; }

    public void Show(string multiplier) => Later.Content = Gold.Content = multiplier;
}
