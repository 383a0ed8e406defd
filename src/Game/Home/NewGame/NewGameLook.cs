namespace Game.Home;

/// <summary>The large orange button into a new match, for home and for pages that have nothing to show yet.</summary>
internal static class NewGameLook
{
    public static Button Make()
    {
        var button = Buttons.Primary("new_game");
        (button.Font, button.Icon, button.IconSize, button.IconGap, button.Side) = (Fonts.ButtonLarge, "own/plus", 42, 12, 12);
        button.Text.ShrinkTo = 0.7f;
        button.Clicked += () => HomeScreen.getInstance()?.ShowCreateGame();
        return button;
    }
}
