/// <summary>
/// Names the groups that AudioManager.SetMixerGroupVolume matches to a SoundGroup.
/// </summary>
public enum MixerGroup
{
    Master = 0,
    Music = 1,
    SFX = 2,
}
