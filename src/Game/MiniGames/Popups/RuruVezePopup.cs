namespace RuruVeze;

/// <summary>A popup of the level's own scene, outside the game's queue. The level rests while it is open.</summary>
public class RuruVezePopup : SceneComponent, ITakesEscape
{
    public bool IsOpen { get; private set; }

    protected RuruVezeController Game { get; private set; } = null!;

    private PopupFrame? Paper => Object.Find<PopupFrame>(inactive: true);

    public virtual void Init()
    {
        Game = RuruVezeController.Instance!;
        if (Paper is { HasClose: true } paper)
        {
            paper.Close.Clicked += Hide;
            Object.Find<Dim>(inactive: true)!.Clicked += Hide;
        }
    }

    public virtual void Show()
    {
        if (IsOpen)
        {
            return;
        }

        // It may still be on its way out.
        Stage.Tweens.StopAll(Object, complete: true);
        (IsOpen, Object.Active, Object.Opacity) = (true, true, 1);
        AudioManager.instance?.PlaySound("PopupAppear");
        Game.Pause();

        // Whoever is still clicking on tiles shall not pay for anything by accident.
        Paper?.Object.Get<Layout>()?.Apply();
        Paper?.Appear(() => Object.Get<Layer>()!.TakesInput = true);
    }

    public virtual void Hide()
    {
        if (!IsOpen)
        {
            return;
        }

        IsOpen = Object.Get<Layer>()!.TakesInput = false;
        Stage.Keys.Give(null);
        Paper?.Leave();
        Object.FadeTo(0, Motion.PopupOut).With(Ease.InCubic).Then(() => Object.Active = false);
        Game.Resume();
    }

    bool ITakesEscape.Escaped()
    {
        if (Paper is { HasClose: true })
        {
            Hide();
        }

        return true;
    }

    /// <summary>The button closes the popup, and then does its work.</summary>
    protected void Bind(Clickable button, Action? then = null) => button.Clicked += () =>
    {
        if (IsOpen)
        {
            Hide();
            then?.Invoke();
        }
    };

    protected void Leave() => Game.ResignClicked(backToMap: true);
}
