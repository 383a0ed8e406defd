/// <summary>Hides its object until the first match has been taught.</summary>
public sealed class TutorialConditionalObject : SceneComponent
{
    public bool DisableDuringGameTutorial { get; init; } = true;

    protected override void Enable() => Object.Active = !DisableDuringGameTutorial || UserStateUtil.Data.CompletedGameTutorial;
}
