/*
 * Serves two uses, told apart by the optional parts. In a list it has a bar and shows the player's
 * own count, which TweenToCurrentProgress can animate. In flight it stands for one copy: it moves
 * to a row card or to the wallet, reports its arrival and destroys itself.
 */
using Game.Collections;
using KOV.Framework.UI;

namespace KOV.Quintle.Popups;

/// <summary>A small flat card: one that flies, or with a bar one in a list.</summary>
public sealed class TileCardController2D_Simple : TileCardController
{
    private const float FlightVolume = 0.35f;

    public required FlatCard Face { get; init; }

    public SceneObject? CompletedImage { get; init; }

    public ProgressBar? TileProgressBar { get; init; }

    /// <summary>The other side of a spare card.</summary>
    public SceneObject? Coin { get; init; }

    /// <summary>Counts on to what the player has now.</summary>
    public void TweenToCurrentProgress()
    {
        // CurrentAmount still holds the count shown last, so the difference is what has been won
        // since then.
        var (count, threshold) = Collected;
        if (count != CurrentAmount)
        {
            // The fill glides while the label counts in whole copies: at 2.6 of 5 the bar is 52%
            // full and reads "2/5". ShowProgress then stores the new count and swaps the bar for
            // the tick if the card is complete.
            Object.Count(CurrentAmount, count, 1, now => TileProgressBar?.SetProgress(now / threshold, (int)now, threshold))
                .Then(ShowProgress);
        }
    }

    /// <summary>Flies into the row, counts there, and is gone.</summary>
    /// <param name="remaining">The copies that will follow it from the same card.</param>
    public void GoToTargetAndIncrement(int remaining, TileCardController2D target, float seconds, CardPace pace)
    {
        // Growth ends just before the landing, so the card has the target's size when it is
        // replaced: from 100 wide to a target of 150 is a scale of 1.5.
        Object.ScaleTo(target.Box.Width / Box.Width, seconds - 0.01f);
        // Half a sine wave tilts the card to -10 midway and brings it back upright for the
        // landing.
        Object.Count(0, MathF.PI, seconds, swing => Box.Angle = -10 * MathF.Sin(swing));
        // The target swells no later than halfway through the flight: with 0.3 s of flight and a
        // pace of 0.5 s, it starts at 0.15 s.
        After(Math.Min(pace.Activate2DCardTime, seconds / 2), () => Announce(target));
        // The two cards have different parents, so the target's middle is converted from the
        // canvas into this card's parent.
        Object.MoveTo(Object.Parent!.Box.FromCanvas(target.Box.CanvasMiddle), seconds).With(Ease.InSine).Then(() =>
        {
            AudioManager.instance?.PlaySound("LootBoxItemGetCard", AudioSourceChannel.Secondary, FlightVolume);
            target.Receive();
            if (target.IsComplete || remaining == 0)
            {
                // The delay runs on the target, because this card is destroyed right after.
                target.After(pace.FadeOutCardDelayTime, () => Release(target, withSound: true));
            }
            Object.Destroy();
        });
    }

    /// <summary>Counts in the row without a flight.</summary>
    public void JustIncrement(int remaining, TileCardController2D target)
    {
        // Does the same steps as a flight but all at once, without a delay or sounds.
        Announce(target);
        target.ModifyCurrentAmount(1);
        if (target.IsComplete || remaining == 0)
        {
            Release(target, withSound: false);
        }
        Object.Destroy();
    }

    /// <summary>Flies through these places, and turns into a coin on the way.</summary>
    public void GoToWallet(float seconds, params Vector2[] way)
    {
        Object.ScaleTo(0.45f, seconds);
        // The sign of turn picks the side and its size the width: -0.25 shows the face at half
        // width, 0 is edge-on, and from 0.5 the coin is at full width. Only a card built with a
        // Coin can take this path.
        Object.Count(-1.6f, 1.4f, seconds, turn =>
        {
            (Face.Object.Active, Coin!.Active) = (turn < 0, turn >= 0);
            Face.Box.Scale = Coin.Box.Scale = new(Math.Min(1, Math.Abs(turn) * 2), 1);
        });
        Object.MoveThrough(seconds, way).With(Ease.InOutSine).Then(() =>
        {
            AudioManager.instance?.PlaySound("LootBoxItemGetCard", AudioSourceChannel.Secondary, FlightVolume);
            Object.Destroy();
        });
    }

    protected override void InitCard()
    {
        Face.Show(CardData);
        Coin?.Active = false;
        ShowProgress();
    }

    /// <summary>
    /// Several copies can be on their way to one target; the check keeps later ones from starting
    /// the swell again.
    /// </summary>
    private static void Announce(TileCardController2D target)
    {
        if (!target.Active)
        {
            target.PlayAnimFadeIn();
        }
    }

    /// <summary>
    /// An incomplete card just shrinks back into the row. A complete one gets its tick, and the
    /// sound only after a flight.
    /// </summary>
    private static void Release(TileCardController2D target, bool withSound)
    {
        if (!target.IsComplete)
        {
            target.PlayAnimFadeOut();
            return;
        }

        target.PlayAnimFadeOutCompleted();
        if (withSound)
        {
            AudioManager.instance?.PlaySound("CardPackPopup_CardComplete");
        }
    }

    /// <summary>
    /// A card without a bar skips this and keeps its amount as it is. With one, exactly one of bar
    /// and tick is visible: at 4 of 5 the bar, at 5 of 5 the tick.
    /// </summary>
    private void ShowProgress()
    {
        if (TileProgressBar != null)
        {
            var (count, threshold) = Collected;
            SetCurrentAmount(count);
            TileProgressBar.SetProgress(count, threshold);
            TileProgressBar.Object.Active = count < threshold;
            CompletedImage?.Active = count >= threshold;
        }
    }
}
