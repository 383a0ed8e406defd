/*
 * Builds the frame that campaign popups share, and hands its pieces to the offer that drives them.
 * Begin places title, timer, rewards, subtitle and description, WithButtons or WithLater adds the
 * buttons, and Parts returns the same objects as OfferParts, so what the offer writes shows up in
 * the built tree. One instance therefore serves one popup, and all these calls must go to it.
 */
namespace Game.Campaigns;

/// <summary>What the popups of offers share: a title and the time left on their art, words and buttons below it.</summary>
internal sealed class OfferLook
{
    private readonly Text title = new() { Font = Fonts.ArtTitle, ShrinkTo = 0.6f };
    private readonly Text subtitle = new() { Font = Fonts.Subheading };
    private readonly Text description = new();
    private readonly CountdownChip timer = new(TimeBy.Server, "time_ends_in");
    private readonly Button reject = Buttons.Later();
    private readonly SceneObject rewards = new("Rewards");

    public Button Accept { get; } = new()
    {
        Kind = ButtonKind.Quiet,
        Font = Fonts.ButtonLarge,
        IconSize = 56,
        IconGap = 10,
        Text = { ShrinkTo = 0.6f },
    };

    /// <summary>Rays and the rest are placed from the art's upper left corner.</summary>
    public static SceneObject Rays(float middleY) => new("Rays", Box.Around(new(308, middleY), 900)) { new Rays() };

    public static SceneObject Rows() =>
        new("Offers", Box.Sized(PopupBuilder.TextWidth + 24, 0)) { new Column { Spacing = 14, FitsHeight = true } };

    /// <param name="arrange">Null for a popup whose rows hold the goods.</param>
    public OfferParts Parts(Func<IReadOnlyList<EventReward>, IEnumerable<SceneObject>>? arrange = null) => new()
    {
        Title = title,
        Subtitle = subtitle,
        Description = description,
        Timer = timer.Countdown,
        Accept = arrange == null ? null : Accept,
        Reject = reject,
        RewardsContainer = rewards,
        ArrangeRewards = arrange,
    };

    /// <summary>
    /// The timer's offset follows the art's height, 130 for 490 and 50 for 330, which keeps it
    /// equally far from the edge.
    /// </summary>
    public PopupBuilder Begin(Drawable ground, float height, params IEnumerable<SceneObject> things) => new PopupBuilder()
        .Close()
        .Art(
            ground,
            height,
            [
                .. things,
                rewards,
                new SceneObject("Title", Box.At(114, 16, 388, 70)) { title },
                new SceneObject("Timer", Box.Sized(260, 46, 0, height / 2 - 115)) { timer },
            ])
        .Add(new SceneObject("Subtitle", Box.Sized(PopupBuilder.TextWidth, 40)) { subtitle }, gap: 20)
        .Body(description, gap: 18);

    /// <summary>
    /// Only for a popup whose Parts get an arrange function. Without one Parts withholds Accept,
    /// and the button would be left without words or a click handler.
    /// </summary>
    public PopupBuilder WithButtons(PopupBuilder popup) =>
        WithLater(popup.Add(new SceneObject("Accept", Box.Sized(420, 120)) { Accept }, gap: 30));

    public PopupBuilder WithLater(PopupBuilder popup) => popup.SmallButton(reject);
}
