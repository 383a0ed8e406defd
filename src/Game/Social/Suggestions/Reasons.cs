/*
 * Turns the label ID and number of a suggestion into a short text, a figure and a coloured sign.
 * Figure and Sign complement each other: the two reasons without a figure are the two with a sign.
 */
namespace Global;

/// <summary>How cards say why somebody is suggested.</summary>
internal static class Reasons
{
    public const string AtYourPace = "jfy_label_plays_at_your_pace";
    public const string Online = "jfy_label_currently_online";
    public const string QuintleRate = "jfy_label_similar_quintle_rate";

    extension(JustForYouItem item)
    {
        // Online, for instance, reads the text jfy_label_currently_online_short.
        public string Label => Texts.Get(item.LabelID + "_short");

        /// <summary>Empty where the reason is no number.</summary>
        public string Figure => item.LabelID switch
        {
            AtYourPace or Online => "",
            QuintleRate => Texts.Percent(item.OpponentStat),
            _ => $"{item.OpponentStat}",
        };

        public string Sign => item.LabelID switch { AtYourPace => "timer-fill", Online => "circle-fill", _ => "" };

        public SKColor SignColour => item.LabelID == Online ? Colours.Online : Colours.Text;
    }
}
