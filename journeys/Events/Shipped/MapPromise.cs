/*
 * Reads the playable round off the map before it is started, and afterwards holds the match's
 * header to it. A round has either a target or an opponent, and the empty target tells the two
 * apart.
 */
using Engine;
using Game.Rewards;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>What a journey's map says about the round that can be played.</summary>
internal sealed record MapPromise(int Round, string Target, string? Opponent, bool IsUnknown, EventReward? Prize)
{
    public static MapPromise Read(Player player)
    {
        var play = player.Sees("PlayRound")!;
        var look = play.Parent!.Get<JourneyNode>()!.Look;
        // The map counts from one and the configuration from zero, so a shown 3 becomes round 2.
        return new(
            int.Parse(look.NumberText.Content) - 1,
            look.Target.Active ? look.TargetText.Content : "",
            look.Opponent.Active ? look.OpponentAvatar.User?.DisplayName : null,
            look.Unknown.ActiveInScene,
            look.Prize.Object.Active ? look.Prize.Picture.Reward : null);
    }

    /// <summary>In the match that the map has led to.</summary>
    public void CheckMatch(Player player)
    {
        var header = MainCanvasScript.getInstance();
        var (solo, opponent) = (header.Solo, header.Opponent);
        if (Target != "")
        {
            player.Expect($"round {Round + 1} asks for {Target} points", solo.IsOn && solo.Target.Content == $"/ {Target}" && !opponent.IsOn);
        }
        else
        {
            var name = opponent.Name.Content;
            // An unknown opponent may have any name but an empty one; a known one must have the
            // name from the map.
            player.Expect($"{Opponent ?? "somebody"} waits in round {Round + 1}, and not {name}", opponent.IsOn && name != "" && (IsUnknown || name == Opponent));
        }
    }
}
