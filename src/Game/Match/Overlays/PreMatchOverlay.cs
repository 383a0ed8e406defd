using BrastelApi.Singleton;

/// <summary>Covers the screen from an advert on until the match after it is there.</summary>
public sealed class PreMatchOverlay : Singleton<PreMatchOverlay>
{
    private const float FadesIn = 0.1f;
    private const float Stays = 0.5f;

    /// <summary>What covers; its object is shown and hidden.</summary>
    public required Panel Cover { get; init; }

    protected override void Wake()
    {
        Stage.Scenes.ActiveChanged += WhileAlive<string, string>(HideAfterScene);
        SetAlphaZero();
    }

    public void ShowPreMatchOverlay()
    {
        Cover.Object.Active = true;
        Cover.Object.FadeTo(1, FadesIn);
    }

    public void HidePreMatchOverlay() => After(Stays, SetAlphaZero, realTime: true);

    public void SetAlphaZero()
    {
        Cover.Object.Opacity = 0;
        Cover.Object.Active = false;
    }

    private void HideAfterScene(string left, string entered) => HidePreMatchOverlay();
}
