namespace Game.Devices;

/// <summary>Shows the player in the portraits of a picture.</summary>
public sealed class OwnFaces : SceneComponent
{
    public required Portrait[] Faces { get; init; }

    protected override void Wake() => Array.ForEach(Faces, face => face.Show(LocalProfileManager.Instance.GetLocalDisplayUser()));
}
