/*
 * Goes through the animation clips of every template and checks that their events are heard and
 * come in time. Players makes one template after another on the stage and hands out its clip
 * players, and both tests read the clips from there. The first looks for events without a handler,
 * the second for the single event that a named clip must have.
 */
using Engine;
using MatchMain;

namespace Game.Tests.Match;

/// <summary>The match waits for what happens in some animations. One that calls nobody, or never calls, would stop it.</summary>
public sealed class ClipEventTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_event_of_a_clip_reaches_a_component()
    {
        // The same clip can sit on several players, so a failure lists each complaint once, with
        // the object, the clip and the handler.
        var unheard =
            from player in Players()
            from clip in player.Clips
            from happening in clip.Events
            where ClipHandlers.Find(player.Object, happening) == null
            select $"{player.Object.Name}: {clip.Name} calls {happening.Handler}";

        Assert.Equal([], unheard.Distinct());
    }

    [Theory]
    [InlineData("RoundIntro_RoundOne", nameof(RoundIntroScript.AnimSecondSequenceReady), 1)]
    [InlineData("RoundIntro_RoundOne", nameof(RoundIntroScript.AnimationComplete), 3)]
    [InlineData("RoundIntro_RoundTwoPlus", nameof(RoundIntroScript.AnimSecondSequenceReady), 1)]
    [InlineData("RoundIntro_RoundTwoPlus", nameof(RoundIntroScript.AnimationComplete), 3)]
    [InlineData("PvpQuintle", nameof(CheerScript.BonusAnimFinished), 3.6)]
    [InlineData("SinglePlayerQuintle", nameof(CheerScript.BonusAnimFinished), 3.6)]
    [InlineData("SoloJourneysQuintle", nameof(CheerScript.BonusAnimFinished), 3.6)]
    [InlineData("OpponentBonus", nameof(OpponentBonusScript.BonusAnimFinished), 1.65)]
    [InlineData("quintleMeter_Hide", nameof(Meter.DeactivateAnimFinished), 0.6)]
    [InlineData("QuintleBoardDarkener_OFF", nameof(Darkener.FadeOutAnimFinished), 0.3)]
    [InlineData("ScoreLineGlow", nameof(ScoreLineGlow.GlowAnimFinished), 0.3)]
    public void An_awaited_clip_calls_in_time(string name, string handler, float latest)
    {
        // Players that share a clip count once. Single then fails if the clip is gone, or if two
        // different ones bear its name.
        var clip = Assert.Single(Players().SelectMany(player => player.Clips).Where(clip => clip.Name == name).Distinct());
        var happening = Assert.Single(clip.Events, happening => happening.Handler == handler);
        // The event must also lie at least 0.01 seconds before the end: a clip of 0.3 seconds has
        // to call by 0.29, even where 0.3 is allowed.
        Assert.InRange(happening.Time, 0, Math.Min(latest, clip.Length - 0.01f));
    }

    /// <summary>Of every screen and every piece of one.</summary>
    private IEnumerable<ClipPlayer> Players()
    {
        foreach (var template in Templates.Names.ToList())
        {
            var made = Templates.Make(template, game.Stage.Root)!;
            // Hidden pieces are included, since many clips belong to something that is shown only
            // later.
            foreach (var player in made.FindAll<ClipPlayer>(inactive: true).ToList())
            {
                // The template lives only until the next player is asked for after its last one,
                // so callers must use a player's object at once and not collect the players first.
                yield return player;
            }

            made.Destroy();
        }
    }
}
