/// <summary>
/// Home and match have their music; on the way between them the last one goes on. It stops when the player mutes the
/// game, and comes back after.
/// </summary>
public sealed class SceneMusic : SceneComponent
{
    private string playing = "";

    protected override void Frame()
    {
        var wanted = UserStateUtil.Data.Preferences.MuteSound ? "" : MusicOf(Stage.Scenes.Active) ?? playing;
        if (wanted == playing || AudioManager.instance is not { } audio)
        {
            return;
        }

        playing = wanted;
        if (wanted == "")
        {
            audio.StopSound(AudioSourceChannel.LoopingSecondary);
        }
        else
        {
            audio.PlaySound(wanted, AudioSourceChannel.LoopingSecondary);
        }
    }

    private static string? MusicOf(string scene) => scene switch
    {
        SceneNames.Home => "HomeMusic",
        SceneNames.Match => "MatchMusic",
        _ => null,
    };
}
