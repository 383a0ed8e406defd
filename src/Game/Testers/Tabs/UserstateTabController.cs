/*
 * Shows the player's state as text and scrolls it by buttons. Wake joins both documents' update
 * events and the four buttons to their handlers. RefreshUserStateText rebuilds the whole text when
 * either document is updated or the tab is turned on, and the buttons all go through ScrollTo.
 */
using Game.Testers;
using MorlenConnector;

namespace KOV.Quintle.Debug;

/// <summary>The player's private document, following every write while it is in sight.</summary>
internal sealed class UserstateTabController : SceneComponent
{
    private const float PageShare = 0.9f;

    public required Text UserStateText { get; init; }

    public required ScrollView View { get; init; }

    public required Button ScrollToTopButton { get; init; }

    public required Button ScrollToBottomButton { get; init; }

    public required Button PageUpButton { get; init; }

    public required Button PageDownButton { get; init; }

    public void RefreshUserStateText()
    {
        // Updates come in while the tab is off too; they are skipped, and Enable catches up.
        if (IsOn)
        {
            UserStateText.Content = $"\n{Redacted.Json(WireJson.Write(UserStateUtil.Data))}\n";
            // The content must be as tall as the new text, so it is measured after that is set.
            View.Content.Box.Height = UserStateText.HeightAt(UserStateText.Box.Width);
        }
    }

    public void ScrollToTopClicked() => ScrollTo(0);

    public void ScrollToBottomClicked() => ScrollTo(View.Range.Y);

    /// <summary>
    /// Leaves a tenth of the old page in sight: a view 1000 high moves by 900.
    /// </summary>
    public void PageUpClicked() => ScrollTo(View.Scrolled.Y - PageShare * View.Box.Height);

    public void PageDownClicked() => ScrollTo(View.Scrolled.Y + PageShare * View.Box.Height);

    protected override void Wake()
    {
        UserStateUtil.PersistedData.OnUpdated += WhileAlive<QvPrivateUserStateData>(_ => RefreshUserStateText());
        UserStateUtil.PublicPersistedData.OnUpdated += WhileAlive<QvPublicUserStateData>(_ => RefreshUserStateText());
        ScrollToTopButton.Clicked += ScrollToTopClicked;
        ScrollToBottomButton.Clicked += ScrollToBottomClicked;
        PageUpButton.Clicked += PageUpClicked;
        PageDownButton.Clicked += PageDownClicked;
    }

    protected override void Enable() => RefreshUserStateText();

    private void ScrollTo(float place)
    {
        View.StopMoving();
        // Keeps a page step from running past either end.
        View.Scrolled = new Vector2(0, Math.Clamp(place, 0, View.Range.Y));
    }
}
