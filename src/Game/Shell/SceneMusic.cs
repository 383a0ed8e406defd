/// <summary>
/// Home and match have their music; on the way between them the last one goes on. It stops when the player mutes the
/// game, and comes back after.
/// </summary>
public sealed class SceneMusic : SceneComponent
{
    private string playing = "";
    private string last = "";
    private double silentUntil;

    /// <summary>Falls silent for a tune of its own, and comes back after it.</summary>
    public void MakeRoom(float seconds)
    {
        AudioManager.instance?.StopSound(AudioSourceChannel.LoopingSecondary);
        (playing, silentUntil) = ("", Clock.Current.GameTime + seconds);
    }

    protected override void Frame()
    {
        if (Clock.Current.GameTime < silentUntil)
        {
            return;
        }

        last = MusicOf(Stage.Scenes.Active) ?? last;
        var wanted = UserStateUtil.Data.Preferences.MuteSound ? "" : last;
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
