/*
 * Brings the home scene to the profile menu, the name change and the friend invitation, each found
 * by the name in its Sample attribute. Samples build on one another by plain calls: Menu leads to
 * Portraits and Typed, Typed to Missing, Suggested to Wheels and Wheels to Gift. A plain call
 * ignores the called method's attribute, so the scene, level and waiting time come from the sample
 * that was asked for.
 */
namespace Game.Social;

internal static class ProfileSamples
{
    [Sample("ProfileMenu", Scene = SceneNames.Home, Level = 12)]
    public static void Menu(Player robin)
    {
        robin.TakePortrait("fox");
        robin.Tap("Profile");
    }

    [Sample("ProfileMenuLocked", Scene = SceneNames.Home)]
    public static void Locked(Player robin)
    {
        UserStateUtil.Data.CompletedProgressionRoadTutorial = false;
        robin.Tap("Profile");
    }

    [Sample("PortraitPicker", Scene = SceneNames.Home, Level = 12)]
    public static void Portraits(Player robin)
    {
        Menu(robin);
        robin.Tap("ChangePortrait");
    }

    [Sample("NameTyped", Scene = SceneNames.Home, Level = 12)]
    public static void Typed(Player robin)
    {
        Menu(robin);
        robin.Tap("ChangeName");
    }

    [Sample("NameMissing", Scene = SceneNames.Home, Level = 12)]
    public static void Missing(Player robin)
    {
        Typed(robin);
        robin.Tap("Pencil");
        robin.Press(Key.Backspace);
        robin.Press(Key.Enter);
    }

    [Sample("NameSuggested", Scene = SceneNames.Home, Level = 2)]
    public static void Suggested(Player robin)
    {
        robin.TakePortrait("fox");
        UserStateUtil.Data.ChangedNameFromGuest = false;
        PopupManager.Instance!.ShowSuggestNameChangePopup();
    }

    [Sample("NameWheels", Scene = SceneNames.Home, Level = 2, Ready = 3)]
    public static void Wheels(Player robin)
    {
        Suggested(robin);
        robin.Tap("PickName");
    }

    [Sample("NameGift", Scene = SceneNames.Home, Level = 2, Ready = 0.6f)]
    public static void Gift(Player robin)
    {
        Wheels(robin);
        // The Ready time of Wheels doesn't apply when it is called from here, so the 3 seconds
        // have to pass before the tap.
        robin.Wait(3);
        robin.Tap("Wheels/Use");
    }

    [Sample("Invitation", Scene = SceneNames.Home, Level = 12)]
    public static void Invitation() => DynamicLinkCreator.Instance.CreateFriendLink("SocialTab");
}
