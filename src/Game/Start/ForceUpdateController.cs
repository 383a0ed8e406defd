using BrastelApi;

/// <summary>When the service demands a newer game, only the way to it is left. It stands in no queue of popups.</summary>
public sealed class ForceUpdateController : SceneComponent
{
    public const string FORCE_UPDATE_MESSAGE_DEFAULT = "force_update";

    public void OnForceUpgradeReceived()
    {
        var popup = Templates.Make("Prefabs/Popups/ForceUpdate", Object);
        popup?.Add(new EscapeShield());
        popup?.Get<ForceUpdatePopup>()?.Initialize(FORCE_UPDATE_MESSAGE_DEFAULT, dismissable: false);
    }

    protected override void Wake()
    {
        Stage.Scenes.Keep(Object);
        Brastel.Instance!.QueueExecutor.ForceUpgradeReceivedEvent += WhileAlive(OnForceUpgradeReceived);
    }
}
