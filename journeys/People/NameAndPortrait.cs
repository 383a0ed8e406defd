/*
 * Changes the portrait and then the name of a guest, and ends with a challenge on which a friend
 * must see both. The name is set three ways: spun on the wheels, refused, and typed with signs
 * that are dropped. Gems are compared after the first and the last, because the gift belongs to
 * the first change alone. Chosen, Rename and Write hold the steps that are repeated.
 */
using System.Numerics;
using Engine;
using Global;

namespace Journeys;

/// <summary>A guest picks a portrait that a friend sees too, spins a name, gets the gift once, and tries a name that won't do.</summary>
public sealed class NameAndPortrait : Journey
{
    public override void Play(Table table)
    {
        // Starting with 20 gems and a name that counts as unchanged makes the gift due; it brings
        // the sum to 30.
        var guest = Duellist.Join(table, "Guest", Duellist.Prepared with { Gems = 20, Document = data => data.ChangedNameFromGuest = false });
        var (robin, kim) = (guest.Player, Duellist.Join(table, "Kim"));

        robin.Tap("Profile");
        robin.Tap("ChangePortrait");
        robin.Wait(0.5f);
        // Both are read before the drag, since the tap is aimed from the strip's middle and the
        // new choice is compared with the first.
        var (strip, first) = (robin.Sees("Strip")!.Box.CanvasMiddle, Chosen(robin));
        robin.Drag(strip + new Vector2(200, 0), strip - new Vector2(200, 0));
        robin.Wait(0.5f);
        robin.Tap(strip + new Vector2(146, 0));
        var chosen = Chosen(robin);
        robin.Expect("another one is chosen", chosen != first);
        robin.Tap("Portraits/Use");
        robin.Until("the header has it", () => robin.Sees("Profile").Shows(chosen) && ImageUploader.StoredAddress != "");

        Rename(robin);
        robin.Tap("SpinAName");
        robin.Wait(0.5f);
        var wheels = robin.Sees("Wheels")!.Get<RandomNamePanel>()!;
        robin.Expect("no name can be taken while the wheels turn", !wheels.UseButton.Interactable);
        robin.Tap("SpinRight");
        // The button is out of sight while the wheels turn, so its return tells that they have
        // stopped.
        robin.Until("both stand", () => robin.Sees("SpinRight") != null);
        var left = wheels.Left.Section;
        // Finds the word one row under the middle, at -70 give or take less than 1: -69.6 counts,
        // -72 doesn't. Single throws if no row or more than one fits.
        var below = left.NameItems.Single(row => Math.Abs(row.CurrentY + 70) < 1).Text.Content;
        // Dragging up by 80 carries that row past the 70 it needs, and the pause lets the wheel
        // settle. The right wheel isn't touched, so just the first half of the name changes.
        robin.Drag(left.Box.CanvasMiddle, left.Box.CanvasMiddle + new Vector2(0, 80));
        robin.Wait(0.3f);
        robin.Expect("the word that was dragged up counts", wheels.Name == below + wheels.Right.Section.GetClosestToCenterItem().Text.Content);
        robin.Tap("Wheels/Use");
        robin.Until("the name is greeted", () => robin.Reads($"Hello, {wheels.Name}!"));
        robin.Tap("Gift/Claim");
        robin.Until("the gems have come", () => !PopupManager.IsPopupOpen && robin.Account.Gems == 30);

        Rename(robin);
        Write(robin, "shit");
        robin.Until("it is refused", () => robin.Reads("That name isn’t allowed"));
        robin.Press(Key.Escape);
        robin.Until("the field is empty", () => robin.Sees("NameMissing") != null);
        // The brackets and the exclamation mark are dropped; letters, space and digit stay, which
        // gives "Zoë 2" before the '#'.
        Write(robin, "<Zoë> 2!");
        robin.Until("the picker closes", () => !PopupManager.IsPopupOpen);
        robin.Expect("a second name earns nothing", robin.Account.PlayerName!.StartsWith("Zoë 2#") && robin.Account.Gems == 30);

        guest.Challenge(kim.Id);
        kim.Player.Until("Kim sees face and name", () => kim.Player.Sees("ChallengeCard").Shows(chosen) && kim.Player.Reads("Zoë 2"));
    }

    /// <summary>
    /// Goes from the mark on the chosen portrait up to the banner that holds it. The picker must be
    /// open, or there is no mark to start from.
    /// </summary>
    private static PictureFile Chosen(Player player) => player.Sees("Chosen")!.FindAbove<AvatarPickerBanner>()!.AvatarData!.AvatarSprite;

    private static void Rename(Player player)
    {
        player.Tap("Profile");
        player.Tap("ChangeName");
    }

    /// <summary>
    /// Doesn't wait for an outcome, because a name may be taken or refused; the caller waits for
    /// the one it expects.
    /// </summary>
    private static void Write(Player player, string name)
    {
        player.Tap("Pencil");
        player.Type(name);
        player.Press(Key.Enter);
    }
}
