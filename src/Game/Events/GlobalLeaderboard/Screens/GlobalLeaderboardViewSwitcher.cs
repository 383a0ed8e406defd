/*
 * Keeps two leaderboards, world and language, with one in view, and slides to the other on an
 * arrow click. Wake ties both arrows to Switch, which flips activeSize and moves the pairs of
 * title and list that PartsOf names; ShowOnlyActive then hides the pair that left and lifts the
 * Blocker. Initialise fills both sides and brings what is visible in line with activeSize, so it
 * belongs before the first click.
 */
using BrastelApi.Happenings;
using static GlobalLeaderboardHandler;

/// <summary>Slides between the leaderboard of the world and that of the player's language.</summary>
public sealed class GlobalLeaderboardViewSwitcher : SceneComponent
{
    private const float SwipeSpeed = 0.3f;

    private Size activeSize = Size.Global;

    public required Button LeftButton { get; init; }

    public required Button RightButton { get; init; }

    public required Text GlobalTitle { get; init; }

    public required Text LocaleTitle { get; init; }

    public required GlobalLeaderboardView GlobalLeaderboardView { get; init; }

    public required GlobalLeaderboardView LocaleLeaderboardView { get; init; }

    /// <summary>Takes all clicks while the lists slide.</summary>
    public required SceneObject Blocker { get; init; }

    public static string GetTitleForSize(Size size)
    {
        if (size == Size.Global)
        {
            return Texts.Get("global_leaderboards_reward_popup_title_world");
        }

        var state = UserStateUtil.Data.GlobalLeaderboardUserState;
        // Once the player has joined, the code kept in the state decides, so a later change of
        // WordLanguage leaves the title alone.
        var code = state.JoinedLeaderboard ? state.DictionaryCode : UserStateUtil.WordLanguage;
        var name = Texts.Get($"language_{code}");
        // Raises the first letter only, as in "deutsch" to "Deutsch"; the name needs at least one
        // character.
        return Texts.Current.Upper(name[..1]) + name[1..];
    }

    public void Initialise(HappeningData happening, GlobalLeaderboardEventContent content)
    {
        ShowPlaces(happening, content);
        (GlobalTitle.Content, LocaleTitle.Content) = (GetTitleForSize(Size.Global), GetTitleForSize(Size.Locale));
        ShowOnlyActive();
    }

    public void ShowPlaces(HappeningData happening, GlobalLeaderboardEventContent content)
    {
        GlobalLeaderboardView.Initialise(happening, content, Size.Global);
        LocaleLeaderboardView.Initialise(happening, content, Size.Locale);
    }

    public void SelectorLeftClicked() => Switch(direction: -1);

    public void SelectorRightClicked() => Switch(direction: 1);

    protected override void Wake()
    {
        LeftButton.Clicked += SelectorLeftClicked;
        RightButton.Clicked += SelectorRightClicked;
    }

    private SceneObject[] PartsOf(Size size) =>
        size == Size.Global ? [GlobalTitle.Object, GlobalLeaderboardView.Object] : [LocaleTitle.Object, LocaleLeaderboardView.Object];

    private void Switch(int direction)
    {
        // The Blocker doubles as the sign that a slide is running. A second one would start from
        // half-shifted parts.
        if (Blocker.Active)
        {
            return;
        }

        var going = PartsOf(activeSize);
        activeSize = activeSize == Size.Global ? Size.Locale : Size.Global;
        var coming = PartsOf(activeSize);
        AnalyticsInterface.Instance.OnGlobalLeaderboardSelectorClicked(activeSize);
        Blocker.Active = true;
        // Puts the coming parts beside the view and activates them before the count begins.
        Slide(0);
        Object.Count(0, 1, SwipeSpeed, Slide).With(Ease.OutQuart).Then(ShowOnlyActive);

        void Slide(float part)
        {
            foreach (var (old, next) in going.Zip(coming))
            {
                // With width 700 and direction 1, the old part goes from 0 to -700 while the next
                // goes from 700 to 0; direction -1 mirrors this.
                var way = next.Box.Width * direction;
                (old.Box.Shift, next.Box.Shift, next.Active) = (new(-way * part, 0), new(way * (1 - part), 0), true);
            }
        }
    }

    private void ShowOnlyActive()
    {
        var isGlobal = activeSize == Size.Global;
        GlobalLeaderboardView.SetViewActive(isGlobal);
        LocaleLeaderboardView.SetViewActive(!isGlobal);
        (GlobalTitle.Object.Active, LocaleTitle.Object.Active, Blocker.Active) = (isGlobal, !isGlobal, false);
    }
}
