/*
 * Follows a player's picture, and the menu and gifts around it, from the choice on the device to
 * the address the account stores. Except for the test of the photo format, each test lets players
 * join the shared QuickTable, acts on the game's singletons or taps by tag, and then waits with
 * Until or Wait for what the service sends back. Stopping the service, killing the game and
 * joining again with the returned data folder show what outlives a break. An empty
 * ImageUploader.StoredAddress stands for an account without a picture, so several tests compare
 * that address as well as the face on screen.
 */
using Base;
using BrastelApi;
using Engine;
using Game.Widgets;
using Global;
using Journeys;
using MorlenConnector;
using SkiaSharp;

namespace Game.Tests.Social;

public sealed class ProfileTests : IDisposable
{
    private readonly QuickTable table = new();

    public void Dispose() => table.Dispose();

    /// <summary>The mark lies in the upper left corner of the middle square, as the file stores it.</summary>
    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(2, 1, 0)]
    [InlineData(3, 1, 1)]
    [InlineData(4, 0, 1)]
    [InlineData(5, 0, 0)]
    [InlineData(6, 1, 0)]
    [InlineData(7, 1, 1)]
    [InlineData(8, 0, 1)]
    public void A_photo_comes_out_upright_and_square(byte orientation, int right, int down)
    {
        using var world = new World().Enter();
        // The middle square of 1000 by 500 spans x from 250 to 750, so a mark at 250, 0 touches
        // its upper left corner. Cut to 256 pixels, the 50 pixel mark shrinks to about 25.
        var jpeg = new PictureFile(new SKSize(1000, 500), canvas => canvas.DrawRect(250, 0, 50, 50, new SKPaint())).ToJpeg();
        // The stated length 34 counts all bytes of the array but the first two, so it must change
        // along with the content.
        byte[] exif = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0, 0, 0, 0, 0];

        // The segment goes in right behind the first two bytes of the JPEG, which have to stay in
        // front.
        using var square = SKBitmap.Decode(PictureFile.TryDecode([.. jpeg[..2], .. exif, .. jpeg[2..]])!.Cut(256, 256).ToPng());

        // Each probe lies 5 pixels from an edge, well within the mark: orientation 6 has right 1
        // and down 0 and so reads pixel 250, 5. The range up to 20 leaves room for what JPEG
        // compression does to black.
        Assert.InRange(square.GetPixel(5 + right * 245, 5 + down * 245).Red, 0, 20);
    }

    [Fact]
    public void What_the_service_does_not_take_is_undone_and_told()
    {
        // The fox is in place before the trouble starts, so there is a picture to return to.
        var robin = Duellist.Join(table, "Robin").Player;
        robin.TakePortrait("fox");
        robin.Wait(0.1f);
        robin.Tolerate("");

        // The service expects one portrait at a time, so another upload takes the place of this one.
        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture("owl"));
        // No time has passed since the upload began, so the owl is shown before the service can
        // have answered.
        Assert.True(robin.Sees("Profile").Shows(Portrait.AsPicture("owl")));
        Brastel.Instance!.QueueExecutor.QueueRequest(new RequestUserImageUpload(), null);
        Brastel.Instance.QueueExecutor.QueueRequest(new RequestUserImageUpload(), null);

        robin.Until("it is told", () => robin.Reads("Your picture couldn’t be changed"));
        // After the refusal the earlier picture returns, not the guest's face.
        Assert.True(robin.Sees("Profile").Shows(Portrait.AsPicture("fox")));
    }

    [Fact]
    public void The_guide_opens_the_menu_to_point_at_the_statistics()
    {
        var robin = Duellist.Join(table, "Robin").Player;
        // The same hint is asked for twice with nothing but the network changed in between, so the
        // first refusal can only come from the missing network.
        UserStateUtil.Data.SetHandyHintData(TutorialTerms.HINT_VIEW_STATS, "currentLevel", 0);
        App.Current.NetworkReachable = false;
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_VIEW_STATS, 1000, true, true, UserStateUtil.Data);
        Assert.False(TutorialManager.Instance.IsHandyHintRunning);

        App.Current.NetworkReachable = true;
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_VIEW_STATS, 1000, true, true, UserStateUtil.Data);
        robin.Tap(TutorialTerms.TAG_AREA_STATS_BUTTON);
        // Both are awaited together, because a page that opens behind a menu left open would not
        // do.
        robin.Until("the page is open, and the menu closed", () => SlidesScript.IsSlideOpen && robin.Sees("ProfileDropDown") == null);
    }

    [Fact]
    public void Of_two_pictures_in_a_row_the_second_stays()
    {
        var robin = Duellist.Join(table, "Robin").Player;

        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture("fox"));
        // The second upload starts without a pause, while the first is still under way.
        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture("owl"));
        robin.Wait(0.2f);
        // The refresh makes the home screen draw the profile again, which would bring out the fox
        // if it were still held anywhere there.
        HomeScreen.getInstance()!.RefreshProfile();

        Assert.True(robin.Sees("Profile").Shows(Portrait.AsPicture("owl")));
        // The upload that was overtaken must not be reported to the player as a failure.
        Assert.False(PopupManager.IsPopupOpen);
    }

    /// <summary>
    /// The pair false, true is left out because the game is killed only in the branch where the
    /// service is away.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void Who_removes_a_picture_that_is_still_on_its_way_has_none(bool isServiceAway, bool isKilled)
    {
        var robin = Duellist.Join(table, "Robin").Player;
        robin.TakePortrait("fox");
        // The tap opens the menu, without which no ProfileDropDown would be found for the removal
        // further down.
        robin.Tap("Profile");
        if (isServiceAway)
        {
            table.StopService();
        }

        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture("owl"));
        // With the service there, the removal follows the upload at once; without it, the upload
        // has half a second to run into the silence.
        robin.Wait(isServiceAway ? 0.5f : 0);
        Find.First<ProfileDropDown>()!.DeleteAvatar();
        if (isServiceAway)
        {
            // The kill comes before the service returns, so the removal can reach the account only
            // by way of the data folder that Kill hands back.
            var left = isKilled ? table.Kill(robin) : null;
            table.StartService();
            robin = isKilled ? Duellist.Join(table, "Robin", dataFolder: left).Player : robin;
        }

        robin.Until("the account has none", () => ImageUploader.StoredAddress == "", 60);
        // Two more seconds give a late upload the chance to bring the owl back, which the checks
        // below would notice.
        robin.Wait(2);
        Assert.True(robin.Sees("Profile").Shows(Faces.Guest));
        Assert.Equal(("", false), (ImageUploader.StoredAddress, PopupManager.IsPopupOpen));

        robin.Tap("Profile");
        robin.Wait(1);
        // Without a picture the menu has nothing to remove and leaves the entry out.
        Assert.Null(robin.Sees("RemovePicture"));
    }

    [Fact]
    public void A_picture_that_was_chosen_without_the_service_is_there_after_the_next_start()
    {
        var robin = Duellist.Join(table, "Robin").Player;
        robin.TakePortrait("fox");
        var former = ImageUploader.StoredAddress;
        table.StopService();
        // The game is killed right after the choice, so the owl has to be in the data folder by
        // then.
        ImageUploader.Instance.UploadTextureDirectly(Portrait.AsPicture("owl"));

        robin = table.Join("Robin", dataFolder: table.Kill(robin));
        robin.Until("it is shown", () => robin.Sees("Profile") != null, 60);
        // This face is filled from the local display user, a second way to the picture beside the
        // home screen.
        var inMatches = new Portrait();
        inMatches.Show(LocalProfileManager.Instance.GetLocalDisplayUser());
        SceneObject?[] places = [robin.Sees("Profile"), new SceneObject("Face") { inMatches }];
        // The comparison is made before the service starts, so neither place can have the owl from
        // there.
        var isShown = Array.TrueForAll(places, place => place.Shows(Portrait.AsPicture("owl")));
        table.StartService();

        Assert.True(isShown);
        // The address differs from the fox's once the kept picture has been sent.
        robin.Until("the account has it", () => ImageUploader.StoredAddress != former, 60);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_gift_for_a_first_name_is_paid_also_when_it_or_the_game_is_closed(bool isKilled)
    {
        // The account starts with 0 gems, so the 10 awaited at the end are the gift alone.
        var robin = Duellist.Join(table, "Guest", Duellist.Prepared with { Gems = 0, Document = data => data.ChangedNameFromGuest = false }).Player;
        FeatureUnlocks.SuggestName();
        robin.Tap("PickName");
        robin.Wait(3);
        robin.Tap("Wheels/Use");
        robin.Until("the gift is shown", () => robin.Sees("Gift/Claim") != null);

        // Neither branch taps Gift/Claim: the game ends with the window open, or Escape closes it.
        if (isKilled)
        {
            robin = table.Join(robin.Name, dataFolder: table.Kill(robin));
        }
        else
        {
            robin.Press(Key.Escape);
        }

        robin.Until("the gems have come", () => robin.Account.Gems == 10);
        Assert.True(UserStateUtil.Data.ChangedNameFromGuest);
    }

    [Fact]
    public void A_newcomer_is_given_a_portrait()
    {
        var newcomer = table.JoinAsNewcomer();
        newcomer.Tap("AcceptTerms");

        // The test chooses no picture itself, so an address can only come from the one the game
        // gives.
        newcomer.Until("the account has a picture", () => ImageUploader.StoredAddress != "");
    }
}
