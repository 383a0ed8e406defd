/*
 * Mixes seeded random input with sensible steps until enough matches have ended, then checks the
 * gems. Play takes turns between Fidget and CommonSense, while HasPlayedEnough collects the report
 * of each match it meets. CountPayment follows the wallet on the side, and its count must equal
 * the swaps and hints bought in those reports. At last the game is started again from its data, to
 * compare the balance with the service's.
 */
using System.Numerics;
using Base;
using Engine;
using Global;
using MatchMain;

namespace Journeys;

/// <summary>
/// Somebody who can't wait taps, drags and presses keys anywhere at any time. Whatever comes of it, matches can be played
/// to their end, and gems pay for nothing but help.
/// </summary>
public sealed class Impatience : Journey
{
    /// <summary>
    /// Keeps the reports of finished matches too, as the sum of helps at the end needs them all.
    /// </summary>
    private readonly HashSet<MatchReport> matches = [];
    private Player robin = null!;
    private SeededRandom luck = null!;
    /// <summary>
    /// The balance last heard of, against which CountPayment compares the next one.
    /// </summary>
    private long gems;
    private int payments;

    /// <summary>Another one taps elsewhere.</summary>
    public int Seed { get; init; } = 1;

    public int Matches { get; init; } = 1;

    public override void Play(Table table)
    {
        luck = new SeededRandom(Seed);
        robin = table.Join();
        // The condition also stores the balance, so CountPayment has a true one to compare with
        // from its first call.
        robin.Until("the service has told the balances", () => (gems = robin.Account.Gems) > 0);
        MoneyManager.getInstance().DiamondWalletData.OnUpdated += CountPayment;
        // Matches that can be left would pile up at home unfinished.
        new Hand(robin).PlayBot();
        var sense = new CommonSense(robin);
        for (var steps = 0; !HasPlayedEnough(); steps++)
        {
            // A limit for matches that get stuck: two matches may take 600 turns of fidgeting and
            // good sense.
            robin.Expect("matches end", steps < 300 * Matches);
            Fidget(luck.Range(0f, 5f));
            robin.Until("there is something to do", sense.GoOn);
        }

        // A payment for anything else, or a help that was paid twice, would make the two numbers
        // differ.
        var helps = matches.Sum(match => match.TotalSwapsBought + match.SwapsBoughtThisRound + match.TotalHintsBought);
        robin.Expect($"{payments} payments were for {helps} helps", payments == helps);
        robin.Wait(3);
        table.Leave(robin);
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Until("the next login", () => robin.Account.Root.IsLoggedIn);
        robin.Wait(1);
        robin.Expect($"the service has counted {gems} gems too, not {robin.Account.Gems}", robin.Account.Gems == gems);
    }

    private void CountPayment(BrastelApi.WalletData wallet)
    {
        // Counts falls, not gems: from 50 to 40 is one payment, from 40 to 60 none. The balance is
        // stored either way, so that a fall after a gain is noticed.
        payments += wallet.Amount < gems ? 1 : 0;
        gems = wallet.Amount;
    }

    private bool HasPlayedEnough()
    {
        // Add is true only for a report not met before, so each match gets its clock once.
        if (GameModel.getInstance().currentMatchReport is { } match && matches.Add(match))
        {
            SetClock(match);
        }

        return matches.Count(match => match.CompletionType != CompletionType.incomplete) >= Matches;
    }

    /// <summary>As in events, some matches have to be quick.</summary>
    private void SetClock(MatchReport match)
    {
        // Only a bot match that is still at its intro and has no round yet, so that no running
        // match changes its rules.
        if (robin.Stage.Scenes.Active == SceneNames.MatchIntro && match is { Opponent: OpponentType.Bot, RoundData1.Count: 0 })
        {
            // The new match is already in the count. With seed 1 the first gives (1 + 1) % 3 = 2,
            // the next 0, then 1, so the kinds take turns.
            match.TimeLimitType = (TimeLimitTypes)((Seed + matches.Count) % 3);
            match.TimeLimit = match.TimeRemaining = match.TimeLimitType == TimeLimitTypes.Round ? 10 : 60;
        }
    }

    private void Fidget(float seconds)
    {
        for (var end = Clock.Current.GameTime + seconds; Clock.Current.GameTime < end;)
        {
            // The upper end is left out, so 0 to 9 come up. Cases that share a branch make it
            // twice as likely.
            switch (luck.Range(0, 10))
            {
                case 0:
                    robin.Press(Key.Escape);
                    break;
                case 1:
                    robin.Tap(Anywhere());
                    break;
                case 2 or 3:
                    TapTwice(Any<Clickable>());
                    break;
                case 4 or 5:
                    robin.Tap(Any<TileSprite>());
                    break;
                case 6:
                    TapTwice(Any<TileSprite>());
                    break;
                case 7:
                    robin.Drag(Any<TileSprite>(), Anywhere(), luck.Range(0f, 0.5f));
                    break;
                case 8:
                    robin.Drag(Anywhere(), Anywhere(), luck.Range(0f, 0.3f));
                    break;
                case 9:
                    LookAway();
                    break;
            }

            // The range starts below zero, so that many actions follow the last one without a
            // pause.
            robin.Wait(luck.Range(-0.2f, 0.3f));
        }
    }

    private void TapTwice(Vector2 place)
    {
        robin.Tap(place);
        robin.Tap(place);
    }

    /// <summary>Goes to another window, with or without a finger on a tile, and sometimes hides this one.</summary>
    private void LookAway()
    {
        // The finger isn't lifted here, so the focus goes while the press is still on.
        robin.Stage.Input.Press(Any<TileSprite>());
        robin.Stage.Input.Move(Anywhere());
        robin.Wait(luck.Range(-0.2f, 0.2f));
        robin.Stage.Focus(false);
        // One time in two. The pause lies between losing and regaining the focus, the same order
        // as when the table puts a player to sleep and wakes them.
        if (luck.Range(0, 2) == 0)
        {
            robin.Stage.Pause(true);
            robin.Stage.Pause(false);
        }

        robin.Stage.Focus(true);
    }

    /// <summary>
    /// The canvas has its origin in the middle, so both axes run from minus half to plus half.
    /// </summary>
    private Vector2 Anywhere() =>
        new(luck.Range(-Stage.Width / 2, Stage.Width / 2), luck.Range(-Stage.Height / 2, Stage.Height / 2));

    /// <summary>The middle of one that is on the screen, whatever lies above it.</summary>
    private Vector2 Any<T>() where T : SceneComponent
    {
        var all = robin.Stage.Root.FindAll<T>().Where(component => component.Object.ActiveInScene).ToList();
        // Where none is active, as with tiles outside a match, any point will do, so callers
        // always get a place.
        return all.Count == 0 ? Anywhere() : all[luck.Range(0, all.Count)].Box.CanvasMiddle;
    }
}
