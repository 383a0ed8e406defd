using System.Text.RegularExpressions;

namespace Game.Widgets;

/// <summary>The address that a link of a text leads to.</summary>
public sealed record LinkSettings(string Key, string Url);

/// <summary>Makes the links of its object's text stand out, and opens the one that is clicked.</summary>
public sealed partial class HyperlinkText : SceneComponent, ITakesClick
{
    public required IReadOnlyList<LinkSettings> Links { get; init; }

    private Text DisplayText => Object.Get<Text>()!;

    void ITakesClick.Clicked(Pointer pointer)
    {
        var key = DisplayText.LinkAt(pointer.Place);
        if (Links.FirstOrDefault(link => link.Key == key) is { Url: not "" and var address })
        {
            Log.Info($"Open link {address}");
            Engine.Links.Current.Open(address);
        }
    }

    protected override void Wake()
    {
        DisplayText.Marks = DisplayText.TakesHits = true;
        DisplayText.Content = Link().Replace(DisplayText.Content, $"<b><color=#{(uint)Colours.Purple & 0xFFFFFF:X6}>$0</color></b>");
    }

    [GeneratedRegex("<link=.+?</link>")]
    private static partial Regex Link();
}
