/*
 * Drives two games at one table to check that Robin's changed picture also reaches Kim's friends
 * list. Robin's side runs through profile, picker and upload, and Kim's side is read by the local
 * function KimSees. ImageUploader.StoredAddress links the two: Kim looks after it has been filled,
 * and again after it is empty.
 */
using Engine;
using Game.Widgets;
using Global;

namespace Journeys;

/// <summary>A photo from the disk becomes the player's picture for everybody, until it is removed.</summary>
public sealed class ShowYourFace : Journey
{
    public override void Play(Table table)
    {
        var (me, other) = (Duellist.Join(table, "Robin"), Duellist.Join(table, "Kim"));
        var (robin, kim, robinsId) = (me.Player, other.Player, me.Id);
        var (file, photo) = (Path.Combine(table.Folder, "me.png"), Portrait.AsPicture("owl").Cut(900, 500));
        robin.Enter();
        // The path is set once and serves both choices, so whatever was written to the file last,
        // text or PNG, is what ChoosePhoto gets.
        PicturePicker.Current.NextChoice = file;

        robin.Tap("Profile");
        robin.Tap("ChangePortrait");
        File.WriteAllText(file, "no picture");
        robin.Tap("ChoosePhoto");
        robin.Until("a broken file is told", () => robin.Reads("Your picture couldn’t be changed"));
        robin.Press(Key.Escape);

        File.WriteAllBytes(file, photo.ToPng());
        robin.Tap("ChoosePhoto");
        robin.Expect("it shows at once", robin.Sees("Profile").Shows(photo) && robin.Sees("OwnPicture/Chosen") != null);
        robin.Tap("Portraits/Use");
        robin.Until("it has arrived", () => ImageUploader.StoredAddress != "");
        kim.Enter();
        FriendsListController.Instance.SendFavouriteRequestDynamicLink(robinsId, "Search");
        KimSees(photo);

        robin.Tap("Profile");
        robin.Tap("RemovePicture");
        robin.Expect("it is gone at once", robin.Sees("Profile").Shows(Faces.Guest));
        robin.Until("for the service too", () => ImageUploader.StoredAddress == "");
        KimSees(Faces.Guest);

        void KimSees(PictureFile picture)
        {
            // Enter makes Kim's game the current one. Until here it was Robin's, and the static
            // instances below would be those of Robin's game.
            kim.Enter();
            FriendsListController.Instance.RefreshFriendsList();
            Default.TabsScript.getInstance()!.Open(HomeTab.friends);
            kim.Until("Kim sees the same", () => kim.Stage.Root.FindAll<FriendTileItem>().Any(card => card.Object.Shows(picture)));
        }
    }
}
