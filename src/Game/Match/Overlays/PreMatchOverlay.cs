using BrastelApi.Singleton;

/// <summary>Covers the screen from an advert on until the match after it is there.</summary>
public sealed class PreMatchOverlay : Singleton<PreMatchOverlay>
{
    private const float FadesIn = 0.1f;
    private const float Stays = 0.5f;

    // In game time, which stands still behind the advert.
    private const float LongestWaitForMatch = 3;

    private Tween? givingUp;

    /// <summary>What covers; its object is shown and hidden.</summary>
    public required Panel Cover { get; init; }

    protected override void Wake()
    {
        Stage.Scenes.ActiveChanged += WhileAlive<string, string>(HideAfterScene);
        SetAlphaZero();
    }

    /// <summary>Where no match follows, as after a challenge that is refused, it lifts by itself.</summary>
    public void ShowPreMatchOverlay()
    {
        givingUp?.Stop();
        givingUp = After(LongestWaitForMatch, SetAlphaZero);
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
