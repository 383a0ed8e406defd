/// <summary>
/// Home and match have their music; on the way between them the last one goes on. It stops when the player mutes the
/// game, and makes room for the tunes of single screens.
/// </summary>
public sealed class SceneMusic : SceneComponent
{
    private const float TuneSeconds = 5.5f;

    private readonly SoundSource tunes = new(Sounds.Current, SoundGroup.Music, loops: false);
    private string playing = "";
    private string last = "";
    private double silentUntil;
    private SceneObject? screen;

    /// <summary>Plays a tune of its own for a screen. It fades when the screen goes, and never meets another tune.</summary>
    public static void PlayTune(string tag, SceneObject screen) => AudioManager.instance?.Object.Get<SceneMusic>()?.Play(tag, screen);

    public static void EndTune() => AudioManager.instance?.Object.Get<SceneMusic>()?.End();

    protected override void Frame()
    {
        if (screen is { ActiveInScene: false })
        {
            End();
        }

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

    private void Play(string tag, SceneObject forScreen)
    {
        End();
        AudioManager.instance?.StopSound(AudioSourceChannel.LoopingSecondary);
        (playing, screen, silentUntil) = ("", forScreen, Clock.Current.GameTime + TuneSeconds);
        if (!UserStateUtil.Data.Preferences.MuteSound)
        {
            AudioManager.instance?.GetClipsFromTag(tag).ToList().ForEach(clip => tunes.Play(clip));
        }
    }

    private void End()
    {
        tunes.Stop();
        (screen, silentUntil) = (null, 0);
    }
}
