/// <summary>Plays the sounds that a clip's events name.</summary>
public sealed class AnimationAudioPlayer : SceneComponent
{
    public void PlaySound(string tag) => AudioManager.instance?.PlaySound(tag);
}
