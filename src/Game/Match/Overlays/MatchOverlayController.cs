using Base;
using BrastelApi.Singleton;
using Engine;
using Game.Match.Overlays;

/// <summary>
/// Owns what opens and closes a match. It outlives the scenes, so an intro plays on over the match that loads under it.
/// </summary>
public sealed class MatchOverlayController : Singleton<MatchOverlayController>
{
    /// <summary>The outro of the match on the screen, or null.</summary>
    public SceneObject? Outro { get; private set; }

    public bool IsOutroActive => Outro.Alive();

    public void SpawnMultiplayerIntro() => Spawn(OverlayNames.MultiplayerIntro);

    public void SpawnTutorialIntro() => Spawn(OverlayNames.TutorialIntro);

    public void SpawnGuessTheWordIntro() => Spawn(OverlayNames.GuessTheWordIntro);

    public void SpawnSingleplayerIntro() => Spawn(OverlayNames.EventIntro);

    public void SpawnJourneysIntro() => Spawn(OverlayNames.JourneyIntro);

    public void SpawnDailyChallengeIntro() => Spawn(OverlayNames.DailyChallengeIntro);

    /// <summary>Shows how the match ended, once a match.</summary>
    public void SpawnOutro()
    {
        if (!Outro.Alive())
        {
            Outro = Spawn(OverlayNames.MultiplayerOutro);
        }
    }

    /// <summary>Brings the outro back after a look at the board.</summary>
    public void RestoreOutro()
    {
        if (Outro.Alive())
        {
            Outro.Active = true;
        }
    }

    public void ShowTrackedStatNotification(string statName, float fromValue, float toValue)
    {
    }

    private SceneObject? Spawn(string file) => Templates.Make(OverlayNames.Folder + file, Object);
}
