namespace Game.Home;

/// <summary>What the views of the tabs share. Each is a template below "Views/", placed on the whole canvas.</summary>
public static class ViewLook
{
    /// <summary>Where the header ends.</summary>
    public const float Top = 144;

    /// <summary>Where the tabs begin.</summary>
    public const float Bottom = 1212;

    /// <summary>The room between the two. It cuts off what sticks out, also while the view slides.</summary>
    public static Box Room => Box.At(0, Top, 750, Bottom - Top);

    /// <summary>One white panel in the middle, for a tab that has nothing else to show.</summary>
    public static SceneObject Notice(string name, SceneObject art, Text text)
    {
        (text.Font, text.Wraps) = (Fonts.Heading, true);
        return new SceneObject(name, Box.At(55, 460, 640, 400))
        {
            House.Card(),
            new SceneObject("Art", Box.At(12, 12, 616, 240))
            {
                new Mask { Radius = Radii.MatchCard },
                new Panel { Fill = Colours.Sky },
                art,
            },
            new SceneObject("Text", Box.At(36, 268, 568, 112)) { text },
        };
    }

    /// <summary>For as long as a tab's content isn't there.</summary>
    public static SceneObject Loading(string name, string picture, string term)
    {
        var text = new Text();
        var panel = Notice(name, House.Picture(picture, Box.Sized(170, 170)), text);
        panel.Add(new LoadingSpinner { StateText = text, Awaited = term });
        return panel;
    }
}
