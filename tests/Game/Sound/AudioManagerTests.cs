/*
 * Listens to what AudioManager, SceneMusic and Button play, without judging the sound itself. The
 * constructor puts an AudioManager on the stage and gathers each played sound in heard, which the
 * tests count, inspect and clear between phases. Time moves only through the game's Steps and
 * Wait, so repeats and fanfares can be followed closely. The last two tests look at the content
 * instead: all clips must decode, and all tags named in the source must lead to a clip.
 */
using System.Text.RegularExpressions;
using Base;
using Engine;
using Game.Widgets;
using Global;

namespace Game.Tests.Sound;

public sealed partial class AudioManagerTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly AudioManager audio;
    private readonly List<PlayedSound> heard = [];

    public AudioManagerTests()
    {
        // The manager must be on the stage before its instance is read. IsMuted is a function, so
        // a change of the preference also reaches a sound that is already repeating.
        game.Stage.Root.Add(new SceneObject("Sound") { new AudioManager { IsMuted = () => UserStateUtil.Data.Preferences.MuteSound } });
        audio = AudioManager.instance!;
        Sounds.Current.Played += heard.Add;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tag_plays_all_its_clips_or_one_and_nothing_else_harms()
    {
        audio.PlaySound("TileDown", AudioSourceChannel.Secondary, 0.5f);
        // Without an index all seven clips of the tag sound at once.
        Assert.Equal(7, heard.Count);
        Assert.All(heard, sound => Assert.Equal((0.5f, 1f), (sound.Volume, sound.Pitch)));
        Assert.All(heard, sound => Assert.Same(audio.GetSourceFromChannel(AudioSourceChannel.Secondary), sound.Source));

        heard.Clear();
        // The index counts from 0, so 2 picks the third clip.
        audio.PlaySound("TileDown", 2, pitch: 1.5f);
        Assert.Equal("sounds/tile-down-3.ogg", Assert.Single(heard).Clip.Name);

        heard.Clear();
        // Seven clips have the indexes 0 to 6, so 7 is the first beyond the end. Like -1, a tag in
        // the wrong case and an empty one, it must stay silent without throwing.
        audio.PlaySound("TileDown", 7);
        audio.PlaySound("TileDown", -1);
        audio.PlaySound("tiledown");
        audio.PlaySound("");
        Assert.Empty(heard);
    }

    [Fact]
    public void A_repeat_climbs_step_by_step_and_falls_silent_with_the_game()
    {
        audio.RepeatPlayOverTime("TileLift", 0.5f, 0.08f, 0.1f, pitchStep: 0.1f);
        game.Steps(60);
        // Sounds come at 0, 0.08 and so on up to 0.48 seconds; the next, at 0.56, would pass the
        // half second. Six steps of 0.1 raise the pitch from 1 to 1.6.
        Assert.Equal(7, heard.Count);
        Assert.Equal(1.6f, heard[6].Pitch, 0.001f);
        Assert.Equal(0.48, heard[6].GameTime - heard[0].GameTime, 0.05);

        heard.Clear();
        audio.RepeatPlayOverTime("TileLift", 0.5f, 0.08f);
        game.Steps(12);
        Assert.Equal(3, heard.Count);
        // The sound is muted after three of the seven repeats, and the other four must not be
        // heard.
        UserStateUtil.Data.Preferences.MuteSound = true;
        game.Steps(60);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void Music_comes_back_after_a_fanfare_or_when_its_screen_goes()
    {
        audio.Object.Add(new SceneMusic());
        game.GoTo(SceneNames.Home);
        game.Wait(0.5f);
        var screen = new SceneObject("Screen");
        game.Stage.Root.Add(screen);
        // The fanfare is tied to the screen, which is why hiding that screen further down can end
        // it early.
        SceneMusic.PlayTune("OutroMusicWin", screen);
        Assert.Equal("sounds/outro-music-win.ogg", heard[^1].Clip.Name);
        game.Wait(5);
        // The last sound heard is still the fanfare after 5 seconds; the home music follows within
        // the sixth.
        Assert.Equal("sounds/outro-music-win.ogg", heard[^1].Clip.Name);
        game.Wait(1);
        Assert.Equal("sounds/home-music.ogg", heard[^1].Clip.Name);

        SceneMusic.PlayTune("OutroMusicLose", screen);
        screen.Active = false;
        game.Wait(0.1f);
        Assert.Equal("sounds/home-music.ogg", heard[^1].Clip.Name);
    }

    [Fact]
    public void Silence_outlives_the_program()
    {
        GameShell.getInstance().SoundToggle();
        // No time passes between the toggle and the kill, so the choice has to be stored at once.
        game.KillAndRestart();
        Assert.True(UserStateUtil.Data.Preferences.MuteSound);
    }

    [Fact]
    public void Buttons_click_unless_they_have_a_sound_of_their_own()
    {
        var button = new Button();
        game.Stage.Root.Add(new SceneObject("Button") { button });
        button.Click();
        // An empty sound silences the button, so the two clicks leave a single entry in heard.
        button.Sound = "";
        button.Click();
        Assert.Equal("sounds/ui-click-forward.ogg", Assert.Single(heard).Clip.Name);
    }

    [Fact]
    public async Task Every_shipped_sound_can_be_played()
    {
        var clips = AudioLibrarySO.All().SelectMany(library => library._audioEntries).SelectMany(entry => entry.clip);
        // Clips that several tags share are decoded once. WhenAll passes on the exception of a
        // failed decode.
        await Task.WhenAll(clips.DistinctBy(clip => clip.Name).Select(clip => clip.Decode()));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Every_tag_in_the_code_has_a_sound()
    {
        // The source folder is looked for beside the content folder, so this test needs the source
        // tree on disk.
        var source = Path.Combine(Path.GetDirectoryName(Content.Folder)!, "src");
        var code = Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText);
        // The first pattern cuts out the stretch of a call that holds the tag, the second takes
        // the quoted words from it. A choice between two tags therefore yields both.
        var tags = code.SelectMany(text => Calls().Matches(text)).SelectMany(call => Texts().Matches(call.Value)).Select(text => text.Groups[1].Value).ToHashSet();
        // Without this, patterns that no longer match any call would let the test pass with
        // nothing checked.
        Assert.NotEmpty(tags);
        Assert.Equal([], tags.Where(tag => audio.GetClipsFromTag(tag).Length == 0));
    }

    /// <summary>What is played at once, and what the events of clips play.</summary>
    [GeneratedRegex("""(?<=(PlaySound|RepeatPlayOverTime)\()[^,;]*|(?<="PlaySound", )"\w+"|(?<=_isForwards \? )[^;]*""")]
    private static partial Regex Calls();

    /// <summary>
    /// Texts that start with a dollar sign are skipped, because their value is known only at run
    /// time.
    /// </summary>
    [GeneratedRegex("(?<!\\$)\"(\\w+)\"")]
    private static partial Regex Texts();
}
