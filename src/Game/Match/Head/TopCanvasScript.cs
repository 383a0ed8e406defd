using Base;
using Engine;
using Global;

namespace MatchMain;

/// <summary>The match's top layer: its menu, its buttons for leaving, and the short messages over the board.</summary>
public sealed class TopCanvasScript : SceneComponent
{
    public bool SettingsMenuOpen => false;

    public static TopCanvasScript getInstance() => World.Current.Find<TopCanvasScript>()!;

    protected override void Wake() => World.Current.Set(this);

    public void ShowMenu()
    {
    }

    public void HideMenu()
    {
    }

    public void ShowWilecardSelector()
    {
    }

    public void HideWilecardConfirmation()
    {
    }

    /// <summary>Announces the round, then tells the controller.</summary>
    public void ShowRoundIntro() => After(1, () => Controller.getInstance().RoundIntroAnimComplete());

    public void ShowCheer(CheerType cheerType, EventGameType eventGameType)
    {
    }

    /// <summary>Celebrates the full card, then tells the controller.</summary>
    public void ShowRoldoBonus(CheerType cheerType, EventGameType eventGameType) =>
        After(1, () => Controller.getInstance().PlayerBonusAnimCallback());

    public void ShowSkippedRound()
    {
    }

    public void ShowOutOfTime()
    {
    }

    public void ShowReturnToHome()
    {
    }

    public void HideReturnToHome()
    {
    }

    public void ShowMoreGames()
    {
    }

    public void HideMoreGames()
    {
    }

    public void HideAndDeactivateMoreGames()
    {
    }

    public void GameOver() => Run(GameOverSequence());

    public IEnumerable<Wait?> GameOverSequence()
    {
        yield break;
    }
}
