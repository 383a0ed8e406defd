/*
 * Follows two promotion cards in turn, the first to a poster that is dismissed and the second to
 * the other game's page, then checks the service's log for both. BringCardToFront and
 * AwaitPictures are open to other journeys too. Both wait through AwaitDownload, which spins up to
 * 20 real milliseconds whenever the pictures aren't there yet, because game time may run ahead of
 * the download.
 */
using Engine;
using Kov.Core.CrossPromo;

namespace Journeys;

/// <summary>Robin looks at another game of ours and closes it, is left in peace for a while, and later follows the next.</summary>
public sealed class OtherGame : Journey
{
    private const string Card = nameof(TenYrBanner);

    public static void BringCardToFront(Player player)
    {
        player.Until("the carousel has a card for another game", () => Find.First<TenYrBanner>(inactive: true) != null);
        // The search takes in inactive cards, so the card is found before the carousel has turned
        // to it. The snap below then brings it to the front.
        var card = Find.First<TenYrBanner>(inactive: true)!;
        AwaitDownload(player, () => card.Art.File != null);
        Find.First<ScrollSnapNew>()!.SnapToBanner(card);
        player.Wait(1);
    }

    /// <summary>
    /// Without an interstitial the pattern simply doesn't match, so the wait goes on until the
    /// poster exists and has both its pictures.
    /// </summary>
    public static void AwaitPictures(Player player) =>
        AwaitDownload(player, () => Find.First<Interstitial>() is { CreativeImage.File: not null, OverlayImage.File: not null });

    public override void Play(Table table)
    {
        table.ShowsOtherGames = true;
        var robin = table.Join(prepared: new() { Level = 3 });
        BringCardToFront(robin);
        robin.Tap(Card + "/Action");
        AwaitPictures(robin);
        robin.Picture("poster");
        robin.Expect("the game with the largest share comes first, and is said to be made up", robin.Reads("radish home. A made-up game"));
        robin.Press(Key.Escape);
        robin.Until("the card is gone for now", () => robin.Sees("Interstitial") == null && Find.First<TenYrBanner>(inactive: true) == null);

        table.Skip(TimeSpan.FromMinutes(31));
        // Robin leaves the game and returns once the 31 minutes are over, before a card is looked
        // for again.
        robin.Stage.Pause(true);
        robin.Stage.Pause(false);
        BringCardToFront(robin);
        robin.Tap(Card + "/Action");
        robin.Tap("TakeALook");
        // The first poster was for the radish game, so an address with that word would mean that
        // the same game came twice.
        robin.Expect("another game's page is open", Links.Current.Opened is { } page && page.Contains("/pages/") && !page.Contains("radish"));

        var events = ServiceLog.Of(robin).FindAll(entry => entry.Name.StartsWith("Crosspromo"));
        // The list pattern asks for exactly four events in this order. The last is held by its id
        // alone, whatever its name: it must share the second show's id, as the dismissal shares
        // the first's.
        robin.Expect(
            "the service knows of both, each under an id of its own",
            events is [{ Name: "CrosspromoShow" } one, { Name: "CrosspromoDismiss" } closed, { Name: "CrosspromoShow" } two, var followed]
            && one["linkId"] == closed["linkId"] && two["linkId"] == followed["linkId"] && one["linkId"] != two["linkId"]);
    }

    /// <summary>Pictures come in real time, however fast the game's runs.</summary>
    private static void AwaitDownload(Player player, Func<bool> isThere) =>
        player.Until("the pictures have come", () => isThere() || SpinWait.SpinUntil(isThere, 20), seconds: 30);
}
