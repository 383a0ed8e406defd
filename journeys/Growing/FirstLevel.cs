/*
 * Starts a player with enough experience for level 2 and follows the popup to the road, where the
 * prize is claimed. Rung finds the level on the open road and serves both as a sign that the road
 * is there and as the thing to check. A kill after the claim shows that the unlocked level and the
 * gems were saved.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>Experience lifts a new player to level 2: the popup, the road, the claim, and what the level opens.</summary>
public sealed class FirstLevel : Journey
{
    public override void Play(Table table)
    {
        var robin = table.Join("Guest", new Prepared
        {
            Gems = 10,
            Document = data =>
            {
                // The experience is already counted and also waits as an unclaimed match reward,
                // so coming home tells of the new level without a match.
                data.TotalExp = data.CurrentExp = 50;
                data.ChangedNameFromGuest = false;
                data.UnclaimedMatchRewards.Add(new(EventCurrencies.XP, 50));
            },
        });
        robin.Until("the new level is told", () => robin.Reads("You reached level 2"));
        robin.Tap("LevelUpPopup/Continue");
        robin.Until("the road opens", () => Rung(2) != null);
        robin.Expect("the level is still locked", Rung(2)!.State == LadderItemState.Locked);

        robin.Tap(Rung(2)!.Card.ClaimButton.Object);
        // Ten gems from the start and 15 from the claim.
        robin.Until("the balance counts up", () => TopCurrencyBar.Instance!.GemsItem.Balance.Amount == 25);
        robin.Expect("it has dropped in", TopCurrencyBar.Instance!.AnimRoot.Box.Y == 0);
        robin.Expect("a tick has the button's place", Rung(2)!.Card is { Tick.Active: true, ClaimButton.Object.Active: false });
        robin.Tap("Road/Close");
        robin.Until("the player is asked for a name", () => robin.Sees("PickName") != null);

        robin = table.Join(dataFolder: table.Kill(robin));
        robin.Tap("LevelBar");
        robin.Until("the road opens again", () => Rung(2) != null);
        robin.Expect("tick and sum are still there", Rung(2)!.State == LadderItemState.Unlocked && Purse.Gems.Amount == 25);
    }

    /// <summary>
    /// Null while no road is open, which is what the waits for it rely on.
    /// </summary>
    private static LadderLevelItem? Rung(int level) => Find.First<ProgressionRoadSlide>()?.GetLadderItemForLevel(level);
}
