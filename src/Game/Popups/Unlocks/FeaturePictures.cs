namespace Game.Popups;

/// <summary>The picture of each feature that a level opens, in its popup and on the road.</summary>
public static class FeaturePictures
{
    /// <summary>By a name of a <see cref="FeaturePanelPair"/>.</summary>
    public static string Of(string name) =>
        EventKinds.Listed.FirstOrDefault(kind => name == kind.Unlock!.PopupImage || name == kind.Unlock.RoadIcon)?.Emblem ?? OfOther(name);

    private static string OfOther(string name) => name switch
    {
        "popupUnlock_dailychallenge" or "icon_unlock_daily_challenge" => "objects/sun-with-face",
        "popupUnlock_classic" or "icon_unlock_classic" => "objects/handshake",
        "popupUnlock_achievements" or "icon_unlock_achievements" => "objects/trophy",
        "popupUnlock_chat_newtobiro" or "icon_unlock_chat" => "objects/speech-balloon",
        "icon_unlock_daily_reward" => "objects/wrapped-gift",
        "icon_unlock_name_change" => "objects/pencil",
        "icon_unlock_league" => "objects/globe-showing-europe-africa",
        "icon_unlock_garden" => "objects/sunflower",
        _ => "objects/unlocked",
    };
}
