/*
 * Shows one rival's badges at a time in a fixed row of places, with two buttons to switch sides.
 * Show stores both sets and draws the side last chosen, so new data doesn't flip the switch back.
 * A tap goes to ToggleBadges, which changes showsYours, lets Display refill the places, then
 * slides the knob and unfolds the pictures.
 */
namespace Game.Statistics;

/// <summary>The three badges of one of two rivals, with a switch between them.</summary>
public sealed class BadgeShelf : SceneComponent
{
    private const float SlideSeconds = 0.16f;
    private const float FlipsApart = 0.06f;

    private (RivalryBadgeInfo[] Yours, RivalryBadgeInfo[] Theirs) badges = ([], []);
    private bool showsYours = true;
    private bool wasToggled;

    public required Clickable YoursButton { get; init; }

    public required Clickable TheirsButton { get; init; }

    public required Panel Knob { get; init; }

    public required IReadOnlyList<(Picture Picture, Text Name, Text Level, Bar Progress)> Places { get; init; }

    public void Show(RivalryBadgeInfo[] yours, RivalryBadgeInfo[] theirs)
    {
        badges = (yours, theirs);
        Display();
    }

    public void ToggleBadges(bool yours)
    {
        // Only the first tap is reported, and it counts even when it is on the side already shown.
        if (!wasToggled)
        {
            wasToggled = true;
            AnalyticsInterface.Instance.OnToggleRivalButton();
        }

        if (yours == showsYours)
        {
            return;
        }

        showsYours = yours;
        AudioManager.instance?.PlaySound("UIClickForward");
        Display();
        Knob.Object.MoveTo((yours ? YoursButton : TheirsButton).Box.Position, SlideSeconds).With(Ease.OutQuad);
        foreach (var (place, box) in Places.Select(badge => badge.Picture.Box).Index())
        {
            // No width hides the new picture until its turn: places 0, 1 and 2 start to unfold
            // after 0, 0.06 and 0.12 seconds.
            box.Scale = new(0, 1);
            Object.Count(0, 1, Motion.PopupIn, wide => box.Scale = new(wide, 1)).With(Ease.OutBack).Delay(FlipsApart * place);
        }
    }

    protected override void Wake()
    {
        YoursButton.Clicked += () => ToggleBadges(yours: true);
        TheirsButton.Clicked += () => ToggleBadges(yours: false);
    }

    private void Display()
    {
        var side = showsYours ? PeopleColours.You : PeopleColours.Them;
        (Knob.Fill, Knob.Shadow) = (side.Knob, new Shadow(4, 0, side.KnobSide));
        // Zip stops at the shorter list, so a place without a badge keeps its former content.
        foreach (var (badge, (picture, name, level, progress)) in (showsYours ? badges.Yours : badges.Theirs).Zip(Places))
        {
            var value = Texts.ShortNumber(badge.CurrentValue);
            (picture.Name, name.Content) = (badge.Sprites!.RivalryBadgeSmall, badge.BadgeName);
            level.Translate("stats_rivalry_popup_level", badge.CurrentLevel);
            progress.Label = badge.BadgeMaxed
                ? Texts.Get("stats_rivalry_badge_maxed", value)
                : $"{value} / {Texts.ShortNumber(badge.CurrentThreshold)}";
            // The cast comes before the division to keep the fraction: 30 of 40 fills 0.75.
            // Math.Max prevents a division by a threshold of zero.
            progress.Value = badge.BadgeMaxed ? 1 : (float)badge.CurrentValue / Math.Max(1, badge.CurrentThreshold);
        }
    }
}
