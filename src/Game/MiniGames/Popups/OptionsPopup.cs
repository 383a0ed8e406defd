/*
 * Wires the menu's buttons through Bind, which hides the popup and so resumes the level before a
 * button's action runs; keeping on playing therefore needs no action.
 */
namespace RuruVeze;

/// <summary>The level's menu.</summary>
public sealed class OptionsPopup : RuruVezePopup
{
    public required Clickable KeepPlayingButton { get; init; }

    public required Clickable ResignButton { get; init; }

    public required Clickable ForceCompleteButton { get; init; }

    public override void Init()
    {
        base.Init();
        Bind(KeepPlayingButton);
        Bind(ResignButton, () => Game.ResignClicked(backToMap: false));
        Bind(ForceCompleteButton, Game.ForceLevelComplete);
        ForceCompleteButton.Object.Active = SuperUser.IS_SUPER_USER;
    }
}
