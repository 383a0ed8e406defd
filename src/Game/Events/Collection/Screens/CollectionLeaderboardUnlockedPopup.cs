/*
 * Plays a padlock opening over the collection's scene shortly after the popup appears. CanBeShown
 * demands an active happening, and FirstShown relies on that when it reads the active content and
 * happening without checking for null.
 */
using Game.Events;

/// <summary>Says that the player has collected enough to be in the ranking.</summary>
public sealed class CollectionLeaderboardUnlockedPopup : PopUp
{
    public required CollectionScene Scene { get; init; }

    public required ClipPlayer Padlock { get; init; }

    public void TriggerPadlockAnimation()
    {
        Padlock.Play();
        AudioManager.instance?.PlaySound("LootboxUnlockCharacter");
    }

    public override bool CanBeShown() => CollectionEventMethods.Get().HasActiveHappening();

    protected override void FirstShown()
    {
        var collection = CollectionEventMethods.Get();
        Scene.Show(collection.GetActiveEventContent<CollectionEventContent>()!, collection.GetChestsWon(collection.GetActiveHappening()!));
        After(Motion.PopupIn * 2, TriggerPadlockAnimation);
    }
}
