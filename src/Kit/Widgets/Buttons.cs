namespace Game.Widgets;

/// <summary>The usual buttons, each with the term of its label. Orange goes, gold claims, purple pays, white does the rest.</summary>
public static class Buttons
{
    public const string VideoSign = "own/sign-video";

    public static Button Primary(string? term = null) => Of(ButtonKind.Primary, term);

    /// <summary>For a coloured ground.</summary>
    public static Button White(string? term = null) => Of(ButtonKind.Secondary, term);

    /// <summary>For a white ground.</summary>
    public static Button Quiet(string? term = null) => Of(ButtonKind.Quiet, term);

    public static Button Gold(string? term = null) => Of(ButtonKind.Gold, term);

    public static Button Claim() => Gold("button_claim");

    public static Button Later() => Quiet("popup_maybe_later");

    /// <summary>Its label is the price.</summary>
    public static Button Gems() => new() { Kind = ButtonKind.Price, Icon = "own/gem" };

    /// <summary>Pays with a video.</summary>
    public static Button Video(string? term = null) => Quiet(term).ForVideo();

    /// <summary>A round one with one of the "signs", as "gear-six-fill".</summary>
    public static Button Sign(string sign, float size = 32) => new() { Icon = "signs/" + sign, IconSize = size, Shadow = Shadows.Toast };

    /// <summary>Dresses a round one as the way back, or out, at the top of a page.</summary>
    public static Button Backwards(this Button button)
    {
        (button.Side, button.Sound) = (0, "UIClickBackward");
        return button;
    }

    /// <summary>Dresses a button as one that costs a video. Nothing else wears this sign.</summary>
    public static Button ForVideo(this Button button)
    {
        (button.Icon, button.IconLeads, button.Text.ShrinkTo) = (VideoSign, true, 0.65f);
        return button;
    }

    /// <summary>Dresses a button as the one large one of its screen.</summary>
    public static Button Large(this Button button)
    {
        (button.Font, button.Side, button.Text.ShrinkTo) = (Fonts.ButtonLarge, 12, 0.6f);
        return button;
    }

    private static Button Of(ButtonKind kind, string? term) => new() { Kind = kind, Text = { Key = term } };
}
