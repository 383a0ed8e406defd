namespace Game.Popups;

/// <summary>Closes a tip once the player has left the scene that it speaks of.</summary>
internal sealed class StaysInScene : SceneComponent
{
    private string scene = "";

    protected override void Wake() => scene = Stage.Scenes.Active;

    protected override void Frame()
    {
        if (Stage.Scenes.Active != scene)
        {
            Object.Get<PopUp>()?.DismissPopup();
        }
    }
}
